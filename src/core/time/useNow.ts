import { useSyncExternalStore } from 'react';

const STEP = 15_000;

let now = Date.now();
let timer: ReturnType<typeof setInterval> | undefined;
const listeners = new Set<() => void>();

function listen(listener: () => void) {
  if (listeners.size === 0) {
    timer = setInterval(() => {
      now = Date.now();
      listeners.forEach((tell) => tell());
    }, STEP);
  }
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
    if (listeners.size === 0) clearInterval(timer);
  };
}

/** While nobody follows the clock it stands still, so the first one to look sets it. */
function read() {
  if (Math.abs(Date.now() - now) > STEP) now = Date.now();
  return now;
}

/** The time, for what changes while somebody waits in front of it: one clock for all. */
export const useNow = () => useSyncExternalStore(listen, read);
