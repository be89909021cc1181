import { addDays, addMonths, daysBetween, formatDay, weekdayOf } from './days';

test('reckons with days of the calendar, across months and changes of the clock', () => {
  expect(daysBetween('2026-02-27', '2026-03-02')).toEqual([
    '2026-02-27',
    '2026-02-28',
    '2026-03-01',
    '2026-03-02',
  ]);
  expect(daysBetween('2026-03-02', '2026-03-01')).toEqual([]);
  expect(addDays('2026-03-08', -8)).toBe('2026-02-28');
  expect(addMonths('2025-01-31', 1)).toBe('2025-02-28');
  expect(addMonths('2025-01-31', -2)).toBe('2024-11-30');
  expect(weekdayOf('2026-11-01')).toBe(0);
  expect(formatDay('2026-05-01', 'MM/dd/yy EEEE')).toBe('05/01/26 Friday');
});
