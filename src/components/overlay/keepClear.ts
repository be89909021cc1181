import { NavigationContext } from '@react-navigation/native';
import { use, useCallback, useRef, type ComponentRef } from 'react';
import type { View } from 'react-native';
import { ClosedContext } from './held';
import { placeOf, type Place } from './placeOf';

type Shown = ComponentRef<typeof View>;

const kept = new Map<Shown, { isOnTop: () => boolean }>();

/**
 * Keeps flash messages off what is needed next: `<View ref={useKeepClear()}>`. Each `Button` and the foot
 * of a form see to it themselves.
 */
export function useKeepClear() {
  const navigation = use(NavigationContext);
  const isClosed = use(ClosedContext);
  const shown = useRef<Shown>(null);
  return useCallback(
    // A browser's view tells by null that it leaves; what a ref returns is dropped there.
    (view: Shown | null) => {
      if (shown.current) kept.delete(shown.current);
      shown.current = view;
      // The screens below the uppermost one keep their places.
      if (view && !isClosed) kept.set(view, { isOnTop: () => navigation?.isFocused() ?? true });
    },
    [navigation, isClosed],
  );
}

const endOf = (place: Place) => place.top + place.height;

/** How far something of this height must rise from the bottom of its zone to cover none of them. */
export function roomToKeep(zone: Place, height: number) {
  const places: Place[] = [];
  kept.forEach(({ isOnTop }, view) => {
    if (isOnTop()) placeOf(view, (place) => places.push(place));
  });

  let end = endOf(zone);
  for (const place of places.sort((one, other) => other.top - one.top)) {
    // A closed menu and other tabs wait beside the screen.
    const isInSight =
      place.height > 0 &&
      place.left + place.width > zone.left &&
      place.left < zone.left + zone.width;
    if (isInSight && place.top < end && endOf(place) > end - height) end = place.top;
  }
  // Where all is full, it lies at the top.
  return endOf(zone) - Math.max(end, zone.top + height);
}
