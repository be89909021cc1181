import { format } from 'date-fns/format';
import { readDate } from './readDate.ts';

/*
 * The clocks of buildings in other zones. Some phones know little more of zones than the numbers of
 * a date in a named one, so everything here is reckoned from these.
 */
export type Moment = Date | number | string | null | undefined;

/** Of a date that is missing there is none to show, and not the one from which computers count. */
export const timeOf = (moment: Moment) =>
  typeof moment === 'string' ? readDate(moment) : new Date(moment ?? NaN).getTime();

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
  const time = timeOf(moment);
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

/** The moment at which the zone's clock reads as the date's local fields do. */
export function fromZone(local: Date | number, zone: string): Date {
  const date = new Date(local);
  if (Number.isNaN(date.getTime())) return date;
  const day = [date.getFullYear(), date.getMonth(), date.getDate()] as const;
  const clock = [date.getHours(), date.getMinutes(), date.getSeconds()] as const;
  return momentOnClock(Date.UTC(...day, ...clock, date.getMilliseconds()), zone);
}

/**
 * The moment at which the zone's clock reads as that of UTC does at `read`. Of a time that the clock
 * shows twice it is the first; one that the clock skips counts on from before the change.
 */
export function momentOnClock(read: number, zone: string): Date {
  const before = offsetAt(read - DAY, zone);
  const after = offsetAt(read + DAY, zone);
  const isAfterChange =
    offsetAt(read - before, zone) !== before && offsetAt(read - after, zone) === after;
  return new Date(read - (isAfterChange ? after : before));
}

/** What the people there call their time at the moment: "CDT" in a summer of Chicago. */
function nameAt(time: number, zone: string): string {
  const timeZone = formatterFor(zone).resolvedOptions().timeZone;
  const parts = new Intl.DateTimeFormat('en-US', { timeZone, timeZoneName: 'short' });
  return parts.formatToParts(time).find(({ type }) => type === 'timeZoneName')?.value ?? 'GMT';
}

/** "-05:00", as `XXX` and `xxx` ask for it; "-0500" without the colon. */
function offsetText(time: number, zone: string, token: string): string {
  const minutes = Math.round(offsetAt(time, zone) / 60_000);
  if (minutes === 0 && token.startsWith('X')) return 'Z';
  const two = (number: number) => String(Math.floor(Math.abs(number))).padStart(2, '0');
  const colon = token.length === 3 ? ':' : '';
  return `${minutes < 0 ? '-' : '+'}${two(minutes / 60)}${colon}${two(minutes % 60)}`;
}

/**
 * The zone's date and time as text, by a date-fns pattern; empty for a date that is none. Where the
 * pattern asks for the zone (`z`, `XX`, `XXX`), it is the given one, not the phone's.
 */
export function formatInZone(moment: Moment, pattern: string, zone: string): string {
  const date = toZone(moment, zone);
  if (Number.isNaN(date.getTime())) return '';
  const time = timeOf(moment);
  const own = pattern.replace(/'[^']*'|z+|[Xx]{2,3}/g, (token) => {
    if (token.startsWith("'")) return token;
    return `'${token.startsWith('z') ? nameAt(time, zone) : offsetText(time, zone, token)}'`;
  });
  return format(date, own);
}

/** The same by the phone's own clock. */
export function formatMoment(moment: Moment, pattern: string): string {
  const time = timeOf(moment);
  return Number.isNaN(time) ? '' : format(time, pattern);
}
