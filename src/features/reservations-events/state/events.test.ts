import '@/features/guest-access/state/guestPasses';
import { rootReducer, type RootState } from '@/core/store';
import type { EventRecord } from '../records';
import { selectEventById } from './eventLists';
import { selectDisplayedMonthName, setDisplayedMonth, setItems, setLoading } from './events';
import './reservations';

const event = (id: number, date: Date, fields: Partial<EventRecord> = {}) =>
  ({ id, date: date.getTime(), ...fields }) as EventRecord;

const march = event(1, new Date(2030, 2, 31, 23));
const april = event(2, new Date(2030, 3, 1));
const may = event(3, new Date(2030, 4, 20));
const inApril = { start: new Date(2030, 3, 10).getTime(), end: new Date(2030, 3, 17).getTime() };

const idsAfter = (...loads: ReturnType<typeof setItems>[]) => {
  const { events } = loads.reduce<RootState | undefined>(rootReducer, undefined) as RootState;
  return events.items?.map(({ id }) => id);
};

describe('the list of events', () => {
  const all = setItems([march, april, may]);

  test('the first page of a range replaces its whole months and nothing else', () => {
    expect(idsAfter(all, setItems([], inApril, true))).toEqual([1, 3]);
  });

  test('a further page updates and adds', () => {
    const page = [event(4, new Date(2030, 3, 12)), april];
    expect(idsAfter(all, setItems(page, inApril))).toEqual([2, 4, 1, 3]);
  });

  test('an event that was moved is not listed in its former month as well', () => {
    const moved = event(may.id, new Date(2030, 3, 14));
    expect(idsAfter(all, setItems([moved], inApril))).toEqual([2, 3, 1]);
  });
});

test.each([
  ['America/Chicago', '2030-07-10T18:00Z', 13],
  ['America/Chicago', '2030-01-10T18:00Z', 12],
  ['Europe/London', '2030-07-10T18:00Z', 19],
  ['', '2030-07-10T18:00Z', new Date('2030-07-10T18:00Z').getHours()],
])('an event in "%s" at %s starts at %i by the clock of its building', (timezone, date, hour) => {
  const shown = event(1, new Date(date), { buildingInfo: { timezone } });
  const found = selectEventById(rootReducer(undefined, setItems([shown])))(1);
  expect(new Date(found?.date ?? 0).getHours()).toBe(hour);
});

test('the title names the month in view', () => {
  const state = rootReducer(undefined, setDisplayedMonth(new Date(2030, 11, 31, 23).getTime()));
  expect(selectDisplayedMonthName(state)).toBe('December');
});

test('a load of events shows in the reservations and clears the mark of the guest passes', () => {
  const state = rootReducer(undefined, setLoading(true));
  expect([state.events.loading, state.reservations.loading]).toEqual([true, true]);
  expect(state.guestPasses.isLoading).toBeFalsy();
});
