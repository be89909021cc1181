import { toZone } from '@/core/time/zones';
import type { EventRecord } from '../records';
import { getModalHours, getShortHours, isOver } from './eventTimes';

test.each([
  [9, 0, 60, '9:00 AM-10:00 AM', '9-10 AM'],
  [9, 30, 45, '9:30-10:15 AM', '9:30-10:15 AM'],
  [18, 0, 45, '6:00 PM-6:45 PM', '6-6:45 PM'],
])('%i:%i for %i minutes reads %s and %s', (hour, minute, duration, long, short) => {
  const date = new Date(2030, 2, 4, hour, minute).getTime();
  expect([getModalHours(date, duration), getShortHours(date, duration)]).toEqual([long, short]);
});

test.each(['Asia/Tokyo', 'Pacific/Honolulu'])('an event is over by the clock of %s', (timezone) => {
  const date = toZone(Date.now() - 2 * 60 * 60_000, timezone).getTime();
  const lasting = (duration: number) =>
    isOver({ date, duration, buildingInfo: { timezone } } as EventRecord);
  expect([lasting(60), lasting(180)]).toEqual([true, false]);
});
