import { signIn } from '@/core/session/actions';
import type { UserRecord } from '@/core/session/records';
import { setUser } from '@/core/session/state';
import { configureStore } from '@/core/store/configureStore';
import { startSandbox } from '@/testing/sandbox';
import type { EventRecord } from '../records';
import { setItems } from '../state/events';
import { getEvents } from './getEvents';
import { askForEvent } from './loadEvent';

const DAY = 24 * 60 * 60_000;
const now = Date.now();
const week = { start: now - DAY, end: now + 7 * DAY };
const months = { start: now - DAY, end: now + 150 * DAY };

async function signedIn(person: string) {
  const sandbox = startSandbox();
  const { store } = configureStore();
  await store.dispatch(signIn(`email=${person}%40example.com&password=Welcome1`));
  return { ...sandbox, store };
}

test('a slow earlier load of other days neither replaces the newer one nor ends its spinner', async () => {
  const { store, next } = await signedIn('resident');
  next({ path: '/api/training', delay: 40 });
  const earlier = store.dispatch(getEvents({ ...week, limit: 1 }));
  next({ path: '/api/training', delay: 80 });
  const newer = store.dispatch(getEvents(months));

  expect(await earlier).toHaveLength(1);
  expect(store.getState().events).toMatchObject({ items: null, loading: true });
  const { length } = await newer;
  expect(store.getState().events).toMatchObject({ loading: false, items: { length } });
});

test('a failure keeps what is there and ends the spinner; a trainer also gets the last week', async () => {
  const { store, next, requests } = await signedIn('trainer');
  next({ path: '/api/training', status: 500, message: 'The server rests.' });
  await expect(store.dispatch(getEvents(week))).rejects.toThrow('The server rests.');
  expect(store.getState().events).toMatchObject({ items: null, loading: false });

  const start = Number(/training\/(\d+)/.exec(requests.at(-1)?.url ?? '')?.[1]);
  expect(Math.round((week.start - start) / DAY)).toBe(7);
});

test('all coming events replace those of these months, and no others', async () => {
  const { store } = await signedIn('resident');
  const event = (id: number, days: number) => ({ id, date: now + days * DAY }) as EventRecord;
  store.dispatch(setItems([event(901, -3), event(902, 10), event(903, 230)]));
  await store.dispatch(getEvents());
  const ids = store.getState().events.items?.map(({ id }) => id);
  expect(ids).toEqual(expect.arrayContaining([901, 903, 4]));
  expect(ids).not.toContain(902);
});

test('a deleted event is gone, also from months that no other load asks for', async () => {
  const { store } = await signedIn('resident');
  store.dispatch(setItems([{ id: 903, date: now + 230 * DAY } as EventRecord]));
  expect(await store.dispatch(askForEvent(903))).toBeUndefined();
});

test('what has been on for weeks is found, also by whoever opens the app anew', async () => {
  const { store } = await signedIn('resident');
  expect(await store.dispatch(askForEvent(15))).toMatchObject({ place: 'Lobby' });
  // The class of the day before yesterday is over.
  expect(store.getState().events.items?.map(({ id }) => id)).not.toContain(14);
});

test('a full page leaves alone what comes after it', async () => {
  const { store } = await signedIn('resident');
  await store.dispatch(getEvents(months));
  const { items } = store.getState().events;
  await store.dispatch(getEvents({ ...months, limit: 5 }));
  expect(store.getState().events.items).toHaveLength(items?.length ?? 0);
});

test('a leisure building shows its events to somebody without an account', async () => {
  const { world, requests } = startSandbox();
  const { store } = configureStore();
  const buildingId = world.buildings.find(({ id }) => id === 3);
  store.dispatch(setUser({ buildingId } as UserRecord));
  expect(await store.dispatch(getEvents(week))).toMatchObject([
    { name: 'Street food in the yard' },
  ]);
  expect(requests.at(-1)?.url).toMatch(/training-for-building\/\d+\/\d+\/7529$/);
});
