import type { AmenityRecord, TimeSelection, TimeSlot } from '../records';
import { closuresOn, dayOf, minuteOf } from './amenityDays';

type DaySlot = { startTime: number; isFree: boolean };

const DAY = 24 * 60;
const UNAVAILABLE = 'Sorry. This time slot is not available.';

const stepsFrom = (start: number, end: number, step: number) =>
  Array.from(
    { length: step > 0 ? Math.ceil((end - start) / step) : 0 },
    (_, i) => start + i * step,
  );

/** The slots of a day that have not begun, in order. Those that are full or closed stay in sight. */
export function getTimeSlots(
  amenity: AmenityRecord,
  day: string,
  scopes: TimeSlot[],
  zone: string,
  now: number,
): DaySlot[] {
  const { timeInterval, capacity } = amenity;
  const closures = closuresOn(amenity, day, zone);
  const isClosed = (start: number) =>
    closures.some(({ startTime, endTime }) => start < endTime && start + timeInterval > startTime);
  const isFull = (reservations: number) => Boolean(capacity) && reservations >= Number(capacity);
  const isKnown = (start: number) =>
    scopes.some(({ startTime }) => Math.abs(startTime - start) < timeInterval);

  // The server may leave out what is closed. A gap would look as if one slot followed the other.
  const closed = closures
    .flatMap(({ startTime, endTime }) => stepsFrom(startTime, endTime, timeInterval))
    .filter((start) => !isKnown(start));
  const slots = new Map(closed.map((startTime) => [startTime, false]));
  scopes.forEach(({ startTime, reservations }) =>
    slots.set(startTime, !isClosed(startTime) && !isFull(reservations)),
  );

  const today = dayOf(now, zone);
  const begun = day === today ? minuteOf(now, zone) : day < today ? DAY : -1;
  return [...slots]
    .map(([startTime, isFree]) => ({ startTime, isFree }))
    .filter(({ startTime }) => startTime > begun)
    .sort((one, next) => one.startTime - next.startTime);
}

/** The minute at which a choice ends: it names the start of its last slot. */
export const endOf = ({ startTime, endTime }: TimeSelection, { timeInterval }: AmenityRecord) =>
  (endTime ?? startTime) + timeInterval;

export const countSlots = (selection: TimeSelection, amenity: AmenityRecord) =>
  (endOf(selection, amenity) - selection.startTime) / amenity.timeInterval;

/** Whether every slot of a choice can be had. */
export const isRunFree = (selection: TimeSelection, slots: DaySlot[], amenity: AmenityRecord) =>
  stepsFrom(selection.startTime, endOf(selection, amenity), amenity.timeInterval).every((start) =>
    slots.some(({ startTime, isFree }) => startTime === start && isFree),
  );

/** In minutes: whole slots, as many as the shortest reservation takes. */
export const shortestTime = ({ minTime, timeInterval }: AmenityRecord) =>
  Math.max(Math.ceil(minTime / timeInterval), 1) * timeInterval;

/** What becomes of a tap: a single slot grows to the shortest reservation, where the day has room. */
export function fitToAmenity(
  picked: TimeSelection,
  slots: DaySlot[],
  amenity: AmenityRecord,
): { selection: TimeSelection | null; problem?: string } {
  const { timeInterval, maxTime, availableEndTime } = amenity;
  const isSingle = picked.endTime === undefined;
  const last = picked.startTime + shortestTime(amenity) - timeInterval;
  const grows = isSingle && last > picked.startTime && last < (availableEndTime || DAY);
  const selection = grows ? { startTime: picked.startTime, endTime: last } : picked;

  if (!isRunFree(selection, slots, amenity)) return { selection: null, problem: UNAVAILABLE };
  if (!isSingle && maxTime && endOf(picked, amenity) - picked.startTime > maxTime) {
    return { selection: null, problem: `Maximum time allowed - ${maxTime} minutes` };
  }
  return { selection };
}

/** Why a choice can't be booked; empty when it can. */
export function getTimeProblem(selection: TimeSelection | null, amenity: AmenityRecord) {
  const { timeInterval, minTime } = amenity;
  if (!selection) return 'Time not selected';
  if (selection.endTime === undefined && timeInterval < minTime) {
    return "Reservation duration doesn't match amenity min/max reservation times";
  }
  if (endOf(selection, amenity) - selection.startTime < minTime) {
    return `Minimum reservation time: ${minTime} minutes.`;
  }
  return '';
}
