import { useState } from 'react';
import { Animated, Platform } from 'react-native';
import { usePanHandlers } from '../usePanHandlers';

const START = 12;
const DISTANCE = 90;
const SPEED = 0.5;

type Scrolling = { scrollTop?: number; parentElement?: Scrolling | null };

/** A list that isn't at its top takes the movement itself. */
function isScrolled(target: unknown) {
  for (let part = target as Scrolling | null | undefined; part; part = part.parentElement) {
    if (part.scrollTop) return true;
  }
  return false;
}

/** The card follows the finger down and jumps back when it is let go too early. */
export function useSwipe(onComplete: (() => void) | undefined) {
  const [offset] = useState(() => new Animated.Value(0));

  const jumpBack = (delay = 0) =>
    Animated.spring(offset, {
      toValue: 0,
      delay,
      bounciness: 0,
      useNativeDriver: Platform.OS !== 'web',
    }).start();

  const handlers = usePanHandlers({
    onMoveShouldSetPanResponder: (event, { dx, dy }) =>
      Boolean(onComplete) && dy > START && dy > Math.abs(dx) * 2 && !isScrolled(event.target),
    onPanResponderMove: (_, { dy }) => offset.setValue(Math.max(dy, 0)),
    onPanResponderRelease: (_, { dy, vy }) => {
      if (dy < DISTANCE && vy < SPEED) return jumpBack();
      onComplete?.();
      // It has left by then, unless the caller keeps it.
      jumpBack(400);
    },
    onPanResponderTerminate: () => jumpBack(),
  });

  return { offset, handlers };
}
