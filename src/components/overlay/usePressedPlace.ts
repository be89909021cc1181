import { useLayoutEffect, useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { DOUBLE_TAP, swallowPresses } from './layers';
import { placeOf, type Place } from './placeOf';

/** So long it takes to read an answer. */
const READING = 500;

type Press = { place: Place; at: number; isBusy: boolean };

/** Of all that can be pressed. */
let last: Press | undefined;

/**
 * People press again before they have seen what their first press has done. Once that has brought an
 * answer or another text, or something else in its place, the place takes no press for a moment. Gives
 * what notes the beginning of a press.
 */
export function usePressedPlace(text = '', isBusy = false) {
  const own = useRef<Press>(undefined);

  useLayoutEffect(() => {
    const now = performance.now();
    if (!last || own.current !== last || (!last.isBusy && now - last.at > READING)) return;
    last.isBusy = isBusy;
    if (isBusy) return;
    last.at = now;
    swallowPresses(READING, last.place);
  }, [text, isBusy]);

  useLayoutEffect(
    () => () => {
      if (!last || own.current !== last) return;
      const time = last.isBusy ? READING : last.at + DOUBLE_TAP - performance.now();
      if (time > 0) swallowPresses(time, last.place);
    },
    [],
  );

  return ({ currentTarget }: GestureResponderEvent) => {
    if (typeof currentTarget === 'number') return;
    placeOf(currentTarget, (place) => {
      last = own.current = { place, at: performance.now(), isBusy: false };
    });
  };
}
