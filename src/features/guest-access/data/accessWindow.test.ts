import { fromZone } from '@/core/time/zones';
import {
  guestPermissionToString,
  monthlyPermissionOf,
  problemOf,
  type AccessWindow,
} from './accessWindow';

/** In Chicago, wherever the phone is. */
const at = (day: number, hour: number) =>
  fromZone(new Date(2024, 2, day, hour), 'America/Chicago').toISOString();
const times = { startTime: at(15, 9), endTime: at(16, 17) };

test.each([
  [{ ...times, mode: 'daily' }, 'Daily\n9:00 AM - 5:00 PM'],
  [{ ...times, mode: 'weekly', periodicity: [3, 1] }, 'Wed, Mon\n9:00 AM - 5:00 PM'],
  [{ ...times, mode: 'weekly', periodicity: [] }, '-\n9:00 AM - 5:00 PM'],
  [{ ...times, mode: 'custom' }, 'Custom\n03/15/24 9:00 AM - 03/16/24 5:00 PM'],
  [{ ...times, mode: 'daily', endTime: '' }, ''],
])('%j reads %j', (window, text) =>
  expect(guestPermissionToString(window as Partial<AccessWindow>, 'America/Chicago')).toBe(text),
);

test.each([
  ['daily', at(15, 9), at(16, 17), ''],
  // By its dates it ends later, but not by the time of day.
  ['daily', at(15, 15), at(18, 11), 'End time must be after start time'],
  ['custom', at(15, 9), at(15, 9), 'End time must be after start time'],
  ['custom', at(15, 9), at(16, 17), 'This time is over already. Please choose another one.'],
])('a %s window from %s to %s: "%s"', (mode, startTime, endTime, problem) =>
  expect(problemOf({ mode, startTime, endTime } as AccessWindow, 'America/Chicago')).toBe(problem),
);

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
