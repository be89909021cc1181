import {
  guestPermissionToString,
  monthlyPermissionOf,
  problemOf,
  type AccessWindow,
} from './accessWindow';

const at = (day: number, hour: number) => new Date(2024, 2, day, hour).toISOString();
const times = { startTime: at(15, 9), endTime: at(16, 17) };

test.each([
  [{ ...times, mode: 'daily' }, 'Daily\n9:00 AM - 5:00 PM'],
  [{ ...times, mode: 'weekly', periodicity: [3, 1] }, 'Wed, Mon\n9:00 AM - 5:00 PM'],
  [{ ...times, mode: 'weekly', periodicity: [] }, '-\n9:00 AM - 5:00 PM'],
  [{ ...times, mode: 'custom' }, 'Custom\n03/15/24 9:00 AM - 03/16/24 5:00 PM'],
  [{ ...times, mode: 'daily', endTime: '' }, ''],
])('%j reads %j', (window, text) =>
  expect(guestPermissionToString(window as Partial<AccessWindow>)).toBe(text),
);

const here = Intl.DateTimeFormat().resolvedOptions().timeZone;
const utc = (hour: number) => new Date(Date.UTC(2024, 2, 15, hour)).toISOString();

test.each([
  ['daily', at(15, 9), at(16, 17), ''],
  // By its dates it ends later, but not by the time of day.
  ['daily', at(15, 15), at(18, 11), 'End time must be after start time'],
  ['custom', at(15, 9), at(15, 9), 'End time must be after start time'],
  ['custom', at(15, 9), at(16, 17), 'This time is over already. Please choose another one.'],
])('a %s window from %s to %s: "%s"', (mode, startTime, endTime, problem) =>
  expect(problemOf({ mode, startTime, endTime } as AccessWindow, here)).toBe(problem),
);

test('a window is refused only when it ends too early by the phone and by the building', () => {
  // One hour is past midnight on one of the clocks, whatever the zone of the phone.
  const problemsIn = (zone: string) =>
    Array.from({ length: 24 }, (_, hour) =>
      problemOf(
        { mode: 'daily', startTime: utc(hour), endTime: utc(hour + 1) } as AccessWindow,
        zone,
      ),
    ).filter(Boolean);
  expect(problemsIn(here)).toHaveLength(1);
  expect(problemsIn(here === 'Asia/Tokyo' ? 'America/Chicago' : 'Asia/Tokyo')).toEqual([]);
});

test.each([
  ['2026-05-07', 'first Thursday'],
  ['2026-05-08', 'second Friday'],
  ['2026-05-24', 'fourth Sunday'],
  ['2026-05-25', 'last Monday'],
  ['2026-05-29', 'last Friday'],
  ['2026-02-22', 'last Sunday'],
])('%s stands for every %s', (day, name) =>
  expect(monthlyPermissionOf(day)).toBe(`Every ${name} of the month`),
);
