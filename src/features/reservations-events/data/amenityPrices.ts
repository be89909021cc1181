import { sumOf } from '@/core/utils/cents';
import type { AmenityRecord } from '../records';
import { dayOf, isAmong, nightsOf } from './amenityDays';

/** "$12.5" and "$40": an amount in its plain form. */
export const dollars = (amount: number | string | null | undefined) => `$${sumOf([amount])}`;

/**
 * What a day of a stay costs, the night after it included: the special price of that date, else the
 * first one that repeats on its weekday, else the usual one.
 */
export function getPricePerDay(
  { multidaySlots, price }: Pick<AmenityRecord, 'multidaySlots' | 'price'>,
  day: string,
  zone: string,
) {
  const slots = multidaySlots.map((slot) => ({
    ...slot,
    from: dayOf(slot.startDate, zone),
  }));
  const special =
    slots.find(({ repeats, from }) => !repeats && from === day) ??
    slots.find(({ repeats, from, weekdays }) => repeats && from <= day && isAmong(weekdays, day));
  return sumOf([special?.price ?? price]);
}

/** What a stay costs: its nights, and the fee that comes once. */
export const getFinalPrice = (
  amenity: AmenityRecord,
  { startDay, endDay }: { startDay: string; endDay: string },
  zone: string,
) =>
  sumOf([
    ...nightsOf(startDay, endDay).map((day) => getPricePerDay(amenity, day, zone)),
    amenity.extraFee,
  ]);

/** What so many slots of one day cost, with that fee. */
export const getFullPrice = ({ price, extraFee }: AmenityRecord, slots: number) =>
  sumOf([price * slots, extraFee]);

/** What is left to pay, and how the summary splits it. */
export function splitPrice(price: number, extraFee: number | null | undefined, discount: number) {
  const total = Math.max(sumOf([price, -discount]), 0);
  const fee = extraFee ? sumOf([total, -extraFee]) : total;
  return {
    total,
    /** Without the extra fee. Nothing of it may be left while that is still to pay. */
    fee: Math.max(fee, 0),
    isFree: total === 0 && !extraFee,
  };
}
