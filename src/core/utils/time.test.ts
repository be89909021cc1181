import { dayMinutesToHoursMinutes, getMinutesofDayFromDate, selectTimeRange } from './time';

test.each([
  [0, '12:00am'],
  [30, '0:30AM'],
  [540, '9:00AM'],
  [725, '12:05PM'],
  [1410, '11:30PM'],
  [1440, '12:00am'],
])('writes minute %d of the day as %s', (minutes, text) => {
  expect(dayMinutesToHoursMinutes(minutes)).toBe(text);
});

test('reads the minute of the day from the clock', () => {
  expect(getMinutesofDayFromDate(new Date(2026, 2, 8, 10, 30, 59))).toBe(630);
});

test.each([
  ['starts', null, 600, [], { startTime: 600 }],
  ['reaches on from a lone start', { startTime: 600 }, 660, [], { startTime: 600, endTime: 660 }],
  ['reaches on from midnight', { startTime: 0 }, 60, [], { startTime: 0, endTime: 60 }],
  ['restarts before a lone start', { startTime: 600 }, 540, [], { startTime: 540 }],
  ['restarts behind a disabled slot', { startTime: 600 }, 660, [630], { startTime: 660 }],
  ['grows backwards', { startTime: 600, endTime: 660 }, 540, [], { startTime: 540, endTime: 660 }],
  ['grows forwards', { startTime: 600, endTime: 660 }, 720, [], { startTime: 600, endTime: 720 }],
  ['restarts inside', { startTime: 600, endTime: 660 }, 630, [], { startTime: 630 }],
  [
    'restarts before a disabled slot',
    { startTime: 600, endTime: 660 },
    540,
    [570],
    { startTime: 540 },
  ],
])('a tap %s', (_, selectedTime, timeSlot, disabledSlots, next) => {
  expect(selectTimeRange({ selectedTime, timeSlot, disabledSlots })).toEqual(next);
});
