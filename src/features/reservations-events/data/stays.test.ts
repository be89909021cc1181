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
import { midnight, suite, ZONE } from './testAmenities';

const stay = (startDay: string, endDay: string): Stay => ({ startDay, endDay });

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

test.each([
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
test('a past day has no mark, and one on which two stays meet is full', () => {
  expect(isDayAlreadyReserved('2026-06-11', taken, '2026-06-12')).toBeNull();
  const meeting = [stay('2026-06-01', '2026-06-03'), stay('2026-06-03', '2026-06-05')];
  expect(isDayAlreadyReserved('2026-06-03', meeting, '2026-06-01')).toBe('fullDay');
});

test.each([
  ['the gap between two', '2026-06-12', '2026-06-15', true],
  ['over a booking', '2026-06-09', '2026-06-13', false],
  ['into a booking', '2026-06-09', '2026-06-11', false],
  ['up to a booking', '2026-06-08', '2026-06-10', true],
  ['over the day of the management', '2026-06-19', '2026-06-21', false],
  ['up to that day', '2026-06-18', '2026-06-20', true],
])('%s', (_, from, to, isFree) => {
  expect(isStayFree(stay(from, to), taken, open, ZONE)).toBe(isFree);
});

test('not over a closed day', () => {
  const regular = [{ date: midnight('2026-06-13'), startTime: 0, endTime: 1440 }];
  const closed = suite({ unavailableSlots: { regular, weekly: [] } });
  expect(isStayFree(stay('2026-06-12', '2026-06-15'), taken, closed, ZONE)).toBe(false);
});

const [one, range] = [stay('2026-06-12', '2026-06-12'), stay('2026-06-12', '2026-06-14')];
test.each([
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

test.each([
  [{ minimumDays: 2, maxConsecutiveDays: 2 }, '2026-06-03', '2026-06-04'],
  [{ maxConsecutiveDays: 1 }, '2026-06-02', '2026-06-03'],
])('the shortest stay can always be booked: %j', (limits, shortest, longer) => {
  const fixed = suite(limits);
  expect(getStayProblem(stay('2026-06-01', shortest), fixed)).toBe('');
  expect(hasEnoughNights(stay('2026-06-01', shortest), fixed)).toBe(true);
  expect(getStayProblem(stay('2026-06-01', longer), fixed)).toMatch(/exceeds the maximum/);
});

test.each([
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
