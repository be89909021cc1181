import { completeAmenity } from '../api/reservations';
import { dayOf, getBookableDays, isDayClosed, momentOf } from './amenityDays';
import { amenity, midnight, suite, ZONE } from './testAmenities';

describe('days are those of the building', () => {
  // Nine in the evening in Chicago: in UTC the next day has begun.
  const now = Date.parse('2026-06-11T02:00:00Z');

  test.each([
    ['from today on', {}, '2026-06-10', undefined],
    ['from tomorrow on', { noticeRequired: true }, '2026-06-11', undefined],
    ['once it opens', { startDate: midnight('2026-06-20') }, '2026-06-20', undefined],
    ['for a week', { bookingWindow: 7 }, '2026-06-10', '2026-06-17'],
    ['until it ends', { endDate: midnight('2026-06-30') }, '2026-06-10', '2026-06-30'],
    [
      'by days without an end',
      { endDate: midnight('2026-06-30'), multiDayBooking: true },
      '2026-06-10',
      undefined,
    ],
  ])('an amenity can be booked %s', (_, fields, minDay, maxDay) => {
    expect(getBookableDays(amenity(fields), ZONE, now)).toEqual({ minDay, maxDay });
  });

  test.each([
    ['a suite closed by date', '2026-06-10', true],
    ['not the day before', '2026-06-09', false],
    ['nor the one after', '2026-06-11', false],
    ['on Sundays, counted as 7', '2026-06-14', true],
    ['not on Mondays', '2026-06-15', false],
  ])('%s', (_, day, isClosed) => {
    const hours = { startTime: 0, endTime: 1440 };
    const regular = [{ date: midnight('2026-06-10'), ...hours }];
    const unavailableSlots = { regular, weekly: [{ date: 7, ...hours }] };
    expect(isDayClosed(suite({ unavailableSlots }), day, ZONE)).toBe(isClosed);
  });

  test('a lounge opens on its weekdays, and a Sunday is 0 or 7', () => {
    const openOn = (daysAvailable: number[]) =>
      ['2026-06-13', '2026-06-14', '2026-06-15'].filter(
        (day) => !isDayClosed(amenity({ daysAvailable }), day, ZONE),
      );
    expect(openOn([0])).toEqual(['2026-06-14']);
    expect(openOn([7, 1])).toEqual(['2026-06-14', '2026-06-15']);
  });
});

test('an amenity that was never set up in full can be booked', () => {
  const bare = completeAmenity({ id: 1, unavailableSlots: { weekly: null } } as never);
  expect(isDayClosed(suite({ ...bare, multiDayBooking: true }), '2026-06-10', ZONE)).toBe(false);
});

test('a day stays the same in every zone', () => {
  expect(dayOf(momentOf('2026-06-10', 'Asia/Tokyo'), 'Asia/Tokyo')).toBe('2026-06-10');
  expect(momentOf('2026-06-10', '')).toBe(Date.parse('2026-06-10T00:00:00Z'));
});
