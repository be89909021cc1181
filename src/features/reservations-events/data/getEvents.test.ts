import { signIn } from '@/core/session/actions';
import { configureStore } from '@/core/store/configureStore';
import { startSandbox } from '@/testing/sandbox';
import { getEvents } from './getEvents';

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
