import type { AmenityRecord } from '../records';
import { amenity, midnight, ZONE } from './testAmenities';
import { fitToAmenity, getTimeProblem, getTimeSlots } from './timeSlots';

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

test.each([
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

test('those that have begun are gone, also on a page that stays open overnight', () => {
  expect(freeOn({}, Date.parse('2026-06-10T15:00:00Z'))).toEqual([630, 660, 690]);
  expect(freeOn({}, Date.parse('2026-06-11T12:00:00Z'))).toEqual([]);
});

test('a closure that the server leaves out still parts the slots around it', () => {
  const lounge = amenity({ unavailableSlots: closed(600, 660) });
  const given = scopes.filter(({ startTime }) => startTime < 600 || startTime >= 660);
  const slots = getTimeSlots(lounge, '2026-06-10', given, ZONE, before);
  expect(slots.map(({ startTime }) => startTime)).toEqual([540, 570, 600, 630, 660, 690]);
  expect(fitToAmenity({ startTime: 570, endTime: 660 }, slots, lounge).selection).toBeNull();
});

const taken = 'Sorry. This time slot is not available.';
test.each([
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

test.each([
  [null, 'Time not selected'],
  [{ startTime: 540 }, "Reservation duration doesn't match amenity min/max reservation times"],
  [{ startTime: 540, endTime: 570 }, 'Minimum reservation time: 90 minutes.'],
  [{ startTime: 540, endTime: 600 }, ''],
])('%j with 90 minutes at least', (selection, problem) => {
  expect(getTimeProblem(selection, amenity({ minTime: 90 }))).toBe(problem);
});
