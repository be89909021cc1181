import { useEffect, useState } from 'react';
import { Animated, Easing, Platform, StyleSheet, View } from 'react-native';
import { motion } from '@/components/overlay/reducedMotion';
import {
  COLOR_BLUE_500,
  COLOR_GREEN_400,
  COLOR_ORANGE_400,
  COLOR_PURPLE_500,
  COLOR_RED_400,
} from '@/components/theme/tokens';

const COLORS = [COLOR_ORANGE_400, COLOR_BLUE_500, COLOR_GREEN_400, COLOR_RED_400, COLOR_PURPLE_500];
const PIECES = Array.from({ length: 20 }, (_, index) => ({
  color: COLORS[index % COLORS.length],
  angle: (index / 20) * 2 * Math.PI,
  distance: index % 2 ? 25 : 16,
}));

/** One burst; where less motion is asked for, it lies still. */
export function Confetti() {
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const burst = Animated.timing(progress, {
      toValue: 1,
      duration: motion(900),
      easing: Easing.out(Easing.cubic),
      useNativeDriver: Platform.OS !== 'web',
    });
    burst.start();
    return () => burst.stop();
  }, [progress]);

  return (
    <View aria-hidden style={styles.burst}>
      {PIECES.map(({ color, angle, distance }, index) => (
        <Animated.View
          key={index}
          style={[
            styles.piece,
            {
              backgroundColor: color,
              transform: [
                { translateX: Animated.multiply(progress, Math.cos(angle) * distance) },
                { translateY: Animated.multiply(progress, Math.sin(angle) * distance) },
                { rotate: `${angle}rad` },
              ],
            },
          ]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  burst: { width: 50, height: 50, alignItems: 'center', justifyContent: 'center' },
  piece: { position: 'absolute', width: 7, height: 4, borderRadius: 1 },
});
