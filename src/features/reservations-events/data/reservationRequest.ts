import { formatDay } from '@/core/time/days';
import { dayMinutesToHoursMinutes } from '@/core/utils/time';
import type { CalendarEntry } from '@/platform/calendar';
import type { AmenityRecord, ReservationRecord, TimeSelection } from '../records';
import { dayOf, momentOf } from './amenityDays';
import { getFinalPrice, getFullPrice } from './amenityPrices';
import { countSlots, endOf } from './timeSlots';

/**
 * What a resident is about to book, as it is handed from one step to the next. Days are texts like
 * "2026-06-10".
 */
export type ReservationData = { amenity: AmenityRecord } & (
  | {
      /** Slots of one day, … */
      timeTypeAmenity: { date: string; selectedTime: TimeSelection };
      daysTypeAmenity?: undefined;
    }
  | {
      /** … or days from a check-in to a check-out. */
      daysTypeAmenity: { startDay: string; endDay: string };
      timeTypeAmenity?: undefined;
    }
);

export type ReservationRequest = {
  date: number;
  startTime?: number;
  endTime?: number;
  endDate?: number;
  price?: number;
  signature: string;
  questions: AmenityRecord['questions'];
  promoCode?: string;
  cardToken?: string;
};

type Given = Pick<ReservationRequest, 'signature' | 'promoCode' | 'cardToken'> & { total: number };

/** With its amenity as that is now, but for the answers that were given. */
export function withNewest(data: ReservationData, amenities: AmenityRecord[]): ReservationData {
  const { amenity } = data;
  const newest = amenities.find(({ id }) => id === amenity.id);
  return { ...data, amenity: { ...amenity, ...newest, questions: amenity.questions } };
}

/** With the extra fee. */
export const priceOf = (data: ReservationData, zone: string) =>
  data.daysTypeAmenity
    ? getFinalPrice(data.amenity, data.daysTypeAmenity, zone)
    : getFullPrice(data.amenity, countSlots(data.timeTypeAmenity.selectedTime, data.amenity));

/** Why it can't be booked any more; empty when it can. */
export function getBookingProblem(data: ReservationData, zone: string, now: number) {
  const { daysTypeAmenity: days, timeTypeAmenity: time } = data;
  const hasBegun = days
    ? days.startDay < dayOf(now, zone)
    : momentOf(time.date, zone, time.selectedTime.startTime) <= now;
  return hasBegun ? 'This time has begun already. Please choose another one.' : '';
}

/** When it is, as the server knows it. */
function getTimes(
  data: ReservationData,
  zone: string,
): Pick<ReservationRequest, 'date' | 'startTime' | 'endTime' | 'endDate'> {
  if (data.daysTypeAmenity) {
    const { startDay, endDay } = data.daysTypeAmenity;
    return { date: momentOf(startDay, zone), endDate: momentOf(endDay, zone) };
  }
  const { date, selectedTime } = data.timeTypeAmenity;
  const endTime = endOf(selectedTime, data.amenity);
  return { date: momentOf(date, zone), startTime: selectedTime.startTime, endTime };
}

/** The server knows the prices of slots itself. */
export function createReservationRequest(
  data: ReservationData,
  zone: string,
  { total, signature, promoCode, cardToken }: Given,
): ReservationRequest {
  return {
    ...getTimes(data, zone),
    ...(data.daysTypeAmenity && { price: total }),
    signature,
    questions: data.amenity.questions,
    ...(promoCode && { promoCode }),
    ...(cardToken && { cardToken }),
  };
}

/** Whether a booking of the resident's list is this one. */
export function isBookingOf(data: ReservationData, zone: string) {
  const { date, ...times } = getTimes(data, zone);
  return (booking: ReservationRecord) =>
    !booking.cancelled &&
    booking.amenityId.id === data.amenity.id &&
    new Date(booking.date).getTime() === date &&
    (times.endDate
      ? new Date(booking.endDate ?? 0).getTime() === times.endDate
      : booking.startTime === times.startTime && booking.endTime === times.endTime);
}

const inNumbers = (day: string) => formatDay(day, 'MM/dd/yyyy');

/** "06/02/2025 9:00AM", or the date alone for a stay. */
export function getStartAndEnd(data: ReservationData) {
  if (data.daysTypeAmenity) {
    const { startDay, endDay } = data.daysTypeAmenity;
    return { start: inNumbers(startDay), end: inNumbers(endDay) };
  }
  const { date, selectedTime } = data.timeTypeAmenity;
  const at = (minutes: number) => `${inNumbers(date)} ${dayMinutesToHoursMinutes(minutes)}`;
  return { start: at(selectedTime.startTime), end: at(endOf(selectedTime, data.amenity)) };
}

/** The midnight of the phone's own clock with which a day begins there. */
function onPhone(day: string) {
  const [year, month, date] = day.split('-').map(Number);
  return new Date(year, month - 1, date).toISOString();
}

/** Days keep their dates wherever the phone is; hours are those of the building. */
export function toCalendarEntry(data: ReservationData, zone: string): CalendarEntry {
  const { amenity, timeTypeAmenity: time, daysTypeAmenity: days } = data;
  const texts = { title: amenity.name, notes: amenity.description ?? '' };
  if (days) {
    const [startDate, endDate] = [onPhone(days.startDay), onPhone(days.endDay)];
    return { ...texts, allDay: true, startDate, endDate };
  }
  const at = (minutes: number) => new Date(momentOf(time.date, zone, minutes)).toISOString();
  const startDate = at(time.selectedTime.startTime);
  const endDate = at(endOf(time.selectedTime, amenity));
  return { ...texts, allDay: false, startDate, endDate };
}
