import type { ReservationRecord } from '../records';
import { getPriceText, getTimeRange, isUpcoming, statusOf } from './bookings';
import { createReservationRequest, isBookingOf, toCalendarEntry } from './reservationRequest';
import { amenity, midnight, suite, ZONE } from './testAmenities';

const slots = {
  amenity: amenity(),
  timeTypeAmenity: {
    // The clocks go forward at two.
    date: '2026-03-08',
    selectedTime: { startTime: 540, endTime: 570 },
  },
};
const days = {
  amenity: suite(),
  daysTypeAmenity: { startDay: '2026-06-10', endDay: '2026-06-12' },
};
const given = { total: 150, signature: '', promoCode: '', cardToken: 'tok' };

test('slots go without a price, a stay with it', () => {
  const common = { signature: '', questions: [], cardToken: 'tok' };
  expect(createReservationRequest(slots, ZONE, given)).toEqual({
    ...common,
    date: Date.parse('2026-03-08T06:00:00Z'),
    startTime: 540,
    endTime: 600,
  });
  expect(createReservationRequest(days, ZONE, given)).toEqual({
    ...common,
    date: Date.parse('2026-06-10T05:00:00Z'),
    endDate: Date.parse('2026-06-12T05:00:00Z'),
    price: 150,
  });
});

test('the phone’s calendar gets the moment of an hour, also when the clocks change, and the date of a day', () => {
  expect(toCalendarEntry(slots, ZONE)).toMatchObject({
    startDate: '2026-03-08T14:00:00.000Z',
    endDate: '2026-03-08T15:00:00.000Z',
    allDay: false,
  });
  expect(new Date(toCalendarEntry(days, ZONE).endDate).getDate()).toBe(12);
});

const booking = (fields: Partial<ReservationRecord>): ReservationRecord => ({
  id: 1,
  amenityId: amenity(),
  date: '2026-03-08T06:00:00.000Z',
  startTime: 540,
  endTime: 600,
  ...fields,
});
test('a lost booking is known by its amenity and times', () => {
  const isIt = isBookingOf(slots, ZONE);
  expect(isIt(booking({}))).toBe(true);
  expect(isIt(booking({ cancelled: true }))).toBe(false);
  expect(isIt(booking({ startTime: 570 }))).toBe(false);
  expect(isIt(booking({ amenityId: amenity({ id: 2 }) }))).toBe(false);
  const { date, endDate } = createReservationRequest(days, ZONE, given);
  expect(isBookingOf(days, ZONE)(booking({ date, endDate }))).toBe(true);
  expect(isBookingOf(days, ZONE)(booking({ date }))).toBe(false);
});

test('bookings leave the list when they end', () => {
  const at = (time: string) => Date.parse(`2026-03-08T${time}:00Z`);
  expect(isUpcoming(booking({}), ZONE, at('14:59'))).toBe(true);
  expect(isUpcoming(booking({}), ZONE, at('15:00'))).toBe(false);
  const stayed = booking({ amenityId: suite(), endDate: midnight('2026-03-09') });
  expect(isUpcoming(stayed, ZONE, midnight('2026-03-09') - 1)).toBe(true);
  expect(isUpcoming(stayed, ZONE, midnight('2026-03-10'))).toBe(false);
});

test.each([
  [{ approved: true }, 'Confirmed', '9:00AM - 10:00AM', '$20'],
  [{ chargeAmount: 25 }, 'Pending Approval', '9:00AM - 10:00AM', '$25'],
  [{ amenityId: amenity({ price: 0 }) }, 'Pending Approval', '9:00AM - 10:00AM', 'Free'],
  [
    { amenityId: amenity({ price: 0 }), chargeAmount: 20 },
    'Pending Approval',
    '9:00AM - 10:00AM',
    '$20',
  ],
  [
    {
      cancelled: true,
      cancelledBy: 'PropertyManager',
      chargeAmount: 212.5,
      startTime: undefined,
      amenityId: suite({ checkInTime: 900, checkOutTime: 660 }),
    },
    'Cancelled by management',
    '3:00PM - 11:00AM',
    '$212.5',
  ],
  [
    { amenityId: amenity({ checkInTime: 900, checkOutTime: 660 }) },
    'Pending Approval',
    '9:00AM - 10:00AM',
    '$20',
  ],
  [{ cancelled: true, endTime: undefined, amenityId: suite() }, 'Cancelled', 'N/A', '$0'],
])('%j', (fields, status, range, price) => {
  const shown = booking(fields);
  expect([statusOf(shown), getTimeRange(shown), getPriceText(shown)]).toEqual([
    status,
    range,
    price,
  ]);
});
