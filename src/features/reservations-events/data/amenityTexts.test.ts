import { getPricing, getRules } from './amenityTexts';
import { amenity, suite } from './testAmenities';

const SPECIAL = 'Special date pricing possible. Please see the detailed price on the calendar.';

test.each([
  [
    amenity({ minTime: 60, price: 12.5, isPaid: true, weeklyLimiter: 2 }),
    [
      'Minimum time allowed: 60 min',
      'Maximum time allowed: 120 min',
      'Weekly reservation limit: 2',
    ],
    ['$25.00 for 60 min'],
  ],
  [
    amenity({ minTime: 120, extraFee: 20, extraFeeName: 'Cleaning' }),
    ['Maximum time allowed: 120 min'],
    ['$40.00 for 120 min', 'Cleaning is $20.'],
  ],
  [
    suite({ minimumDays: 1, checkInTime: 0, checkOutTime: null, extraFee: 5 }),
    ['Minimum stay: 1 night.', 'Check-in time: 12:00am'],
    ['Basic price per day is $100.', SPECIAL],
  ],
  [
    suite({ minimumDays: 2, checkInTime: 900, checkOutTime: 660 }),
    ['Minimum stay: 2 nights.', 'Check-in time: 3:00PM', 'Check-out time: 11:00AM'],
    ['Basic price per day is $100.', SPECIAL],
  ],
])('tells the rules and prices of an amenity', (shown, rules, pricing) => {
  expect(getRules(shown)).toEqual(rules);
  expect(getPricing(shown)).toEqual(pricing);
});

test.each([
  [{ price: 10, isPaid: false }, ['$10.00 for 30 min']],
  [{ price: 12.5, minTime: 0 }, ['$12.50 for 30 min']],
  [{ price: 12.5, minTime: 45 }, ['$25.00 for 60 min']],
  [{ price: 0, extraFee: 20, extraFeeName: 'Cleaning' }, ['Cleaning is $20.']],
  [{ price: 0, extraFee: 20 }, ['Extra fee is $20.']],
  [{ price: 0, isPaid: true }, ['No payment required']],
])('nobody who is charged for slots reads that they are free: %j', (fields, pricing) => {
  expect(getPricing(amenity(fields))).toEqual(pricing);
});
