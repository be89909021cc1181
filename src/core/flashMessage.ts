import { createShared } from '@/core/store/createShared';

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

const shown = createShared<FlashMessage | null>(null);
let timer: ReturnType<typeof setTimeout> | undefined;

function set(message: FlashMessage | null) {
  clearTimeout(timer);
  if (message) timer = setTimeout(hideMessage, message.duration ?? timeToRead(message.message));
  shown.set(message);
}

/**
 * Shows a short notice at the bottom of the screen. The newest one replaces the one before it, and
 * comes anew even when it says the same: a second failure must not look like a dead button.
 */
export const showMessage = (message: FlashMessage) => set({ ...message });

export const hideMessage = () => set(null);

/** The message that shows now, for what comes by itself and mustn't cover an answer. */
export const shownMessage = shown.get;

/** The message to draw, for the one host at the root of the app. */
export const useFlashMessage = shown.useValue;
