import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { network } from '@/platform/network';
import { Button } from './Button';
import { Text } from './Text';
import { COLOR_BLACK_600 } from './theme/tokens';

type Props = {
  error: string;
  onRetry: () => void;
  isRetrying?: boolean;
  style?: StyleProp<ViewStyle>;
};

/**
 * Stands where the content would, or at the end of what has come of it. When the device comes online
 * again, it tries by itself.
 */
export function LoadFailure({ error, onRetry, isRetrying, style }: Props) {
  const retry = useEffectEvent(onRetry);
  useEffect(() => network.onReturn(() => retry()), []);

  return (
    <View style={[styles.place, style]}>
      <Text size="large" accessibilityRole="alert" style={styles.text}>
        {error || 'Something went wrong'}
      </Text>
      <Button size="medium" style={styles.button} loading={isRetrying} onPress={onRetry}>
        Try again
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
  text: { color: COLOR_BLACK_600, textAlign: 'center' },
  button: { minWidth: 132, paddingHorizontal: 24 },
});
