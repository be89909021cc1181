import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import {
  COLOR_GREY_200,
  COLOR_GREY_800,
  COLOR_PRIMARY,
  COLOR_RED_500,
  RADIUS,
  SPACE,
} from '@/components/theme/tokens';

type Props = { status: 'inProgress' | 'failed'; duration: number; label: string };

/** Fills once, in as many seconds as there are for the attempt. */
export function AnimatedProgressBar({ status, duration, label }: Props) {
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (status !== 'inProgress') return;
    progress.setValue(0);
    const animation = Animated.timing(progress, {
      toValue: 1,
      duration: duration * 1000,
      easing: Easing.linear,
      useNativeDriver: false,
    });
    animation.start();
    return () => animation.stop();
  }, [status, duration, progress]);

  const isFailed = status === 'failed';
  const width = progress.interpolate({ inputRange: [0, 1], outputRange: ['0%', '100%'] });
  return (
    <View style={styles.place}>
      <View style={[styles.track, isFailed && styles.failed]}>
        <Animated.View style={[styles.fill, { width }, isFailed && styles.failed]} />
      </View>
      <Text size="heading" accessibilityLiveRegion="polite" style={styles.label}>
        {label}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { alignSelf: 'stretch', gap: SPACE.medium },
  track: {
    height: 10,
    borderRadius: RADIUS.round,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: COLOR_GREY_800,
    backgroundColor: COLOR_GREY_200,
  },
  fill: { height: '100%', backgroundColor: COLOR_PRIMARY },
  failed: { borderColor: COLOR_RED_500, backgroundColor: COLOR_RED_500 },
  label: { fontWeight: '500', textAlign: 'center' },
});
