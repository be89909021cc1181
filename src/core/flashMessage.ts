import { useSyncExternalStore } from 'react';

export type FlashMessage = {
  message: string;
  type: 'success' | 'warning' | 'danger' | 'info';
  /** How long it stays, in milliseconds. */
  duration?: number;
};

const DEFAULT_DURATION = 4000;

let current: FlashMessage | null = null;
let timer: ReturnType<typeof setTimeout> | undefined;
const listeners = new Set<() => void>();

function set(message: FlashMessage | null) {
  clearTimeout(timer);
  current = message;
  if (message) timer = setTimeout(hideMessage, message.duration ?? DEFAULT_DURATION);
  listeners.forEach((listener) => listener());
}

/** Shows a short notice at the bottom of the screen. The newest one replaces the one before it. */
export const showMessage = (message: FlashMessage) => set(message);

export const hideMessage = () => set(null);

/** The message to draw, for the one host at the root of the app. */
export const useFlashMessage = () =>
  useSyncExternalStore(
    (listener) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    () => current,
    () => current,
  );
