import type { ComponentRef } from 'react';
import type { View } from 'react-native';
import type { Place } from './placeOf';

/** In a wide window the app's frame, the page's body, stands in the middle. */
export function placeOf(view: ComponentRef<typeof View> | null, tell: (place: Place) => void) {
  if (!view) return;
  const box = (view as unknown as HTMLElement).getBoundingClientRect();
  const frame = document.body.getBoundingClientRect();
  tell({
    left: box.left - frame.left,
    top: box.top - frame.top,
    width: box.width,
    height: box.height,
  });
}
