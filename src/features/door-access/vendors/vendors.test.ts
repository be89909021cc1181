import { waitFor } from '@testing-library/react-native';
import { getBuildingData } from '@/core/building/state';
import { shownMessage } from '@/core/flashMessage';
import { logout } from '@/core/session/actions';
import { DeviceStorageKeys } from '@/core/session/sessionKeys';
import { secrets } from '@/platform/secrets';
import { store } from '@/shell/store';
import { startDoors } from '@/testing/doors';
import { signInAs } from '@/testing/signInAs';
import { getKeylessAuthSessions, saveKeylessRefreshToken, type KeylessProviderKey } from '../api';
import {
  disconnectAkuvox,
  setAkuvoxAccessToken,
  setButterflymxAccessToken,
} from '../state/keylessAccess';
import { newestToken } from './keptLogins';
import { restoreLogins, restoreMissing, signInTo, signOutOf } from './logins';
import { closeLoginWindow } from './loginWindow';
import { openDoor, refreshDoors } from './openings';
import { codeIn } from './signInPage';
import { standingOf } from './standings';

let sandbox: ReturnType<typeof startDoors>;
beforeEach(async () => {
  sandbox = startDoors();
  await signInAs('resident');
  await store.dispatch(getBuildingData());
});
afterEach(() => store.dispatch(logout()));

const keyless = () => store.getState().keylessAccess;
const hasAsked = (address: string) =>
  waitFor(() => expect(sandbox.requests.map(({ url }) => url).join()).toContain(address));
const keptLogins = async () => (await getKeylessAuthSessions()).map(({ provider }) => provider);

const ask = async (address: string, body: object) => {
  const answer = await sandbox.app.request(`http://sandbox.example/sandbox/${address}`, {
    method: 'POST',
    body: JSON.stringify(body),
  });
  return answer.json();
};
const account = { user: 'resident@example.com', email: 'resident@example.com' };

/** As if the resident had signed in some days ago. */
async function keepLogin(provider: KeylessProviderKey) {
  const { refresh_token } =
    provider === 'rently'
      ? await ask('rently/oauth/token', { ...account, password: 'Welcome1' })
      : (await ask('akuvox/oauth/login', { ...account, pwd: 'Welcome1' })).datas;
  await saveKeylessRefreshToken(provider, refresh_token);
}

test.each([
  ['stays when it works', {}, ['akuvox']],
  ['stays when the vendor breaks down', { status: 500 }, ['akuvox']],
  ['stays when the vendor is asked too often', { status: 429 }, ['akuvox']],
  ['stays when no answer comes', { lose: true }, ['akuvox']],
  ['goes when the vendor refuses it', { status: 401 }, []],
])('a kept login %s', async (_, trouble, left) => {
  await keepLogin('akuvox');
  if (Object.keys(trouble).length > 0) sandbox.next({ path: '/sandbox/akuvox/oauth', ...trouble });
  await store.dispatch(restoreLogins(['akuvox']));
  await hasAsked('akuvox/oauth/token');
  await waitFor(async () => expect(await keptLogins()).toEqual(left));
  if ('status' in trouble || 'lose' in trouble) expect(keyless().akuvox.accessToken).toBeNull();
  else await waitFor(() => expect(keyless().akuvoxLocks).toHaveLength(2));
});

test('a login is there when its vendor answers again', async () => {
  await keepLogin('akuvox');
  sandbox.next({ path: '/sandbox/akuvox/oauth', status: 503 });
  await store.dispatch(restoreLogins(['akuvox']));
  await hasAsked('akuvox/oauth/token');
  expect(standingOf('akuvox').trouble).toBe('missed');
  await waitFor(() => expect(keyless().akuvoxLocks).toHaveLength(2));
});

test('whoever waits for a login learns that the vendor has ended it', async () => {
  await keepLogin('akuvox');
  sandbox.next({ path: '/sandbox/akuvox/oauth/token', lose: true });
  await store.dispatch(restoreLogins(['akuvox']));
  const trouble = () => standingOf('akuvox').trouble;
  expect(trouble()).toBe('missed');
  await waitFor(() => expect(trouble()).toBe('ended'));
});

test('a door opens also when its token has expired meanwhile', async () => {
  await keepLogin('akuvox');
  await store.dispatch(restoreLogins(['akuvox']));
  await waitFor(() => expect(keyless().akuvoxLocks).toHaveLength(2));
  sandbox.next({ path: '/sandbox/akuvox/opendoor', status: 401 });
  await store.dispatch(openDoor('akuvox', keyless().akuvoxLocks[0].uuid));
  expect(sandbox.world.doors.openings).toHaveLength(1);
});

test('a press and a restore that need the same token at the same moment share a new one', async () => {
  await keepLogin('akuvox');
  await store.dispatch(restoreLogins(['akuvox']));
  await waitFor(() => expect(keyless().akuvoxLocks).toHaveLength(2));
  store.dispatch(setAkuvoxAccessToken('expired'));
  sandbox.next({ path: '/sandbox/akuvox/oauth/token', delay: 50 });
  await store.dispatch(restoreLogins(['akuvox']));
  await store.dispatch(openDoor('akuvox', keyless().akuvoxLocks[0].uuid));
  expect(sandbox.world.doors.openings).toHaveLength(1);
  await waitFor(async () =>
    expect(await getKeylessAuthSessions()).toMatchObject([{ refreshToken: newestToken('akuvox') }]),
  );
});

test('a login whose renewal could not be kept is there at the next start all the same', async () => {
  await keepLogin('akuvox');
  sandbox.next({ path: '/api/keyless/akuvox/auth', method: 'POST', status: 503 });
  await store.dispatch(restoreLogins(['akuvox']));
  await waitFor(() => expect(keyless().akuvoxLocks).toHaveLength(2));
  const refreshToken = newestToken('akuvox');
  await waitFor(async () =>
    expect(await getKeylessAuthSessions()).toMatchObject([{ refreshToken }]),
  );
});

test('a start of the app spends a login only when the last access token is refused', async () => {
  const renewals = () =>
    sandbox.requests.filter(({ url }) => url.includes('akuvox/oauth/token')).length;
  const start = async () => {
    store.dispatch(disconnectAkuvox());
    await store.dispatch(restoreLogins(['akuvox']));
    await waitFor(() => expect(keyless().akuvoxLocks).toHaveLength(2));
  };
  await keepLogin('akuvox');
  await start();
  // A lost answer would end the login.
  sandbox.next({ path: '/sandbox/akuvox/oauth/token', lose: true });
  await start();
  await start();
  expect(renewals()).toBe(1);
  sandbox.clearTroubles();
  sandbox.next({ path: '/sandbox/akuvox/userinfo', status: 401 });
  await start();
  expect(renewals()).toBe(2);

  // A sign-out takes it along.
  await store.dispatch(signOutOf('akuvox'));
  expect(await secrets.getItem(DeviceStorageKeys.DOOR_LOGINS)).not.toContain('access');
});

test('a press that got lost can be repeated when its person reads that the door is slow', async () => {
  await keepLogin('akuvox');
  await store.dispatch(restoreLogins(['akuvox']));
  await waitFor(() => expect(keyless().akuvoxLocks).toHaveLength(2));
  const [{ uuid }] = keyless().akuvoxLocks;
  sandbox.next({ path: '/sandbox/akuvox/opendoor', hang: true });
  jest.useFakeTimers();
  const first = store.dispatch(openDoor('akuvox', uuid));
  await jest.advanceTimersByTimeAsync(8000);
  await first;
  expect(shownMessage()?.message).toBe('There is no answer yet. The door may still open.');
  await store.dispatch(openDoor('akuvox', uuid));
  // What becomes of the first one is no news any more.
  await jest.advanceTimersByTimeAsync(15_000);
  jest.useRealTimers();
  expect(shownMessage()?.message ?? '').not.toMatch('no answer');
  expect(sandbox.world.doors.openings).toHaveLength(1);
});

test('whoever leaves a login that has pushed a restore aside still gets their doors', async () => {
  await keepLogin('akuvox');
  sandbox.next({ path: '/sandbox/akuvox/oauth/token', delay: 100 });
  await store.dispatch(restoreLogins(['akuvox']));
  const login = store.dispatch(signInTo('akuvox'));
  store.dispatch(closeLoginWindow());
  await login;
  await waitFor(() => expect(keyless().akuvoxLocks).toHaveLength(2));
  expect(keyless().akuvox.accessToken).toBeTruthy();
  expect(await keptLogins()).toEqual(['akuvox']);
});

test('a login that the vendor has ended makes place for a new one', async () => {
  await keepLogin('akuvox');
  await store.dispatch(restoreLogins(['akuvox']));
  await waitFor(() => expect(keyless().akuvoxLocks).toHaveLength(2));
  store.dispatch(setAkuvoxAccessToken('expired'));
  sandbox.next({ path: '/sandbox/akuvox/oauth/token', status: 401 });
  await store.dispatch(openDoor('akuvox', keyless().akuvoxLocks[0].uuid));
  expect(shownMessage()?.message).toBe('Your Akuvox login has expired. Please log in again.');
  expect(keyless().akuvoxLocks).toEqual([]);
  expect(await keptLogins()).toEqual([]);

  // It is told until somebody logs in there or out.
  await store.dispatch(restoreLogins(['akuvox']));
  sandbox.next({ path: '/api/keyless', status: 503, times: 2 });
  await store.dispatch(signOutOf('akuvox'));
  expect(standingOf('akuvox').trouble).toBe('ended');

  // Another of the person's phones has kept a newer one.
  await keepLogin('akuvox');
  await store.dispatch(restoreMissing());
  expect(keyless().akuvoxLocks).toHaveLength(2);
  await store.dispatch(signOutOf('akuvox'));
  await store.dispatch(restoreLogins(['akuvox']));
  expect(standingOf('akuvox').trouble).toBeUndefined();
});

test('a login that is still being kept does not come back after a sign-out', async () => {
  await keepLogin('akuvox');
  sandbox.next({ path: '/api/keyless/akuvox/auth', method: 'POST', delay: 200 });
  await store.dispatch(restoreLogins(['akuvox']));
  await store.dispatch(signOutOf('akuvox'));
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect(await keptLogins()).toEqual([]);
});

test('a vendor that takes its time keeps no other door closed', async () => {
  await keepLogin('akuvox');
  await keepLogin('rently');
  sandbox.next({ path: '/sandbox/akuvox', delay: 500 });
  void store.dispatch(restoreLogins(['akuvox', 'rently']));
  await waitFor(() => expect(keyless().rentlyLocks).toHaveLength(2));
  expect(keyless().akuvoxLocks).toEqual([]);
});

test('doors stay listed when nobody answers whether they are still there', async () => {
  await store.dispatch(signInTo('twon'));
  const { twoNLocks } = keyless();
  expect(twoNLocks).toHaveLength(1);
  sandbox.next({ path: '/api/building', status: 503 });
  await store.dispatch(refreshDoors());
  expect(keyless().twoNLocks).toBe(twoNLocks);
});

test('a login that ends after its person has left reaches nobody', async () => {
  await keepLogin('akuvox');
  sandbox.next({ path: '/sandbox/akuvox/oauth', delay: 100 });
  await store.dispatch(restoreLogins(['akuvox']));
  await hasAsked('akuvox/oauth/token');
  await store.dispatch(logout());
  await signInAs('neighbour');
  await new Promise((resolve) => setTimeout(resolve, 200));
  expect(keyless().akuvox.accessToken).toBeNull();
  expect(await keptLogins()).toEqual([]);
});

test('a sign-out from a vendor that fails late gives the login to nobody else', async () => {
  await keepLogin('akuvox');
  await store.dispatch(restoreLogins(['akuvox']));
  sandbox.next({ path: '/api/keyless/akuvox/logout', delay: 300, status: 400 });
  void store.dispatch(signOutOf('akuvox'));
  await hasAsked('keyless/akuvox/logout');
  await store.dispatch(logout());
  await signInAs('neighbour');
  await new Promise((resolve) => setTimeout(resolve, 400));
  expect(newestToken('akuvox')).toBeUndefined();
});

/** Signs in on the vendor's own page, whose code a browser brings back. */
async function signInToIntercom() {
  const page = await sandbox.app.request(
    'http://sandbox.example/sandbox/butterflymx/oauth/authorize?redirect_uri=http://app.example/back',
    {
      method: 'POST',
      headers: { 'content-type': 'application/x-www-form-urlencoded' },
      body: 'email=resident%40example.com&password=Welcome1',
    },
  );
  const code = codeIn(page.headers.get('location') ?? '', 'http://app.example/back');
  return ask('butterflymx/oauth/token', {
    grant_type: 'authorization_code',
    client_secret: 'demo',
    code,
  });
}

test('an intercom opens with an expired token, and once when its answer is lost', async () => {
  const { refresh_token } = await signInToIntercom();
  await saveKeylessRefreshToken('bmx', refresh_token);
  await store.dispatch(restoreLogins(['butterflymx']));
  await waitFor(() => expect(keyless().butterflymxDoors).toHaveLength(3));
  await waitFor(() => expect(keyless().butterflymxUser).toBeTruthy());

  const refreshToken = newestToken('bmx');
  store.dispatch(setButterflymxAccessToken('expired'));
  await store.dispatch(openDoor('butterflymx', 'bmx-1'));
  expect(sandbox.world.doors.openings).toMatchObject([{ door: 'Main Entrance' }]);
  const [kept] = await getKeylessAuthSessions();
  expect(kept.refreshToken).toBe(newestToken('bmx'));
  expect(kept.refreshToken).not.toBe(refreshToken);

  sandbox.next({ path: '/sandbox/butterflymx/v3/me/open_door', lose: true });
  await store.dispatch(openDoor('butterflymx', 'bmx-2'));
  expect(sandbox.world.doors.openings).toHaveLength(2);
});

test.each([
  ['https://app.example/back?state=1&code=a%2Fb%3D#end', 'a/b='],
  ['https://app.example/back/?code=abc', 'abc'],
  ['https://app.example/back?barcode=abc', null],
  ['https://app.example/back.evil?code=abc', null],
  ['https://vendor.example/login?next=https://app.example/back?code=abc', null],
])('the code in %s is %s', (address, code) => {
  expect(codeIn(address, 'https://app.example/back')).toBe(code);
});
