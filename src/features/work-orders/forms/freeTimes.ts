import type { StaffMonthAvailability } from '../records';

/*
 * When a visit can begin. Times of the day are minutes after midnight. `now` is the building's own
 * clock, as `formatInZone(useNow(), CLOCK, zone)` reads it, so that it compares with its days.
 */
export const CLOCK = 'yyyy-MM-dd HH:mm:ss.SSS';

const FIRST = 6 * 60;
const END = 20 * 60;

/** From 6:00AM to 7:30PM. */
export const getTimeScopes = () =>
  Array.from({ length: (END - FIRST) / 30 }, (_, index) => ({ startTime: FIRST + index * 30 }));

/** "2025-05-15 06:30" */
export function clockAt(day: string, minutes: number) {
  const two = (number: number) => String(number).padStart(2, '0');
  return `${day} ${two(Math.floor(minutes / 60))}:${two(minutes % 60)}`;
}

export const hasBegun = (day: string, minutes: number, now: string) =>
  now > `${clockAt(day, minutes)}:00.000`;

const slotsOn = (day: string, availability?: StaffMonthAvailability) =>
  availability?.[Number(day.slice(8))];

/** The day has ended, or nothing on it is free. */
export const isDayTaken = (day: string, now: string, availability?: StaffMonthAvailability) =>
  hasBegun(day, END, now) ||
  slotsOn(day, availability)?.some(({ isAvailable }) => isAvailable) === false;

export const getDisabledTimeSlots = (
  day: string,
  now: string,
  availability?: StaffMonthAvailability,
) => [
  ...getTimeScopes()
    .map(({ startTime }) => startTime)
    .filter((startTime) => hasBegun(day, startTime, now)),
  ...(slotsOn(day, availability) ?? [])
    .filter(({ isAvailable }) => !isAvailable)
    .map(({ time }) => time),
];
