import { formatInZone, fromZone, toZone } from './zones';

const NEW_YORK = 'America/New_York';

test.each([
  ['2026-03-08T06:59:00Z', NEW_YORK, '2026-03-08 01:59'],
  ['2026-03-08T07:00:00Z', NEW_YORK, '2026-03-08 03:00'],
  ['2026-11-01T05:59:00Z', NEW_YORK, '2026-11-01 01:59'],
  ['2026-11-01T06:00:00Z', NEW_YORK, '2026-11-01 01:00'],
  ['2026-07-01T04:00:00Z', NEW_YORK, '2026-07-01 00:00'],
  ['2026-07-01T00:30:00Z', 'US/Arizona', '2026-06-30 17:30'],
  ['2026-07-01T00:30:00Z', '', '2026-07-01 00:30'],
  ['2026-07-01T00:30:00Z', 'Nowhere/City', '2026-07-01 00:30'],
  ['', NEW_YORK, ''],
  [null, NEW_YORK, ''],
])('%s in "%s" reads %s', (moment, zone, text) => {
  expect(formatInZone(moment, 'yyyy-MM-dd HH:mm', zone)).toBe(text);
});

test.each([
  ['the day of the change', [2026, 2, 8, 0, 0], NEW_YORK, '2026-03-08T05:00:00.000Z'],
  ['just before it', [2026, 2, 8, 1, 59], NEW_YORK, '2026-03-08T06:59:00.000Z'],
  ['just after it', [2026, 2, 8, 3, 0], NEW_YORK, '2026-03-08T07:00:00.000Z'],
  ['a skipped time', [2026, 2, 8, 2, 30], NEW_YORK, '2026-03-08T07:30:00.000Z'],
  ['a skipped midnight', [2026, 2, 8, 0, 0], 'America/Havana', '2026-03-08T05:00:00.000Z'],
  ['a time shown twice', [2026, 10, 1, 1, 30], NEW_YORK, '2026-11-01T05:30:00.000Z'],
  ['just after the change back', [2026, 10, 1, 2, 0], NEW_YORK, '2026-11-01T07:00:00.000Z'],
] as const)('finds the moment of %s', (_, [year, month, day, hour, minute], zone, moment) => {
  expect(fromZone(new Date(year, month, day, hour, minute), zone).toISOString()).toBe(moment);
});

test.each([
  ['2025-05-15T23:30:00Z', 'America/Chicago', '06:30 PM CDT -05:00'],
  ['2025-01-15T23:30:00Z', 'America/Chicago', '05:30 PM CST -06:00'],
  ['2025-01-15T23:30:00Z', 'Asia/Kolkata', '05:00 AM GMT+5:30 +05:30'],
  ['2025-01-15T23:30:00Z', 'Nowhere/City', '11:30 PM UTC Z'],
])('%s names the zone of %s, not the phone’s', (moment, zone, text) => {
  expect(formatInZone(moment, 'hh:mm a z XXX', zone)).toBe(text);
});

test('leads back to the same moment', () => {
  const moment = new Date('2026-07-04T15:30:45.678Z');
  expect(fromZone(toZone(moment, 'Asia/Kolkata'), 'Asia/Kolkata')).toEqual(moment);
});
