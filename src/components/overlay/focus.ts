import type { ComponentRef } from 'react';
import { Keyboard, type View } from 'react-native';

/** The screen below gives up the focus, and with it the keyboard. Returns the way back. */
export function leaveFocus(): () => void {
  Keyboard.dismiss();
  return () => {};
}

/** Phones move their screen reader by themselves. */
export function takeFocus(_dialog: ComponentRef<typeof View> | null) {}

/** Phones lead to the field that is written in by themselves, too. */
export const showFocus: (() => void) | undefined = undefined;
