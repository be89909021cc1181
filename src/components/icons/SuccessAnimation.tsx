/*
 * Plays a check mark once on mounting. A single animated value runs from 0 to 1, and each layer
 * takes its opacity, scale or shift from its own slice of it. The discs grow from 0 to 0.45, the
 * tick is uncovered from 0.4 to 0.7, and the rays appear from 0.5 on. As the slices are fractions,
 * a new duration stretches all of them alike.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, Platform, StyleSheet, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { motion } from '@/components/overlay/reducedMotion';
import { COLOR_GREEN_200, COLOR_GREEN_500 } from '@/components/theme/tokens';

/**
 * Matches the 228 by 228 viewBox of the rays and discs, so one unit of their drawings is one unit
 * of layout.
 */
const SIZE = 228;
/**
 * The window starts shifted by -92 and its content by 92. The two cancel out, so the mark stands
 * still, as long as both use the same slice and easing.
 */
const TICK_WIDTH = 92;

/** A check mark that draws itself once; a phone that asks for less motion shows it finished. */
export function SuccessAnimation() {
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const animation = Animated.timing(progress, {
      toValue: 1,
      duration: motion(1100),
      easing: Easing.linear,
      useNativeDriver: Platform.OS !== 'web',
    });
    // Started once, as progress keeps its identity between renders; the cleanup stops it if the
    // view goes away midway.
    animation.start();
    return () => animation.stop();
  }, [progress]);

  // Maps a slice of the progress to a range of values and holds the end values outside it:
  // between(0.5, 0.65, 0, 1) is 0 up to 0.5, 0.5 at 0.575 and 1 from 0.65 on.
  const between = (start: number, end: number, from: number, to: number, easing = Easing.linear) =>
    progress.interpolate({
      inputRange: [start, end],
      outputRange: [from, to],
      extrapolate: 'clamp',
      easing,
    });
  // This curve runs past 1 before it comes back to it.
  const springy = Easing.out(Easing.back(1.6));

  return (
    <View style={styles.frame} accessible={false} testID="successAnimation">
      <Animated.View
        style={[
          styles.layer,
          {
            opacity: between(0.5, 0.65, 0, 1),
            transform: [{ scale: between(0.5, 1, 0.7, 1, Easing.out(Easing.cubic)) }],
          },
        ]}
      >
        <Svg width={SIZE} height={SIZE} viewBox="0 0 228 228" fill="none">
          <Path
            d="M114 12v14M165 25.7l-7 12.1M202.3 63l-12.1 7M216 114h-14M202.3 165l-12.1-7M63 25.7l7 12.1M25.7 63l12.1 7M12 114h14M25.7 165l12.1-7"
            stroke="#E3B65E"
            strokeWidth={5}
            strokeLinecap="round"
          />
        </Svg>
      </Animated.View>
      <Animated.View
        style={[styles.layer, { transform: [{ scale: between(0, 0.45, 0, 1, springy) }] }]}
      >
        <Svg width={SIZE} height={SIZE} viewBox="0 0 228 228">
          <Circle cx={114} cy={114} r={76} fill={COLOR_GREEN_200} />
          <Circle cx={114} cy={114} r={60} fill={COLOR_GREEN_500} />
        </Svg>
      </Animated.View>
      {/* A window that moves in from the left uncovers the mark, which itself stays where it is. */}
      <Animated.View
        style={[
          styles.window,
          {
            transform: [
              { translateX: between(0.4, 0.7, -TICK_WIDTH, 0, Easing.inOut(Easing.quad)) },
            ],
          },
        ]}
      >
        <Animated.View
          style={{
            transform: [
              { translateX: between(0.4, 0.7, TICK_WIDTH, 0, Easing.inOut(Easing.quad)) },
            ],
          }}
        >
          <Svg width={TICK_WIDTH} height={TICK_WIDTH} viewBox="0 0 92 92" fill="none">
            <Path
              d="M20 48l18 18 34-38"
              stroke="white"
              strokeWidth={10}
              strokeLinecap="round"
              strokeLinejoin="round"
            />
          </Svg>
        </Animated.View>
      </Animated.View>
    </View>
  );
}

/**
 * Both layers are absolute and as large as the frame, so they lie over each other; the window
 * stays in the flow and is centred.
 */
const styles = StyleSheet.create({
  frame: { width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center' },
  layer: { position: 'absolute', width: SIZE, height: SIZE },
  window: { width: TICK_WIDTH, height: TICK_WIDTH, overflow: 'hidden' },
});
