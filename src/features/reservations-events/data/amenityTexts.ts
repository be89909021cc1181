import type { AmenityRecord } from '../records';
import { dollars } from './amenityPrices';
import { timeText } from './bookings';
import { shortestTime } from './timeSlots';

const withoutEmpty = (lines: (string | false | null | undefined)[]) =>
  lines.filter((line): line is string => Boolean(line));

export const getMinimumStay = (nights: number | null | undefined) =>
  `Minimum stay: ${nights ?? 1} night${(nights ?? 1) > 1 ? 's' : ''}.`;

/** How an amenity can be booked. */
export function getRules(amenity: AmenityRecord) {
  const { minTime, maxTime, weeklyLimiter, minimumDays } = amenity;
  const [checkIn, checkOut] = [timeText(amenity.checkInTime), timeText(amenity.checkOutTime)];
  return amenity.multiDayBooking
    ? withoutEmpty([
        getMinimumStay(minimumDays),
        checkIn && `Check-in time: ${checkIn}`,
        checkOut && `Check-out time: ${checkOut}`,
      ])
    : withoutEmpty([
        minTime > 0 && minTime < maxTime && `Minimum time allowed: ${minTime} min`,
        Boolean(maxTime) && `Maximum time allowed: ${maxTime} min`,
        Boolean(weeklyLimiter) && `Weekly reservation limit: ${weeklyLimiter}`,
      ]);
}

/**
 * What it costs. A price is charged whether or not the amenity `isPaid`, and so is a fee that has no
 * name: nobody may read that there is nothing to pay and then pay it.
 */
export function getPricing(amenity: AmenityRecord) {
  const { price, timeInterval, extraFee, extraFeeName } = amenity;
  const feeName = extraFeeName || (price ? '' : 'Extra fee');
  const fee = feeName && extraFee ? `${feeName} is ${dollars(extraFee)}.` : '';
  if (amenity.multiDayBooking) {
    return withoutEmpty([
      `Basic price per day is ${dollars(price)}.`,
      fee,
      'Special date pricing possible. Please see the detailed price on the calendar.',
    ]);
  }
  const time = shortestTime(amenity);
  const amount = ((time / timeInterval) * price).toFixed(2);
  const lines = withoutEmpty([Boolean(price) && `$${amount} for ${time} min`, fee]);
  return lines.length > 0 ? lines : ['No payment required'];
}
