import { CheckCircleIcon } from 'phosphor-react-native/src/icons/CheckCircle';
import { useEffect, useState } from 'react';
import { Animated, Easing, Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import { motion } from '@/components/overlay/reducedMotion';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_700,
  COLOR_GREEN_500,
  RADIUS,
} from '@/components/theme/tokens';
import phone from '@/Resources/Img/iPhone.png';

const RISE = 500;
const FLOAT = 600;
const SHOWN = 800;

/** A phone that is held to a lock, again and again, as long as the app looks for the door. */
export function AnimatedLockOpening({ isMoving }: { isMoving: boolean }) {
  const { height } = useWindowDimensions();
  const [place] = useState(() => new Animated.Value(height / 2));
  const [check] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const move = (value: Animated.Value, toValue: number, duration: number) =>
      Animated.timing(value, {
        toValue,
        duration: motion(duration),
        easing: Easing.inOut(Easing.quad),
        useNativeDriver: Platform.OS !== 'web',
      });
    const float = [move(place, -15, FLOAT), move(place, 0, FLOAT)];
    const opening = Animated.sequence([
      ...float,
      ...float,
      move(check, 1, 1),
      Animated.delay(SHOWN),
      move(check, 0, 1),
    ]);
    const rise = move(place, 0, RISE);
    const loop = Animated.loop(opening);
    rise.start(({ finished }) => {
      // A phone that asks for less motion shows the picture at rest.
      if (finished && isMoving && motion(1) > 0) loop.start();
    });
    return () => {
      rise.stop();
      loop.stop();
      check.setValue(0);
    };
  }, [isMoving, place, check]);

  return (
    <View accessible={false} style={styles.frame}>
      <View style={styles.lock}>
        <Animated.View style={[styles.open, { opacity: check }]}>
          <CheckCircleIcon size={48} color={COLOR_BASE_WHITE} />
        </Animated.View>
      </View>
      <Animated.Image
        source={phone}
        style={[styles.phone, { transform: [{ translateY: place }] }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flexGrow: 1, alignItems: 'center', gap: 32, overflow: 'hidden', paddingTop: 16 },
  lock: {
    width: 80,
    height: 80,
    borderRadius: RADIUS.round,
    overflow: 'hidden',
    backgroundColor: COLOR_BLACK_700,
  },
  open: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLOR_GREEN_500,
  },
  phone: { width: 130, height: 268 },
});
