import { daysBetween } from '@/core/time/days';
import type { AmenityRecord, Instant } from '../records';
import { dayOf, isDayClosed, nightsOf } from './amenityDays';

/** Somebody's days at an amenity, from the check-in to the check-out. */
export type Stay = { startDay: string; endDay: string };
type Period = { date: Instant; endDate?: Instant | null };

/** Who is there already: other residents, and the management. */
export const getTakenStays = (
  bookings: Period[],
  { managerialBooking }: AmenityRecord,
  zone: string,
): Stay[] =>
  [
    ...bookings,
    ...managerialBooking.map(({ startDate, endDate }) => ({ date: startDate, endDate })),
  ].flatMap(({ date, endDate }) =>
    endDate ? [{ startDay: dayOf(date, zone), endDay: dayOf(endDate, zone) }] : [],
  );

/** A period of a single day, such as the management's, keeps the night after it, too. */
export const isNightTaken = (day: string, taken: Stay[]) =>
  taken.some(
    ({ startDay, endDay }) =>
      startDay <= day && (day < endDay || (day === endDay && day === startDay)),
  );
const isMorningTaken = (day: string, taken: Stay[]) =>
  taken.some(({ startDay, endDay }) => startDay < day && day <= endDay);

/** Whether others check in on that day, check out, or are there all day long. */
export function isDayAlreadyReserved(day: string, taken: Stay[], today: string) {
  if (day < today) return null;
  const hasNight = isNightTaken(day, taken);
  if (isMorningTaken(day, taken)) return hasNight ? 'fullDay' : 'endDay';
  return hasNight ? 'startDay' : null;
}

/** What counts is the nights: somebody may come on the day on which others leave. */
export const isStayFree = (
  { startDay, endDay }: Stay,
  taken: Stay[],
  amenity: AmenityRecord,
  zone: string,
) =>
  nightsOf(startDay, endDay).every((day) => !isNightTaken(day, taken)) &&
  daysBetween(startDay, endDay).every((day) => !isDayClosed(amenity, day, zone));

/**
 * The choice after a tap on a day. The first tap is the check-in, a later day the check-out. What
 * can't become a stay begins anew on that day, if one can begin there; else nothing changes.
 */
export function pickDay(
  chosen: Stay | null,
  day: string,
  { canBegin, isFree }: { canBegin: (day: string) => boolean; isFree: (stay: Stay) => boolean },
): Stay | null {
  const alone = { startDay: day, endDay: day };
  const anew = canBegin(day) ? alone : chosen;
  if (!chosen) return anew;

  const { startDay, endDay } = chosen;
  if (day === startDay) return startDay === endDay ? null : alone;
  if (day === endDay) return chosen;
  const longer = { startDay, endDay: day };
  return day > endDay && isFree(longer) ? longer : anew;
}

/**
 * Too short or too long; both limits count the days, the check-out included. The shortest stay can
 * always be booked: its limit counts the nights.
 */
export function getStayProblem({ startDay, endDay }: Stay, amenity: AmenityRecord) {
  const { minimumDays, maxConsecutiveDays } = amenity;
  const count = daysBetween(startDay, endDay).length;
  if (minimumDays && count > 1 && count < minimumDays) {
    return `Minimum days number required is ${minimumDays}`;
  }
  const most = Math.max(maxConsecutiveDays ?? 0, fewestNights(amenity) + 1);
  if (maxConsecutiveDays && count > most) {
    return `The selected period exceeds the maximum number of consecutive days for this reservation - ${most}`;
  }
  return '';
}

const fewestNights = ({ minimumDays }: AmenityRecord) => Math.max(minimumDays ?? 0, 1);

export const hasEnoughNights = ({ startDay, endDay }: Stay, amenity: AmenityRecord) =>
  nightsOf(startDay, endDay).length >= fewestNights(amenity);
