import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Video } from '@/platform/video';
import { COLOR_BASE_BLACK } from '../theme/tokens';
import { useLoadState } from './useLoadState';
import { ViewerCover } from './ViewerCover';

type Props = { uri: string; style?: StyleProp<ViewStyle> };

/** A video, shown whole, with the device's own controls. */
export function VideoPlayer({ uri, style }: Props) {
  // Many devices load nothing before it is started.
  const { state, attempt, retry, ...events } = useLoadState('shown');
  return (
    <View style={[styles.box, style]}>
      <Video key={attempt} uri={uri} {...events} />
      {state === 'failed' && <ViewerCover state={state} onRetry={retry} what="video" isDark />}
    </View>
  );
}

const styles = StyleSheet.create({ box: { height: 210, backgroundColor: COLOR_BASE_BLACK } });
