import type { EventRecord } from '../records';
import { agendaOf, emptyRangeText } from './agenda';

const today = new Date(2030, 2, 10);
const at = (month: number, day: number, hour = 18, duration = 60) =>
  ({ date: new Date(2030, month, day, hour).getTime(), duration }) as EventRecord;

/** "5", "10 today", "March 11 - 19": each row as a person reads it. */
const rowsOf = (events: EventRecord[], options: Partial<Parameters<typeof agendaOf>[1]> = {}) =>
  agendaOf(events, {
    month: today,
    today,
    now: today.getTime(),
    loadedUntil: Infinity,
    beginsToday: false,
    ...options,
  }).map(({ date, items, isToday, emptyUntil }) => {
    if (emptyUntil !== undefined) return emptyRangeText(date, emptyUntil);
    const hours = items.map((event) => new Date(event.date).getHours());
    return `${new Date(date).getDate()}${isToday ? ' today' : ''}: ${hours.join(' ')}`;
  });

test('what is still on is today’s, and what has ended since midnight is not', () => {
  const events = [at(2, 9, 20, 5 * 60), at(2, 9, 21, 5 * 60)];
  const now = new Date(2030, 2, 10, 1, 30).getTime();
  expect(rowsOf(events, { beginsToday: true, now })[0]).toBe('10 today: 21');
  expect(rowsOf(events, { now }).slice(0, 2)).toEqual(['9: 20', '10 today: 21']);
});

test('days with events, today, and the stretches between; of days gone by only those with events', () => {
  const events = [at(2, 20), at(2, 20, 9), at(2, 22), at(2, 5)];
  expect(rowsOf(events)).toEqual([
    '5: 18',
    '10 today: ',
    'March 11 - 19',
    '20: 9 18',
    'March 21',
    '22: 18',
    'March 23 - August 31',
  ]);
});

test('at the beginning of a month, the classes of the last one are still there', () => {
  const day = new Date(2030, 2, 2);
  const events = [at(1, 22), at(1, 28), at(2, 2)];
  expect(rowsOf(events, { today: day }).slice(0, 2)).toEqual(['28: 18', '2 today: 18']);
  expect(rowsOf(events, { today: day, beginsToday: true })[0]).toBe('2 today: 18');
});

test('what has not been loaded yet is never called empty', () => {
  const events = [at(2, 20), at(3, 20)];
  expect(rowsOf(events, { loadedUntil: null })).toEqual(['20: 18', '20: 18']);
  const loadedUntil = events[0].date;
  expect(rowsOf(events, { loadedUntil })).toEqual(['10 today: ', 'March 11 - 19', '20: 18']);
});
