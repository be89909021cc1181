import { useSyncExternalStore } from 'react';
import { formatInZone, formatMoment } from './zones';

const STEP = 15_000;
const DAY = 'yyyy-MM-dd';

/** Smaller differences come from the way that an answer takes. */
const NOTABLE = 5000;

/** How far the server's clock is ahead of this device's. */
let ahead = 0;

/**
 * Each answer of the server brings its time. A browser only hands it out if the server lets it. It was
 * written at some moment after the question, and on a bad line it may have been on its way since.
 */
export function followServer(date: string | null | undefined, askedAt: number) {
  const time = Date.parse(date ?? '');
  const least = time - Date.now();
  const most = time - askedAt;
  if (ahead < least - NOTABLE || ahead > most + NOTABLE) ahead = least;
}

/**
 * The time by the server's clock, since a device's own may be off by minutes or days. For what is
 * asked, sent or checked at a press; what is drawn stands still with it, and takes `useNow`.
 */
export const serverNow = () => Date.now() + ahead;

let shown = serverNow();
let timer: ReturnType<typeof setInterval> | undefined;
const listeners = new Set<() => void>();

function listen(listener: () => void) {
  if (listeners.size === 0) {
    timer = setInterval(() => {
      shown = serverNow();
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
  if (Math.abs(serverNow() - shown) > STEP) shown = serverNow();
  return shown;
}

/** The time, for what changes while somebody waits in front of it: one clock for all. */
export const useNow = () => useSyncExternalStore(listen, read);

/**
 * Today, as "2026-05-01", on the calendar of a zone or else of the phone. What shows it is drawn anew at
 * midnight, also on a page that stays open overnight.
 */
export const useToday = (zone?: string) =>
  useSyncExternalStore(listen, () =>
    zone === undefined ? formatMoment(read(), DAY) : formatInZone(read(), DAY, zone),
  );
