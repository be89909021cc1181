import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { DocumentView } from './DocumentView';
import { PictureView } from './PictureView';
import { VideoPlayer } from './VideoPlayer';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    FileViewer: { uri?: string };
  }
}

/** Something may follow the ending, such as the file's version. */
const endsIn = (uri: string, endings: string) =>
  new RegExp(`\\.(${endings})([?#]|$)`, 'i').test(uri);

/** A file from the server. The end of its address tells what it is; most are pictures. */
export function FileViewer({ navigation, route }: ScreenProps<'FileViewer'>) {
  const uri = route.params?.uri;

  const leave = useEffectEvent(() => navigation.goBack());
  useEffect(() => {
    if (!uri) leave();
  }, [uri]);

  if (!uri) return null;
  if (endsIn(uri, 'pdf|docx?')) {
    return (
      <DocumentView
        uri={uri}
        kind={endsIn(uri, 'pdf') ? 'pdf' : 'document'}
        onLink={(link) =>
          navigation.navigate(SCREEN_NAMES.APP_WEB_VIEWER, { link, name: 'URL preview' })
        }
        onLeave={() => navigation.goBack()}
      />
    );
  }
  if (endsIn(uri, 'mp4|mov|m4v|webm')) return <VideoPlayer uri={uri} style={styles.fill} />;
  return <PictureView uri={uri} />;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
