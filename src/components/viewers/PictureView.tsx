import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { ViewerCover, type LoadState } from './ViewerCover';

type Props = { uri: string; isDark?: boolean; accessibilityLabel?: string };

/** A picture, shown whole. */
export function PictureView({ uri, isDark, accessibilityLabel = 'Picture' }: Props) {
  const [state, setState] = useState<LoadState>('loading');
  const [attempts, setAttempts] = useState(0);

  const retry = () => {
    setState('loading');
    setAttempts(attempts + 1);
  };
  return (
    <View style={styles.fill}>
      <Image
        key={attempts}
        source={{ uri }}
        resizeMode="contain"
        accessible
        accessibilityRole="image"
        accessibilityLabel={accessibilityLabel}
        onLoad={() => setState('shown')}
        onError={() => setState('failed')}
        style={styles.fill}
      />
      <ViewerCover state={state} onRetry={retry} what="picture" address={uri} isDark={isDark} />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
