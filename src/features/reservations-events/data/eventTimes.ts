import { addMinutes } from 'date-fns/addMinutes';
import { addMonths } from 'date-fns/addMonths';
import { format } from 'date-fns/format';
import { startOfDay } from 'date-fns/startOfDay';
import { startOfMonth } from 'date-fns/startOfMonth';
import { selectZone } from '@/core/building/state';
import type { RootState } from '@/core/store';
import { serverNow } from '@/core/time/clock';
import { fromZone, toZone } from '@/core/time/zones';
import type { EventRecord } from '../records';
import { eventsInitialState } from '../state/events';

/*
 * Dates whose local fields are those of the building's clock, as the selectors hand out the starts of
 * events: they are formatted and compared as if the phone were there.
 */
const todayIn = (zone: string) => startOfDay(toZone(serverNow(), zone));

/** Where the calendar begins: with today, or with the first day of a month to come. */
export function firstDayOf(month: number, today: Date) {
  // Until somebody chooses one it is the phone's month, which may be the building's next one.
  const isChosen = month !== eventsInitialState.monthTimestamp;
  return isChosen && startOfMonth(month) > today ? startOfMonth(month) : today;
}

/** The six months that the calendar loads from there on. */
export function monthsFrom(month: number, zone: string) {
  const first = firstDayOf(month, todayIn(zone));
  return {
    start: fromZone(first, zone).getTime(),
    end: fromZone(addMonths(first, 6), zone).getTime(),
  };
}

/** From the start of today to the end of the fifth month after this one. */
export function comingMonths(state: RootState) {
  const zone = selectZone(state);
  const today = todayIn(zone);
  return {
    start: fromZone(today, zone).getTime(),
    end: fromZone(addMonths(startOfMonth(today), 6), zone).getTime() - 1,
  };
}

/** Whether the earliest is the first. The server may have another order. */
export const areInOrder = (events: EventRecord[]) =>
  events.every(({ date }, index) => index === 0 || events[index - 1].date <= date);

export const endOf = ({ date, duration }: { date: number; duration: number }) =>
  addMinutes(date, duration);

/** When an event of the selectors begins and ends, for whoever doesn't go by its building's clock. */
export function momentsOf({ date, duration, buildingInfo }: EventRecord) {
  const zone = buildingInfo?.timezone;
  const start = zone ? fromZone(date, zone) : new Date(date);
  return { start, end: addMinutes(start, duration) };
}

export const isOver = (event: EventRecord, now: number) => momentsOf(event).end < new Date(now);

const DAY = 24 * 60;

export const clock = (time: Date | number) => format(time, 'h:mm a');
/** "9:30 PM on Mar 4": a time whose day isn't clear by itself. */
export const clockAndDay = (time: Date | number) => format(time, "h:mm a 'on' MMM d");
export const endText = (event: { date: number; duration: number }) =>
  (event.duration > DAY ? clockAndDay : clock)(endOf(event));
const isOnTheHour = (time: Date | number) => new Date(time).getMinutes() === 0;

/** For the start's pattern: the end says AM or PM for both only within the same half of a day. */
const ownHalf = (date: number, duration: number) =>
  format(date, 'd a') === format(endOf({ date, duration }), 'd a') ? '' : ' a';

/** "9:00 AM-10:00 AM", "9:30-10:15 AM" */
export function getModalHours(date: number, duration: number) {
  const start = format(date, isOnTheHour(date) ? 'h:mm a' : `h:mm${ownHalf(date, duration)}`);
  return `${start}-${endText({ date, duration })}`;
}

/** "Thursday, March 05", whose month and day stay in one line. */
export const getModalDate = (date: number) => format(date, 'EEEE, MMMM\u00A0dd');

/** "6-7 PM", "6:30-7:30 PM", "6-6:45 PM" */
export function getShortHours(date: number, duration: number) {
  if (duration > DAY) return getModalHours(date, duration);
  const end = endOf({ date, duration });
  const half = ownHalf(date, duration);
  if (!isOnTheHour(date)) return `${format(date, `h:mm${half}`)}-${clock(end)}`;
  return `${format(date, `h${half}`)}-${isOnTheHour(end) ? format(end, 'h a') : clock(end)}`;
}
