import { addDays, daysBetween, weekdayOf } from '@/core/time/days';
import { formatInZone, momentOnClock, toZone } from '@/core/time/zones';
import { getMinutesofDayFromDate } from '@/core/utils/time';
import type { AmenityRecord, Instant } from '../records';

/*
 * Amenities live by the clock of their building, wherever the phone is. A day is a text like
 * "2026-06-10", which no clock can move; a moment becomes one here, and a day a moment.
 */

/**
 * Phones are slow at zones, and each day of a month compares itself with the same few moments: special
 * prices, closures, other people's stays.
 */
const known = new Map<string, string>();
const MANY = 5000;

export function dayOf(moment: Instant, zone: string) {
  const key = `${zone} ${moment}`;
  const day = known.get(key) ?? formatInZone(moment, 'yyyy-MM-dd', zone);
  if (known.size > MANY) known.clear();
  known.set(key, day);
  return day;
}

/** The moment at which the building's clock shows so many minutes after the day's midnight. */
export function momentOf(day: string, zone: string, minutes = 0) {
  return momentOnClock(Date.parse(`${day}T00:00:00Z`) + minutes * 60_000, zone).getTime();
}

export const minuteOf = (moment: Instant, zone: string) =>
  getMinutesofDayFromDate(toZone(moment, zone));

/** The server counts a Sunday as 0 in one place and as 7 in another. */
export const isAmong = (weekdays: (number | string)[], day: string) =>
  weekdays.some((weekday) => Number(weekday) % 7 === weekdayOf(day));

/** When the amenity is closed on that day, by the date or by its weekday. */
export const closuresOn = ({ unavailableSlots }: AmenityRecord, day: string, zone: string) => [
  ...unavailableSlots.regular.filter(({ date }) => dayOf(date, zone) === day),
  ...unavailableSlots.weekly.filter(({ date }) => isAmong([date], day)),
];

/** The first and the last day that can be booked; the last one may be open. */
export function getBookableDays(amenity: AmenityRecord, zone: string, now: number) {
  const { startDate, endDate, noticeRequired, bookingWindow, multiDayBooking } = amenity;
  const today = dayOf(now, zone);
  const first = noticeRequired ? addDays(today, 1) : today;
  const opening = startDate ? dayOf(startDate, zone) : '';
  const end = !multiDayBooking && endDate ? dayOf(endDate, zone) : undefined;
  return {
    minDay: opening > first ? opening : first,
    maxDay: bookingWindow ? addDays(today, bookingWindow) : end,
  };
}

/** Whether a day can't be chosen at all, though it lies between these two. */
export const isDayClosed = (amenity: AmenityRecord, day: string, zone: string) =>
  amenity.multiDayBooking
    ? closuresOn(amenity, day, zone).length > 0
    : !isAmong(amenity.daysAvailable, day);

/** The days whose nights are spent there: all but that of the check-out. */
export const nightsOf = (startDay: string, endDay: string) =>
  daysBetween(startDay, addDays(endDay, -1));
