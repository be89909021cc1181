import { weekdayOf } from '@/core/time/days';
import { formatInZone, fromZone } from '@/core/time/zones';
import type { PackagesSettings } from '../records';

/** A time range of a day, in minutes since midnight; the end isn't part of it. */
export type DeliverySlot = { start: number; end: number };

const WEEKDAYS = ['Su', 'Mo', 'Tu', 'We', 'Th', 'Fr', 'Sa'];
const HOUR = 60;

/** The moment at which a day ("2026-05-01") begins there, as the server counts days. */
export const startOfDay = (day: string, zone: string) =>
  fromZone(new Date(`${day}T00:00`), zone).getTime();

/** The slots in which a building works; without a length the day is one slot. */
export function getAvailableTimeSlots(start: number, end: number, hours = 0): DeliverySlot[] {
  const length = Math.round(hours * HOUR) > 0 ? Math.round(hours * HOUR) : end - start;
  const slots: DeliverySlot[] = [];
  for (let from = start; from < end; from += length) {
    slots.push({ start: from, end: Math.min(from + length, end) });
  }
  return slots;
}

/** "Su" to "Sa", as the business hours name them. */
export const getDayOfWeek = (day: string) => WEEKDAYS[weekdayOf(day)];

const hoursOf = (settings: PackagesSettings | undefined, day: string) =>
  settings?.businessHours?.find(({ name }) => name === getDayOfWeek(day));

export const isDeliveryDay = (settings: PackagesSettings | undefined, day: string) =>
  hoursOf(settings, day) !== undefined;

export function slotsOf(settings: PackagesSettings | undefined, day: string) {
  const hours = hoursOf(settings, day);
  if (!hours) return [];
  return getAvailableTimeSlots(hours.startTime, hours.endTime, settings?.deliverySlotLength);
}

/** Without those that have begun, or are over. */
export function slotsToCome(
  settings: PackagesSettings | undefined,
  day: string,
  zone: string,
  time: number,
) {
  const [today, hours, minutes] = formatInZone(time, 'yyyy-MM-dd H m', zone).split(' ');
  const now = Number(hours) * HOUR + Number(minutes);
  return slotsOf(settings, day).filter(({ start }) => (day === today ? start >= now : day > today));
}

/** 540 is "09:00AM". */
export function getTimeFromDayMinutes(minutes: number) {
  const hour = Math.floor(minutes / HOUR) % 24;
  const two = (number: number) => String(number).padStart(2, '0');
  return `${two(hour % 12 || 12)}:${two(minutes % HOUR)}${hour < 12 ? 'AM' : 'PM'}`;
}

/** "09:00AM-12:00PM". A slot without an end of its own is as long as the building's others. */
export function getProperDeliveryHoursFormat(
  start: number,
  end: number | null | undefined,
  hours: number | undefined,
) {
  const ends = [end, hours ? start + hours * HOUR : null].filter((one) => typeof one === 'number');
  const texts = [start, ...(ends.length > 0 ? [Math.min(...ends)] : [])];
  return texts.map(getTimeFromDayMinutes).join('-');
}

/** The start of the slot in which a time of day lies. A day may have a slot that starts at 0. */
export const findTimeRangeStartFromAvailable = (slots: DeliverySlot[], minutes: number) =>
  slots.find(({ start, end }) => start <= minutes && minutes < end)?.start ?? null;
