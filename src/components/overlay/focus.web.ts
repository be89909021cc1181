import type { ComponentRef } from 'react';
import type { View } from 'react-native';

/** Remembers where the focus is. Returns the way back to it. */
export function leaveFocus(): () => void {
  const before = document.activeElement;
  return () => {
    if (before instanceof HTMLElement) before.focus({ preventScroll: true });
  };
}

/** Moves the focus into a dialog, unless one of its fields has taken it already. */
export function takeFocus(dialog: ComponentRef<typeof View> | null) {
  const element = dialog as unknown as HTMLElement | null;
  if (!element?.contains(document.activeElement)) element?.focus({ preventScroll: true });
}
