import { useLayoutEffect, useRef, useState } from 'react';
import {
  PanResponder,
  type GestureResponderEvent,
  type GestureResponderHandlers,
  type PanResponderCallbacks,
  type PanResponderGestureState,
} from 'react-native';

/**
 * For what follows a finger. The handlers stay the same however often the component is drawn during
 * the movement; what they call is always the newest.
 */
export function usePanHandlers(callbacks: PanResponderCallbacks) {
  const newest = useRef(callbacks);
  const [handlers, setHandlers] = useState<GestureResponderHandlers>();

  useLayoutEffect(() => {
    newest.current = callbacks;
  });

  useLayoutEffect(() => {
    const names = Object.keys(newest.current) as (keyof PanResponderCallbacks)[];
    const calls = names.map((name) => [
      name,
      (event: GestureResponderEvent, gesture: PanResponderGestureState) =>
        newest.current[name]?.(event, gesture),
    ]);
    setHandlers(PanResponder.create(Object.fromEntries(calls)).panHandlers);
  }, []);

  return handlers;
}
