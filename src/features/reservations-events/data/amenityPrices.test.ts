import { dollars, getFinalPrice, getFullPrice, getPricePerDay, splitPrice } from './amenityPrices';
import { amenity, midnight, suite, ZONE } from './testAmenities';

describe('a day has one price', () => {
  const priced = suite({
    extraFee: 25,
    multidaySlots: [
      { repeats: true, weekdays: [5, 6], price: '150', startDate: midnight('2026-06-12') },
      { repeats: true, weekdays: [7], price: 130.5, startDate: midnight('2026-06-01') },
      { repeats: false, weekdays: [], price: 200, startDate: midnight('2026-06-20') },
    ],
  });
  test.each([
    ['Thursday', '2026-06-11', 100],
    ['Friday, on which the special price begins', '2026-06-12', 150],
    ['the Friday before', '2026-06-05', 100],
    ['Sunday', '2026-06-14', 130.5],
    ['a date of its own', '2026-06-20', 200],
    ['the day after', '2026-06-21', 130.5],
  ])('%s', (_, day, price) => {
    expect(getPricePerDay(priced, day, ZONE)).toBe(price);
  });

  test('and a stay costs its nights, with the fee', () => {
    expect(getFinalPrice(priced, { startDay: '2026-06-11', endDay: '2026-06-15' }, ZONE)).toBe(
      100 + 150 + 150 + 130.5 + 25,
    );
  });

  test.each([
    [{ price: 12.5 }, 1, '$12.5'],
    [{ price: 0.1, extraFee: 0.2 }, 3, '$0.5'],
    [{ price: 19.99, extraFee: 5 }, 3, '$64.97'],
    [{ price: 0 }, 4, '$0'],
  ])('%j for %i slots', (fields, slots, text) => {
    expect(dollars(getFullPrice(amenity(fields), slots))).toBe(text);
  });

  test.each([
    [70, 20, 0, { total: 70, fee: 50, isFree: false }],
    [70, 20, 30, { total: 40, fee: 20, isFree: false }],
    [70, 20, 100, { total: 0, fee: 0, isFree: false }],
    [70, 0, 100, { total: 0, fee: 0, isFree: true }],
    [40.1, 0, 10.2, { total: 29.9, fee: 29.9, isFree: false }],
  ])('$%d with a fee of $%d and a discount of $%d', (price, fee, discount, parts) => {
    expect(splitPrice(price, fee, discount)).toEqual(parts);
  });
});
