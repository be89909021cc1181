import { useLayoutEffect, useRef, useState } from 'react';
import { Animated, PanResponder, Platform, type GestureResponderHandlers } from 'react-native';

export type SwipeDirection = 'up' | 'down' | 'left' | 'right';

const WAYS = { up: ['dy', -1], down: ['dy', 1], left: ['dx', -1], right: ['dx', 1] } as const;
const START = 12;
const DISTANCE = 90;
const SPEED = 0.5;

/** The content follows the finger in one direction and jumps back when it is let go too early. */
export function useSwipe(
  direction: SwipeDirection | null | undefined,
  onComplete: (() => void) | undefined,
  sharesWithContent: boolean,
) {
  const [offset] = useState(() => new Animated.Value(0));
  const latest = useRef({ direction, onComplete, sharesWithContent });
  const [handlers, setHandlers] = useState<GestureResponderHandlers>();

  useLayoutEffect(() => {
    latest.current = { direction, onComplete, sharesWithContent };
  });

  useLayoutEffect(() => {
    const way = () => WAYS[latest.current.direction ?? 'down'];
    const release = () =>
      Animated.spring(offset, {
        toValue: 0,
        bounciness: 0,
        useNativeDriver: Platform.OS !== 'web',
      }).start();

    const { panHandlers } = PanResponder.create({
      onMoveShouldSetPanResponder: (_, move) => {
        const [axis, sign] = way();
        const across = axis === 'dy' ? move.dx : move.dy;
        const along = move[axis] * sign;
        const isOn = latest.current.direction && latest.current.onComplete;
        return Boolean(isOn) && along > START && along > Math.abs(across) * 2;
      },
      onShouldBlockNativeResponder: () => !latest.current.sharesWithContent,
      onPanResponderMove: (_, move) => {
        const [axis, sign] = way();
        offset.setValue(Math.max(move[axis] * sign, 0) * sign);
      },
      onPanResponderRelease: (_, move) => {
        const [axis, sign] = way();
        const speed = (axis === 'dy' ? move.vy : move.vx) * sign;
        release();
        if (move[axis] * sign > DISTANCE || speed > SPEED) latest.current.onComplete?.();
      },
      onPanResponderTerminate: release,
    });
    setHandlers(panHandlers);
  }, [offset]);

  return { offset, handlers, isSideways: direction === 'left' || direction === 'right' };
}
