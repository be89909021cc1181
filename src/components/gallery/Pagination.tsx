/*
 * Draws a row of pressable dots for an index that the caller holds. A press only reports its
 * position; the highlight moves once the new index comes back as a prop. Each dot is a circle in
 * the inactive colour with a second one in the active colour on top, and only the opacity of the
 * upper one is animated.
 */
import { useEffect, useState } from 'react';
import { Animated, Platform, StyleSheet, View } from 'react-native';
import { chosenState } from '../chosenState';
import { motion } from '../overlay/reducedMotion';
import { RADIUS } from '../theme/tokens';
import { Touchable } from '../Touchable';

type Props = {
  count: number;
  index: number;
  color?: string;
  inactiveColor?: string;
  /** What the items are called, for screen readers. */
  names?: string[];
  onPress: (index: number) => void;
};

/** More dots than that stand closer together, so that they leave the room to the items. */
const MANY = 8;

/** A dot for each item of a carousel. */
export const Pagination = ({
  count,
  index,
  color = 'orange',
  inactiveColor = 'gray',
  names,
  onPress,
}: Props) => (
  <View style={styles.row}>
    {Array.from({ length: count }, (_, position) => (
      <Touchable
        key={position}
        testID="paginationDot"
        accessibilityLabel={names?.[position] ?? `${position + 1} of ${count}`}
        {...chosenState(position === index)}
        onPress={() => onPress(position)}
        style={[styles.target, count > MANY && styles.dense]}
      >
        <View style={[styles.dot, { backgroundColor: inactiveColor }]}>
          <Light color={color} isOn={position === index} />
        </View>
      </Touchable>
    ))}
  </View>
);

function Light({ color, isOn }: { color: string; isOn: boolean }) {
  // The value is made once and begins at its target, so the chosen dot is lit from the first
  // render without a fade.
  const [opacity] = useState(() => new Animated.Value(Number(isOn)));
  // Runs again when isOn flips: the dot that was left fades to 0 while the new one fades to 1.
  useEffect(() => {
    Animated.timing(opacity, {
      toValue: Number(isOn),
      duration: motion(150),
      useNativeDriver: Platform.OS !== 'web',
    }).start();
  }, [opacity, isOn]);
  return <Animated.View style={[styles.dot, { backgroundColor: color, opacity }]} />;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  target: { minWidth: 26, height: 36, alignItems: 'center', justifyContent: 'center' },
  dense: { minWidth: 16, height: 20 },
  dot: { width: 10, height: 10, borderRadius: RADIUS.round },
});
