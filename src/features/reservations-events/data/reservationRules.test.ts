import type { AmenityRecord, ReservationRecord } from '../records';
import { dayOf, getBookableDays, isDayClosed, momentOf } from './amenityDays';
import { dollars, getFinalPrice, getFullPrice, getPricePerDay, splitPrice } from './amenityPrices';
import { getPriceText, getTimeRange, isUpcoming, statusOf } from './bookings';
import { createReservationRequest, isBookingOf, toCalendarEntry } from './reservationRequest';
import {
  getStayProblem,
  getTakenStays,
  hasEnoughNights,
  isDayAlreadyReserved,
  isNightTaken,
  isStayFree,
  pickDay,
  type Stay,
} from './stays';
import { fitToAmenity, getTimeProblem, getTimeSlots } from './timeSlots';

const ZONE = 'America/Chicago';
/** 2026-06-10 is a Wednesday, the 14th a Sunday. */
const midnight = (day: string) => momentOf(day, ZONE);
const stay = (startDay: string, endDay: string): Stay => ({ startDay, endDay });

const amenity = (fields: Partial<AmenityRecord> = {}): AmenityRecord => ({
  id: 1,
  name: 'Lounge',
  description: 'With a kitchen',
  multiDayBooking: false,
  price: 10,
  timeInterval: 30,
  minTime: 30,
  maxTime: 120,
  availableEndTime: 1320,
  questions: [],
  daysAvailable: [1, 2, 3, 4, 5],
  unavailableSlots: { regular: [], weekly: [] },
  ...fields,
});
const suite = (fields: Partial<AmenityRecord> = {}) =>
  amenity({ multiDayBooking: true, price: 100, ...fields });

describe('days are those of the building', () => {
  // Nine in the evening in Chicago: in UTC the next day has begun.
  const now = Date.parse('2026-06-11T02:00:00Z');

  it.each([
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

  it.each([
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

  it('a lounge opens on its weekdays, and a Sunday is 0 or 7', () => {
    const openOn = (daysAvailable: number[]) =>
      ['2026-06-13', '2026-06-14', '2026-06-15'].filter(
        (day) => !isDayClosed(amenity({ daysAvailable }), day, ZONE),
      );
    expect(openOn([0])).toEqual(['2026-06-14']);
    expect(openOn([7, 1])).toEqual(['2026-06-14', '2026-06-15']);
  });
});

describe('a day has one price', () => {
  const priced = suite({
    extraFee: 25,
    multidaySlots: [
      { repeats: true, weekdays: [5, 6], price: '150', startDate: midnight('2026-06-12') },
      { repeats: true, weekdays: [7], price: 130.5, startDate: midnight('2026-06-01') },
      { repeats: false, weekdays: [], price: 200, startDate: midnight('2026-06-20') },
    ],
  });
  it.each([
    ['Thursday', '2026-06-11', 100],
    ['Friday, on which the special price begins', '2026-06-12', 150],
    ['the Friday before', '2026-06-05', 100],
    ['Sunday', '2026-06-14', 130.5],
    ['a date of its own', '2026-06-20', 200],
    ['the day after', '2026-06-21', 130.5],
  ])('%s', (_, day, price) => {
    expect(getPricePerDay(priced, day, ZONE)).toBe(price);
  });

  it('and a stay costs its nights, with the fee', () => {
    expect(getFinalPrice(priced, '2026-06-11', '2026-06-15', ZONE)).toBe(
      100 + 150 + 150 + 130.5 + 25,
    );
  });

  it.each([
    [{ price: 12.5 }, 1, '$12.5'],
    [{ price: 0.1, extraFee: 0.2 }, 3, '$0.5'],
    [{ price: 19.99, extraFee: 5 }, 3, '$64.97'],
    [{ price: 0 }, 4, '$0'],
  ])('%j for %i slots', (fields, slots, text) => {
    expect(dollars(getFullPrice(amenity(fields), slots))).toBe(text);
  });

  it.each([
    [70, 20, 0, { total: 70, fee: 50, isFree: false }],
    [70, 20, 30, { total: 40, fee: 20, isFree: false }],
    [70, 20, 100, { total: 0, fee: 0, isFree: false }],
    [70, 0, 100, { total: 0, fee: 0, isFree: true }],
    [40.1, 0, 10.2, { total: 29.9, fee: 29.9, isFree: false }],
  ])('$%d with a fee of $%d and a discount of $%d', (price, fee, discount, parts) => {
    expect(splitPrice(price, fee, discount)).toEqual(parts);
  });
});

describe('stays', () => {
  const taken = getTakenStays(
    [
      { date: midnight('2026-06-10'), endDate: midnight('2026-06-12') },
      { date: midnight('2026-06-15'), endDate: midnight('2026-06-17') },
      { date: midnight('2026-06-13') },
    ],
    // The management keeps a single day.
    suite({
      managerialBooking: [{ startDate: midnight('2026-06-20'), endDate: midnight('2026-06-20') }],
    }),
    ZONE,
  );
  const open = suite();

  it.each([
    ['2026-06-09', null],
    ['2026-06-10', 'startDay'],
    ['2026-06-11', 'fullDay'],
    ['2026-06-12', 'endDay'],
    ['2026-06-13', null],
    ['2026-06-20', 'startDay'],
    ['2026-06-21', null],
  ])('%s is marked %s', (day, mark) => {
    expect(isDayAlreadyReserved(day, taken, '2026-06-01')).toBe(mark);
  });
  it('a past day has no mark, and one on which two stays meet is full', () => {
    expect(isDayAlreadyReserved('2026-06-11', taken, '2026-06-12')).toBeNull();
    const meeting = [stay('2026-06-01', '2026-06-03'), stay('2026-06-03', '2026-06-05')];
    expect(isDayAlreadyReserved('2026-06-03', meeting, '2026-06-01')).toBe('fullDay');
  });

  it.each([
    ['the gap between two', '2026-06-12', '2026-06-15', true],
    ['over a booking', '2026-06-09', '2026-06-13', false],
    ['into a booking', '2026-06-09', '2026-06-11', false],
    ['up to a booking', '2026-06-08', '2026-06-10', true],
    ['over the day of the management', '2026-06-19', '2026-06-21', false],
    ['up to that day', '2026-06-18', '2026-06-20', true],
  ])('%s', (_, from, to, isFree) => {
    expect(isStayFree(stay(from, to), taken, open, ZONE)).toBe(isFree);
  });

  it('not over a closed day', () => {
    const regular = [{ date: midnight('2026-06-13'), startTime: 0, endTime: 1440 }];
    const closed = suite({ unavailableSlots: { regular, weekly: [] } });
    expect(isStayFree(stay('2026-06-12', '2026-06-15'), taken, closed, ZONE)).toBe(false);
  });

  const [one, range] = [stay('2026-06-12', '2026-06-12'), stay('2026-06-12', '2026-06-14')];
  it.each([
    ['a first day', null, '2026-06-12', one],
    ['a day on which somebody comes', null, '2026-06-10', null],
    ['the only day again', one, '2026-06-12', null],
    ['a later day', one, '2026-06-14', range],
    ['an earlier day', one, '2026-06-08', stay('2026-06-08', '2026-06-08')],
    ['the check-in of a stay', range, '2026-06-12', one],
    ['its check-out', range, '2026-06-14', range],
    ['a day within it', range, '2026-06-13', stay('2026-06-13', '2026-06-13')],
    ['a later check-out', range, '2026-06-15', stay('2026-06-12', '2026-06-15')],
    ['a day beyond a booking', range, '2026-06-18', stay('2026-06-18', '2026-06-18')],
    ['a taken day beyond', range, '2026-06-16', range],
  ])('a tap on %s', (_, chosen, day, expected) => {
    const rules = {
      canBegin: (first: string) => !isNightTaken(first, taken),
      isFree: (wanted: Stay) => isStayFree(wanted, taken, open, ZONE),
    };
    expect(pickDay(chosen, day, rules)).toEqual(expected);
  });

  it.each([
    ['2026-06-02', 'Minimum days number required is 3', false],
    ['2026-06-03', '', false],
    ['2026-06-04', '', true],
    [
      '2026-06-06',
      'The selected period exceeds the maximum number of consecutive days for this reservation - 5',
      true,
    ],
  ])('from the first of June to %s', (to, problem, isEnough) => {
    const limits = suite({ minimumDays: 3, maxConsecutiveDays: 5 });
    expect(getStayProblem(stay('2026-06-01', to), limits)).toBe(problem);
    expect(hasEnoughNights(stay('2026-06-01', to), limits)).toBe(isEnough);
  });
});

describe('slots', () => {
  const scopes = [540, 570, 600, 630, 660, 690].map((startTime) => ({
    startTime,
    reservations: startTime === 630 ? 2 : 1,
  }));
  const before = Date.parse('2026-06-01T12:00:00Z');
  const freeOn = (fields: Partial<AmenityRecord>, now = before) =>
    getTimeSlots(amenity(fields), '2026-06-10', scopes, ZONE, now)
      .filter(({ isFree }) => isFree)
      .map(({ startTime }) => startTime);
  const closed = (startTime: number, endTime: number) => ({
    regular: [{ date: midnight('2026-06-10'), startTime, endTime }],
    weekly: [],
  });

  it.each([
    ['all without a capacity', {}, [540, 570, 600, 630, 660, 690]],
    ['but the full one', { capacity: 2 }, [540, 570, 600, 660, 690]],
    [
      'but those that a closure touches',
      { unavailableSlots: closed(585, 620) },
      [540, 630, 660, 690],
    ],
    [
      'full and closed ones together',
      { capacity: 2, unavailableSlots: closed(540, 570) },
      [570, 600, 660, 690],
    ],
  ])('%s', (_, fields, free) => {
    expect(freeOn(fields)).toEqual(free);
  });

  it('those of today that have begun are gone', () => {
    expect(freeOn({}, Date.parse('2026-06-10T15:00:00Z'))).toEqual([630, 660, 690]);
  });

  it('a closure that the server leaves out still parts the slots around it', () => {
    const lounge = amenity({ unavailableSlots: closed(600, 660) });
    const given = scopes.filter(({ startTime }) => startTime < 600 || startTime >= 660);
    const slots = getTimeSlots(lounge, '2026-06-10', given, ZONE, before);
    expect(slots.map(({ startTime }) => startTime)).toEqual([540, 570, 600, 630, 660, 690]);
    expect(fitToAmenity({ startTime: 570, endTime: 660 }, slots, lounge).selection).toBeNull();
  });

  const taken = 'Sorry. This time slot is not available.';
  it.each([
    ['a slot as it is', {}, { startTime: 540 }, { startTime: 540 }],
    ['one that grows', { minTime: 90 }, { startTime: 540 }, { startTime: 540, endTime: 600 }],
    ['one without room, in the middle', { minTime: 120, capacity: 2 }, { startTime: 570 }, taken],
    [
      'one at the end of the day',
      { minTime: 60, availableEndTime: 690 },
      { startTime: 660 },
      { startTime: 660 },
    ],
    ['a run', {}, { startTime: 540, endTime: 630 }, { startTime: 540, endTime: 630 }],
    [
      'a run that is too long',
      {},
      { startTime: 540, endTime: 660 },
      'Maximum time allowed - 120 minutes',
    ],
  ])('%s', (_, fields, picked, expected) => {
    const lounge = amenity(fields);
    const slots = getTimeSlots(lounge, '2026-06-10', scopes, ZONE, before);
    const { selection, problem } = fitToAmenity(picked, slots, lounge);
    expect(problem ?? selection).toEqual(expected);
  });

  it.each([
    [null, 'Time not selected'],
    [{ startTime: 540 }, "Reservation duration doesn't match amenity min/max reservation times"],
    [{ startTime: 540, endTime: 570 }, 'Minimum reservation time: 90 minutes.'],
    [{ startTime: 540, endTime: 600 }, ''],
  ])('%j with 90 minutes at least', (selection, problem) => {
    expect(getTimeProblem(selection, amenity({ minTime: 90 }))).toBe(problem);
  });
});

describe('what is sent and shown', () => {
  const slots = {
    amenity: amenity(),
    timeTypeAmenity: {
      // The clocks go forward at two.
      date: '2026-03-08',
      selectedTime: { startTime: 540, endTime: 570 },
      price: 20,
    },
  };
  const days = {
    amenity: suite(),
    daysTypeAmenity: { startDay: '2026-06-10', endDay: '2026-06-12', price: 200 },
  };
  const given = { total: 150, signature: '', promoCode: '', cardToken: 'tok' };

  it('slots go without a price, a stay with it', () => {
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

  it('the phone’s calendar shows the hours of the building, also when the clocks change', () => {
    const { startDate, endDate, allDay } = toCalendarEntry(slots);
    const read = (moment: string) => [new Date(moment).getHours(), new Date(moment).getMinutes()];
    expect([read(startDate), read(endDate), allDay]).toEqual([[9, 0], [10, 0], false]);
    expect(new Date(toCalendarEntry(days).endDate).getDate()).toBe(12);
  });

  const booking = (fields: Partial<ReservationRecord>): ReservationRecord => ({
    id: 1,
    amenityId: amenity(),
    date: '2026-03-08T06:00:00.000Z',
    startTime: 540,
    endTime: 600,
    ...fields,
  });
  it('a lost booking is known by its amenity and times', () => {
    const isIt = isBookingOf(slots, ZONE);
    expect(isIt(booking({}))).toBe(true);
    expect(isIt(booking({ cancelled: true }))).toBe(false);
    expect(isIt(booking({ startTime: 570 }))).toBe(false);
    expect(isIt(booking({ amenityId: amenity({ id: 2 }) }))).toBe(false);
    const { date, endDate } = createReservationRequest(days, ZONE, given);
    expect(isBookingOf(days, ZONE)(booking({ date, endDate }))).toBe(true);
    expect(isBookingOf(days, ZONE)(booking({ date }))).toBe(false);
  });

  it('bookings leave the list when they end', () => {
    const at = (time: string) => Date.parse(`2026-03-08T${time}:00Z`);
    expect(isUpcoming(booking({}), ZONE, at('14:59'))).toBe(true);
    expect(isUpcoming(booking({}), ZONE, at('15:00'))).toBe(false);
    const stayed = booking({ amenityId: suite(), endDate: midnight('2026-03-09') });
    expect(isUpcoming(stayed, ZONE, midnight('2026-03-09') - 1)).toBe(true);
    expect(isUpcoming(stayed, ZONE, midnight('2026-03-09') + 1)).toBe(false);
  });

  it.each([
    [{ approved: true }, 'Confirmed', '9:00AM - 10:00AM', '$20'],
    [{ amenityId: amenity({ price: 0 }) }, 'Pending Approval', '9:00AM - 10:00AM', 'Free'],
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
    [{ cancelled: true, endTime: undefined, amenityId: suite() }, 'Cancelled', 'N/A', '$0'],
  ])('%j', (fields, status, range, price) => {
    const shown = booking(fields);
    expect([statusOf(shown), getTimeRange(shown), getPriceText(shown)]).toEqual([
      status,
      range,
      price,
    ]);
  });

  it('a day stays the same in every zone', () => {
    expect(dayOf(momentOf('2026-06-10', 'Asia/Tokyo'), 'Asia/Tokyo')).toBe('2026-06-10');
    expect(momentOf('2026-06-10', '')).toBe(Date.parse('2026-06-10T00:00:00Z'));
  });
});
