import type { ComponentRef } from 'react';
import type { View } from 'react-native';

let returning: Element | null = null;

/** Remembers where the focus is. Returns the way back to it. */
export function giveUpFocus(): () => void {
  // When one dialog gives way to the next, the second one leads back to where the first one began.
  const before = returning ?? document.activeElement;
  returning = null;

  return () => {
    returning = before;
    // The screen below takes no focus until React has freed it, at the end of this very task.
    queueMicrotask(() => {
      if (returning !== before) return;
      returning = null;
      if (before instanceof HTMLElement) before.focus({ preventScroll: true });
    });
  };
}

/** Moves the focus into a dialog, unless one of its fields has taken it already. */
export function takeFocus(dialog: ComponentRef<typeof View> | null) {
  const element = dialog as unknown as HTMLElement | null;
  if (!element?.contains(document.activeElement)) element?.focus({ preventScroll: true });
}

/** Brings the field that is written in back into sight, once the keyboard has taken its room. */
export function showFocus() {
  document.activeElement?.scrollIntoView({ block: 'nearest' });
}

/** A browser's stack of screens sees to it. */
export const usePageFocus = (_find: () => unknown) => {};
