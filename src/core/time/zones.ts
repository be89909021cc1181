import { format } from 'date-fns/format';

/*
 * The clocks of buildings in other zones. Some phones know little more of zones than the numbers of
 * a date in a named one, so everything here is reckoned from these.
 */
type Moment = Date | number | string;

const DAY = 24 * 60 * 60 * 1000;
const formatters = new Map<string, Intl.DateTimeFormat>();

function formatterFor(zone: string): Intl.DateTimeFormat {
  const known = formatters.get(zone);
  if (known) return known;
  const numbers = { year: 'numeric', month: 'numeric', day: 'numeric' } as const;
  const clock = {
    hour: 'numeric',
    minute: 'numeric',
    second: 'numeric',
    hourCycle: 'h23',
  } as const;
  let formatter;
  try {
    formatter = new Intl.DateTimeFormat('en-US', { ...numbers, ...clock, timeZone: zone || 'UTC' });
  } catch {
    formatter = formatterFor('UTC');
  }
  formatters.set(zone, formatter);
  return formatter;
}

/** How far the zone's clock is ahead of UTC at a moment, in milliseconds. */
function offsetAt(time: number, zone: string): number {
  const parts = formatterFor(zone).formatToParts(time);
  const read = (type: string) => Number(parts.find((part) => part.type === type)?.value);
  const day = [read('year'), read('month') - 1, read('day')] as const;
  // Some phones call midnight 24.
  const shown = Date.UTC(...day, read('hour') % 24, read('minute'), read('second'));
  return shown - Math.floor(time / 1000) * 1000;
}

/** A date whose local fields (`getHours` and so on) read as the zone's clock does at the moment. */
export function toZone(moment: Moment, zone: string): Date {
  const time = new Date(moment).getTime();
  if (Number.isNaN(time)) return new Date(NaN);
  const shown = new Date(time + offsetAt(time, zone));
  return new Date(
    shown.getUTCFullYear(),
    shown.getUTCMonth(),
    shown.getUTCDate(),
    shown.getUTCHours(),
    shown.getUTCMinutes(),
    shown.getUTCSeconds(),
    shown.getUTCMilliseconds(),
  );
}

/**
 * The moment at which the zone's clock reads as the date's local fields do. Of a time that the
 * clock shows twice it is the first; one that the clock skips counts on from before the change.
 */
export function fromZone(local: Date | number, zone: string): Date {
  const date = new Date(local);
  if (Number.isNaN(date.getTime())) return date;
  const day = [date.getFullYear(), date.getMonth(), date.getDate()] as const;
  const clock = [date.getHours(), date.getMinutes(), date.getSeconds()] as const;
  const read = Date.UTC(...day, ...clock, date.getMilliseconds());

  const before = offsetAt(read - DAY, zone);
  const after = offsetAt(read + DAY, zone);
  const isAfterChange =
    offsetAt(read - before, zone) !== before && offsetAt(read - after, zone) === after;
  return new Date(read - (isAfterChange ? after : before));
}

/** The zone's date and time as text, by a date-fns pattern; empty for a date that is none. */
export function formatInZone(moment: Moment, pattern: string, zone: string): string {
  const date = toZone(moment, zone);
  return Number.isNaN(date.getTime()) ? '' : format(date, pattern);
}
