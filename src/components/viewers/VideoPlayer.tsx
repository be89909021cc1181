import { useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Video } from '@/platform/video';
import { COLOR_BASE_BLACK } from '../theme/tokens';
import { ViewerCover } from './ViewerCover';

type Props = { uri: string; style?: StyleProp<ViewStyle> };

/** A video, shown whole, with the device's own controls. */
export function VideoPlayer({ uri, style }: Props) {
  const [hasFailed, setHasFailed] = useState(false);
  return (
    <View style={[styles.box, style]}>
      {hasFailed ? (
        <ViewerCover state="failed" onRetry={() => setHasFailed(false)} what="video" isDark />
      ) : (
        <Video uri={uri} onError={() => setHasFailed(true)} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ box: { height: 210, backgroundColor: COLOR_BASE_BLACK } });
