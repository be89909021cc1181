import { formatInZone } from './zones.ts';

/*
 * Days of the calendar, written "2026-05-01". As such texts they compare and sort as they are, and no
 * clock or time zone can move one of them.
 */
const read = (day: string) => new Date(`${day}T00:00:00Z`);
const write = (date: Date) => date.toISOString().slice(0, 10);

export function addDays(day: string, count: number) {
  const date = read(day);
  date.setUTCDate(date.getUTCDate() + count);
  return write(date);
}

/** The same day of another month, or the last one of a month that is too short. */
export function addMonths(day: string, count: number) {
  const date = read(`${day.slice(0, 7)}-01`);
  date.setUTCMonth(date.getUTCMonth() + count);
  const month = write(date).slice(0, 7);
  return `${month}-${String(Math.min(Number(day.slice(8)), daysIn(month))).padStart(2, '0')}`;
}

/** How many days a month ("2026-05", or any day of it) has. */
export function daysIn(month: string) {
  const [year, number] = month.split('-').map(Number);
  return new Date(Date.UTC(year, number, 0)).getUTCDate();
}

/** From 0, a Sunday, to 6. */
export const weekdayOf = (day: string) => read(day).getUTCDay();

/** All days from the first to the last one; none when these stand the other way round. */
export function daysBetween(first: string, last: string) {
  const days: string[] = [];
  for (let day = first; day <= last; day = addDays(day, 1)) days.push(day);
  return days;
}

/** The day in words or numbers, by a date-fns pattern. */
export const formatDay = (day: string, pattern: string) => formatInZone(day, pattern, 'UTC');
