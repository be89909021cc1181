import { addDays } from 'date-fns/addDays';
import { addMonths } from 'date-fns/addMonths';
import { eachDayOfInterval } from 'date-fns/eachDayOfInterval';
import { endOfMonth } from 'date-fns/endOfMonth';
import { format } from 'date-fns/format';
import { min } from 'date-fns/min';
import { startOfDay } from 'date-fns/startOfDay';
import { startOfMonth } from 'date-fns/startOfMonth';
import { isOver } from '../data/eventTimes';
import type { EventRecord } from '../records';

/** A row of the calendar: a day with events, today without any, or a stretch of empty days. */
export type AgendaDay = {
  id: string;
  /** Its first moment, by the clock of the building. */
  date: number;
  isToday: boolean;
  items: EventRecord[];
  /** The last day of a stretch without events that begins here. */
  emptyUntil?: number;
};

type Options = {
  /** Any moment of the first month. Five more follow. */
  month: Date;
  /** Its midnight, by the clock of the building. */
  today: Date;
  /** This moment. */
  now: number;
  /** Until when there is an answer; null while there is none. Later days aren't known to be empty. */
  loadedUntil: number | null;
  /** Whether days gone by are left out. */
  beginsToday: boolean;
};

/**
 * The days of six months that have something to show. What is still on is today's. If the present
 * month is the first, days to come without events are named, too.
 */
export function agendaOf(
  events: EventRecord[],
  { month, today: midnight, now, loadedUntil, beginsToday }: Options,
): AgendaDay[] {
  const today = midnight.getTime();
  const byDay = new Map<number, EventRecord[]>();
  for (const event of [...events].sort((one, next) => one.date - next.date)) {
    const isOn = event.date < today && !isOver(event, now);
    const day = isOn ? today : startOfDay(event.date).getTime();
    byDay.set(day, [...(byDay.get(day) ?? []), event]);
  }

  const rows: AgendaDay[] = [];
  let empty: AgendaDay | undefined;
  const first = startOfMonth(month);
  const isPresent = first.getTime() === startOfMonth(midnight).getTime();
  // A class on a month's last evening may be attended to in the next one.
  const start = isPresent ? min([first, addDays(midnight, -7)]) : first;
  for (const day of eachDayOfInterval({ start, end: endOfMonth(addMonths(first, 5)) })) {
    const date = day.getTime();
    if (beginsToday && date < today) continue;
    if (loadedUntil !== null && date > loadedUntil) break;
    const row = {
      id: format(day, 'yyyy-MM-dd-HH-mm-ss'),
      date,
      isToday: date === today,
      items: byDay.get(date) ?? [],
    };
    if (row.items.length > 0) {
      empty = undefined;
      rows.push(row);
    } else if (isPresent && loadedUntil !== null && date >= today) {
      if (row.isToday) {
        rows.push(row);
      } else if (empty) {
        empty.emptyUntil = date;
      } else {
        empty = { ...row, emptyUntil: date };
        rows.push(empty);
      }
    }
  }
  return rows;
}

/** "March 5", "March 5 - 9", "March 28 - April 2" */
export function emptyRangeText(start: number, end: number) {
  const first = format(start, 'MMMM d');
  if (start === end) return first;
  const isOneMonth = startOfMonth(start).getTime() === startOfMonth(end).getTime();
  return `${first} - ${format(end, isOneMonth ? 'd' : 'MMMM d')}`;
}
