import type { ComponentRef } from 'react';
import { AccessibilityInfo, Keyboard, Platform, type View } from 'react-native';

type Place = ComponentRef<typeof View>;

/** A screen reader passes over what has yet to come into sight. */
const ARRIVAL = 300;
/** What was pressed last with a screen reader. */
let pressed: Place | null = null;

export const notePress = ({ target }: { target: unknown }) => {
  pressed = target as Place;
};

/** The screen below gives up the focus, and with it the keyboard. Returns the way back. */
export function giveUpFocus(): () => void {
  Keyboard.dismiss();
  const before = pressed;
  return () => {
    pressed = before;
    takeFocus(before);
  };
}

/**
 * Leads Android's screen reader into a dialog or a page, which it takes for a part of the one before. An
 * iPhone's finds the way by itself.
 */
export function takeFocus(place: Place | null) {
  if (Platform.OS !== 'android' || !place) return;
  setTimeout(() => AccessibilityInfo.sendAccessibilityEvent(place, 'viewHoverEnter'), ARRIVAL);
}

/** Phones lead to the field that is written in by themselves. */
export const showFocus: (() => void) | undefined = undefined;
