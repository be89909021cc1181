import { useEffect, useState } from 'react';
import { Animated, Platform, Pressable, StyleSheet, View } from 'react-native';
import { chosenState } from '../chosenState';
import { motion } from '../overlay/reducedMotion';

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
      <Pressable
        key={position}
        testID="paginationDot"
        accessibilityRole="button"
        accessibilityLabel={names?.[position] ?? `${position + 1} of ${count}`}
        {...chosenState(position === index)}
        onPress={() => onPress(position)}
        style={({ pressed }) => [
          styles.target,
          count > MANY && styles.dense,
          pressed && styles.pressed,
        ]}
      >
        <View style={[styles.dot, { backgroundColor: inactiveColor }]}>
          <Light color={color} isOn={position === index} />
        </View>
      </Pressable>
    ))}
  </View>
);

function Light({ color, isOn }: { color: string; isOn: boolean }) {
  const [opacity] = useState(() => new Animated.Value(Number(isOn)));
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
  pressed: { opacity: 0.6 },
  dot: { width: 10, height: 10, borderRadius: 5 },
});
