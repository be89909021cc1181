import { fromZone, toZone } from '../src/core/time/zones.ts';

const DAY = 24 * 60 * 60_000;

/**
 * A moment by the clock of a building, Larkspur House unless another zone is named, as the server
 * writes it: `at('14:00')` is today at two there, `at('9:30', 3)` is in three days.
 */
export function at(time: string, days = 0, timezone = 'America/Chicago') {
  const [hours, minutes] = time.split(':').map(Number);
  const day = toZone(Date.now(), timezone);
  day.setDate(day.getDate() + days);
  day.setHours(hours, minutes, 0, 0);
  return fromZone(day, timezone).toISOString();
}

/** So many days from now; in the past with a number below zero. */
export const inDays = (days: number) => new Date(Date.now() + days * DAY).toISOString();
