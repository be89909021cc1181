import { clockAt, getDisabledTimeSlots, getTimeScopes, isDayTaken } from './freeTimes';

const [BUSY, FREE] = [false, true].map((isAvailable) => ({ time: 600, isAvailable }));

test.each([
  ['in its last minute', '2025-05-15 19:59:59.999', undefined, false],
  ['at 8 pm', '2025-05-15 20:00:00.000', undefined, false],
  ['after 8 pm', '2025-05-15 20:00:00.001', undefined, true],
  ['the day before', '2025-05-14 23:00:00.000', undefined, false],
  ['full', '2025-05-14 09:00:00.000', [BUSY], true],
  ['partly free', '2025-05-14 09:00:00.000', [BUSY, FREE], false],
])('May 15, %s', (_, now, slots, expected) => {
  const availability = slots && [...Array.from({ length: 15 }, () => []), slots];
  expect(isDayTaken('2025-05-15', now, availability)).toBe(expected);
  expect(isDayTaken('2025-05-15', now, [])).toBe(isDayTaken('2025-05-15', now));
});

test('greys the hours that have begun and those that the assignee has none of', () => {
  const availability = [
    ...Array.from({ length: 15 }, () => []),
    [{ time: 1170, isAvailable: false }],
  ];
  expect(getTimeScopes()).toHaveLength(28);
  expect(getDisabledTimeSlots('2025-05-15', '2025-05-15 07:00:00.000', availability)).toEqual([
    360, 390, 1170,
  ]);
  expect(clockAt('2025-05-15', 390)).toBe('2025-05-15 06:30');
});
