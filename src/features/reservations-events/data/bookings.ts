import { formatInZone } from '@/core/time/zones';
import { dayMinutesToHoursMinutes } from '@/core/utils/time';
import type { Instant, ReservationRecord } from '../records';
import { dayOf, momentOf } from './amenityDays';
import { dollars } from './amenityPrices';

const DAY = 24 * 60;
const MANAGEMENT = ['ShiftManager', 'PropertyManager', 'Administrator'];

/** A stay is over once they have to be out. */
export function isUpcoming(
  { amenityId: amenity, date, endDate, endTime }: ReservationRecord,
  zone: string,
  now: number,
) {
  const isStay = amenity.multiDayBooking && endDate;
  const [day, end] = isStay ? [endDate, amenity.checkOutTime] : [date, endTime];
  return momentOf(dayOf(day, zone), zone, end || DAY) > now;
}

export function statusOf({ cancelled, cancelledBy, approved }: ReservationRecord) {
  if (cancelled) {
    return MANAGEMENT.includes(cancelledBy ?? '') ? 'Cancelled by management' : 'Cancelled';
  }
  return approved ? 'Confirmed' : 'Pending Approval';
}

const isTime = (minutes: number | null | undefined): minutes is number =>
  typeof minutes === 'number' && minutes >= 0;

/** "3:00PM", or nothing while the amenity has no such hour. */
export const timeText = (minutes: number | null | undefined) =>
  isTime(minutes) ? dayMinutesToHoursMinutes(minutes) : '';

/** A stay has the amenity's hours of check-in and check-out, whatever else those of its booking. */
export function getTimeRange({ amenityId: amenity, startTime, endTime }: ReservationRecord) {
  const { multiDayBooking, checkInTime, checkOutTime } = amenity;
  const [start, end] = multiDayBooking ? [checkInTime, checkOutTime] : [startTime, endTime];
  const isRange = isTime(start) && isTime(end) && start !== end && end > 0;
  return isRange ? `${timeText(start)} - ${timeText(end)}` : 'N/A';
}

export function getPriceText({
  amenityId: { multiDayBooking, price, timeInterval },
  chargeAmount,
  startTime = 0,
  endTime = 0,
}: ReservationRecord) {
  // What was charged counts: with the extra fee, and after a discount.
  if (chargeAmount || multiDayBooking) return dollars(chargeAmount);
  return price ? dollars(price * ((endTime - startTime) / timeInterval)) : 'Free';
}

/** Whether money went with it, also at an amenity that isn't marked as paid. */
export const isPaidBooking = ({ amenityId: amenity, chargeAmount }: ReservationRecord) =>
  Boolean(amenity.isPaid || chargeAmount);

/** "June 02 | 9:00AM - 11:00AM", or "June 02 - June 05" for a stay. */
export function getDateLine(
  { amenityId: amenity, date, endDate, startTime, endTime }: ReservationRecord,
  zone: string,
) {
  const dayText = (moment: Instant) => formatInZone(moment, 'MMMM dd', zone);
  if (amenity.multiDayBooking && endDate) return `${dayText(date)} - ${dayText(endDate)}`;
  const hours = [timeText(startTime), timeText(endTime)].filter(Boolean).join(' - ');
  return [dayText(date), hours].filter(Boolean).join(' | ');
}

export const getCancelQuestion = (booking: ReservationRecord, zone: string) =>
  `Are you sure that you want to cancel ${booking.amenityId.name} on ${formatInZone(
    booking.date,
    'EEEE. MMMM dd, yyyy',
    zone,
  )} from ${getTimeRange(booking)}?`;
