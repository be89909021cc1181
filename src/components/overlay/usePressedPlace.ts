import { useLayoutEffect, useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { DOUBLE_TAP, swallowPresses } from './layers';
import { placeOf, type Place } from './placeOf';

/** So long it takes to read an answer. */
const READING = 500;

type Press = { place: Place; at: number; isBusy: boolean };

/** Of all that can be pressed. */
let last: Press | undefined;

/** Whether what changes now is the answer to this press. */
const isAnswered = (press?: Press): press is Press =>
  press !== undefined &&
  press === last &&
  (press.isBusy || performance.now() - press.at <= READING);

/**
 * People press again before they have seen what their first press has done. Once that has brought an
 * answer or another text, or something else in its place, the place takes no press for a moment. Gives
 * what notes the beginning of a press.
 */
export function usePressedPlace(text = '', isBusy = false) {
  const own = useRef<Press>(undefined);

  useLayoutEffect(() => {
    const press = own.current;
    if (!isAnswered(press)) return;
    press.isBusy = isBusy;
    if (isBusy) return;
    press.at = performance.now();
    swallowPresses(READING, press.place);
  }, [text, isBusy]);

  useLayoutEffect(
    () => () => {
      const press = own.current;
      if (isAnswered(press)) swallowPresses(press.isBusy ? READING : DOUBLE_TAP, press.place);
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
