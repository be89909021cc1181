import { startOfDay } from 'date-fns/startOfDay';
import { toZone } from '@/core/time/zones';
import { setDate } from '@/testing/setDate';
import type { EventRecord } from '../records';
import { eventsInitialState } from '../state/events';
import { firstDayOf, getModalHours, getShortHours, isOver, momentsOf } from './eventTimes';

test.each([
  [9, 0, 60, '9:00 AM-10:00 AM', '9-10 AM'],
  [9, 30, 45, '9:30-10:15 AM', '9:30-10:15 AM'],
  [18, 0, 45, '6:00 PM-6:45 PM', '6-6:45 PM'],
  [21, 30, 210, '9:30 PM-1:00 AM', '9:30 PM-1:00 AM'],
  [9, 30, 4 * 24 * 60 + 60, '9:30 AM-10:30 AM on Mar 8', '9:30 AM-10:30 AM on Mar 8'],
])('%i:%i for %i minutes reads %s and %s', (hour, minute, duration, long, short) => {
  const date = new Date(2030, 2, 4, hour, minute).getTime();
  expect([getModalHours(date, duration), getShortHours(date, duration)]).toEqual([long, short]);
});

test.each(['Asia/Tokyo', 'Pacific/Honolulu'])('an event is over by the clock of %s', (timezone) => {
  const date = toZone(Date.now() - 2 * 60 * 60_000, timezone).getTime();
  const lasting = (duration: number) =>
    isOver({ date, duration, buildingInfo: { timezone } } as EventRecord, Date.now());
  expect([lasting(60), lasting(180)]).toEqual([true, false]);
});

test('the phone’s calendar gets the moment, whatever the zone of the phone', () => {
  const timezone = 'Asia/Tokyo';
  const start = new Date('2030-03-04T10:30:00Z');
  const event = {
    date: toZone(start, timezone).getTime(),
    duration: 60,
    buildingInfo: { timezone },
  };
  const end = new Date('2030-03-04T11:30:00Z');
  expect(momentsOf(event as EventRecord)).toEqual({ start, end });
});

test('on the last evening of a month, the next one can be chosen on a phone further east', () => {
  setDate('2030-02-01T03:00:00Z');
  const dayOf = (month: number) =>
    firstDayOf(month, startOfDay(toZone(Date.now(), 'Pacific/Honolulu'))).toDateString();
  expect(dayOf(new Date(2030, 1, 1).getTime())).toBe('Fri Feb 01 2030');
  expect(dayOf(eventsInitialState.monthTimestamp)).toBe('Thu Jan 31 2030');
  jest.useRealTimers();
});
