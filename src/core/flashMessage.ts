import { useSyncExternalStore } from 'react';

type FlashMessage = {
  message: string;
  type: 'success' | 'warning' | 'danger' | 'info';
  /** How long it stays, in milliseconds. Without it, for as long as its text takes to read. */
  duration?: number;
};

const SHORTEST = 4000;
/** To notice the message at all, and to read one character of it. */
const NOTICING = 1500;
const READING = 60;

const timeToRead = (text: string) => Math.max(SHORTEST, NOTICING + text.length * READING);

let current: FlashMessage | null = null;
let timer: ReturnType<typeof setTimeout> | undefined;
const listeners = new Set<() => void>();

function set(message: FlashMessage | null) {
  clearTimeout(timer);
  current = message;
  if (message) timer = setTimeout(hideMessage, message.duration ?? timeToRead(message.message));
  listeners.forEach((listener) => listener());
}

/**
 * Shows a short notice at the bottom of the screen. The newest one replaces the one before it, and
 * comes anew even when it says the same: a second failure must not look like a dead button.
 */
export const showMessage = (message: FlashMessage) => set({ ...message });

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
