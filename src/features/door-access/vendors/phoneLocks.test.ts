import { createHash } from 'node:crypto';
import { act, renderHook } from '@testing-library/react-native';
import { getBuildingData } from '@/core/building/state';
import { useFlashMessage } from '@/core/flashMessage';
import { logout } from '@/core/session/actions';
import { settings } from '@/platform/settings';
import { store } from '@/shell/store';
import { codeFrom, startDoors } from '@/testing/doors';
import { setDate } from '@/testing/setDate';
import { signInAs } from '@/testing/signInAs';
import { getKeylessAuthSessions, saveKeylessRefreshToken } from '../api';
import { setLatchAccessTokens, setSaltoAccessToken } from '../state/keylessAccess';
import { holdToken } from './keptLogins';
import { restoreLogins, restoreMissing, signInTo } from './logins';
import { VENDORS, type VendorKey } from './registry';
import { situationOf } from './runs';
import { getSaltoKSToken } from './salto-ks/api';
import type { Question, Run } from './vendor';

/* The locks that a phone opens by itself. The waits between the modules' steps are skipped. */

let sandbox: ReturnType<typeof startDoors>;
beforeEach(() => {
  sandbox = startDoors();
});
afterEach(async () => {
  jest.useRealTimers();
  await store.dispatch(logout());
});

async function enter(person: string) {
  await store.dispatch(logout());
  await signInAs(person);
  await store.dispatch(getBuildingData());
}

const asked: Question[] = [];
const mailedCode = () => sandbox.world.sent.at(-1)?.code ?? '';
const answerTo = ({ fields = [] }: Question) =>
  fields.map(({ placeholder }) => {
    if (placeholder === 'Authorization Code') return mailedCode();
    return placeholder === 'Pass Code' ? 'Welcome1' : 'resident@example.com';
  });

const told: string[] = [];
const later: Promise<unknown>[] = [];
const run: Run = {
  isRestore: false,
  situation: () => situationOf(store.getState()),
  dispatch: store.dispatch,
  wait: (answer) => answer,
  pause: async () => {},
  tell: (_, message) => void told.push(message),
  keep: async (token) => holdToken('latch', token),
  goOn: (work) => void later.push(work),
  ask: async (question) => {
    asked.push(question);
    return answerTo(question);
  },
  show: () => {},
};
beforeEach(() => {
  asked.length = 0;
  told.length = 0;
});

async function signIn(key: VendorKey) {
  await VENDORS[key].login(run);
  await Promise.all(later.splice(0));
}
const doorsAt = (key: VendorKey) => VENDORS[key]!.doors(run.situation());

/** The part of a browser: the vendor's own page gives a code for the app's challenge. */
async function signInToSaltoKs() {
  const challenge = createHash('sha256').update('verifier').digest('base64url');
  const address = `locks/salto-ks/connect/authorize?code_challenge=${challenge}&`;
  const code = await codeFrom(sandbox, address);
  store.dispatch(setSaltoAccessToken(await getSaltoKSToken(code, 'verifier')));
  await VENDORS.salto!.resume!(run);
}

test.each<[VendorKey, string[], string]>([
  ['latch', ['Package room'], 'Package room'],
  ['brivo', ['Main entrance', 'Parking garage, level 2'], 'Main entrance'],
  ['remotelock', ['Gym', 'Sauna'], 'Gym'],
  ['dormakaba', ['My Apartment Key'], 'Apartment 1204'],
  ['saltoSpace', ['Salto Space Key'], 'Front door'],
  ['salto', ['Bike room', 'Roof terrace'], 'Bike room'],
])('a resident signs in to %s and opens a door', async (key, names, opened) => {
  await enter('resident');
  await (key === 'salto' ? signInToSaltoKs() : signIn(key));
  expect(doorsAt(key).map(({ name }) => name)).toEqual(names);
  const { open, phoneKey } = VENDORS[key]!;
  await (open ?? phoneKey!.unlock)(run, doorsAt(key)[0].id);
  expect(sandbox.world.doors.openings.map(({ door }) => door)).toEqual([opened]);
});

test('a phone that changes hands opens nothing of the person before', async () => {
  await enter('resident');
  await signIn('remotelock');
  await signIn('dormakaba');

  await enter('neighbour');
  await signIn('remotelock');
  expect(doorsAt('remotelock').map(({ name }) => name)).toEqual(['Gym']);
  await signIn('dormakaba');
  expect(doorsAt('dormakaba')).toEqual([{ id: '502', name: 'My Apartment Key' }]);

  // The server still takes it for the resident's phone, but the neighbour's keys are on it.
  await enter('resident');
  expect(asked.filter(({ approval }) => approval)).toEqual([]);
  await signIn('dormakaba');
  expect(asked.at(-1)?.approval).toBe('Confirm');
  expect(doorsAt('dormakaba')).toEqual([{ id: '501', name: 'My Apartment Key' }]);
});

test('a pass that is active elsewhere moves here with consent, and only with a code for it', async () => {
  await enter('yardi');
  sandbox.next({
    path: '/api/brivo/code',
    status: 409,
    message: 'Mobile credential already exists!',
    times: 2,
  });
  await expect(signIn('brivo')).rejects.toThrow('gives no code');
  expect(doorsAt('brivo')).toEqual([]);
  await signIn('brivo');
  expect(asked.map(({ approval }) => approval)).toEqual(['Approve', 'Approve']);
  expect(doorsAt('brivo').map(({ name }) => name)).toEqual(['Courtyard gate']);
});

test.each([
  ['UNAUTHORIZED', 'Latch is unauthorized'],
  ['Maintenance', 'Something went wrong.'],
])('no code for Latch is asked for when none was sent: %s', async (message, text) => {
  await enter('resident');
  sandbox.next({ path: '/api/latch/user-auth', status: 400, message });
  await expect(signIn('latch')).rejects.toThrow(text);
  expect(asked).toEqual([]);
});

test('Latch opens also when its token has expired meanwhile', async () => {
  await enter('resident');
  await signIn('latch');
  store.dispatch(setLatchAccessTokens('expired'));
  await VENDORS.latch.open!(run, doorsAt('latch')[0].id);
  expect(sandbox.world.doors.openings).toHaveLength(1);
});

test('Salto KS knows a phone again, and renews a key that ends soon', async () => {
  const registrations = () =>
    sandbox.requests
      .filter(({ method, url }) => method !== 'GET' && url.includes('/me/devices'))
      .map(({ method }) => method);
  await enter('resident');
  await signInToSaltoKs();
  await enter('resident');
  await signInToSaltoKs();
  expect(registrations()).toEqual(['POST']);
  setDate(new Date(Date.now() + 20 * 24 * 60 * 60_000).toISOString());
  await enter('resident');
  await signInToSaltoKs();
  expect(registrations()).toEqual(['POST', 'PUT']);
});

test('a key for Salto KS that got lost on its way is fetched at the door', async () => {
  await enter('resident');
  sandbox.next({ path: '/sandbox/locks/salto-ks/v1.1/me/devices', status: 503 });
  await expect(signInToSaltoKs()).rejects.toThrow('There was no answer.');
  await VENDORS.salto.open!(run, 'any');
  expect(sandbox.world.doors.openings).toHaveLength(1);
});

test('locks of Salto KS that got lost on their way come when they are asked for again', async () => {
  await enter('resident');
  sandbox.next({ path: '/sandbox/locks/salto-ks/v1.1/sites', status: 503 });
  await expect(signInToSaltoKs()).rejects.toThrow('Failed to get Salto locks.');
  expect(run.situation().keyless.salto.digitalKey).toBeTruthy();
  await VENDORS.salto.resume!(run);
  expect(doorsAt('salto')).toHaveLength(2);
});

test('without its module a vendor says so when chosen, and is otherwise left alone', async () => {
  await enter('resident');
  delete settings.DOOR_MODULES_URL;
  await saveKeylessRefreshToken('brivo', '{}');
  const { result } = await renderHook(useFlashMessage);
  await act(() => store.dispatch(restoreLogins(['brivo'])));
  expect(result.current).toBeNull();
  expect(await getKeylessAuthSessions()).toHaveLength(1);
  await act(() => store.dispatch(signInTo('brivo')));
  expect(result.current?.message).toBe('Brivo is not available in this version of the app.');
});

test('a key for Salto Space that was taken back opens nothing any more', async () => {
  await enter('resident');
  const key = () => store.getState().keylessAccess.saltoSpace.accessToken;
  await store.dispatch(signInTo('saltoSpace'));
  sandbox.next({ path: '/api/salto-space', status: 503 });
  await store.dispatch(restoreMissing());
  expect(key()).toBeTruthy();
  sandbox.next({ path: '/api/salto-space', status: 403 });
  await store.dispatch(restoreMissing());
  expect(key()).toBeNull();
});
