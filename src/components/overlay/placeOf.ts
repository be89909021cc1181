import type { ComponentRef } from 'react';
import type { View } from 'react-native';

export type Place = { left: number; top: number; width: number; height: number };

/** Tells where a view lies in the frame that dialogs cover. */
export const placeOf = (view: ComponentRef<typeof View> | null, tell: (place: Place) => void) =>
  view?.measureInWindow((left, top, width, height) => tell({ left, top, width, height }));
