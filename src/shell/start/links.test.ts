import { waitFor } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { hideMessage, shownMessage } from '@/core/flashMessage';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { logout } from '@/core/session/actions';
import { removeBuildingTypeData } from '@/core/session/sessionKeys';
import { watchSession } from '@/core/store';
import { links } from '@/platform/links';
import { storage } from '@/platform/storage';
import { startSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { store } from '../store';
import { handleLink, handleStartLink } from './links';
import { logoutOnUpdate, logoutWithoutToken } from './storedSession';

let sandbox: ReturnType<typeof startSandbox>;
const opened = jest.fn();
const mayLeave = jest.fn(async () => true);

beforeEach(async () => {
  sandbox = startSandbox();
  opened.mockClear();
  jest.spyOn(NavigationService, 'returnTo').mockImplementation(opened);
  jest.spyOn(NavigationService, 'returnWhenThere').mockImplementation(opened);
  jest.spyOn(NavigationService, 'knows').mockReturnValue(true);
  await signInAs('resident');
});
afterEach(async () => {
  hideMessage();
  await store.dispatch(logout());
});

const isSignedIn = () => store.getState().session.isLoggedIn;
const activations = () => sandbox.requests.filter(({ url }) => url.includes('activation'));

test('only the two account links sign somebody out', async () => {
  await handleLink('https://app.example/news/today/at/home', mayLeave);
  await handleLink('https://app.example/amenities', mayLeave);
  expect(isSignedIn()).toBe(true);
  expect(opened).toHaveBeenCalledWith(SCREEN_NAMES.APP_RESERVATIONS, { screen: 'Amenities' });

  await handleLink('https://app.example/change-password/a%40b.com/k3y', mayLeave);
  expect(isSignedIn()).toBe(false);
  expect(opened).toHaveBeenLastCalledWith(SCREEN_NAMES.AUTH_CHANGE_PASSWORD, {
    data: { email: 'a%40b.com', hash: 'k3y' },
  });
});

test('somebody else’s new account signs out only who agrees; then comes the login', async () => {
  sandbox.next({ path: '/api//activation', status: 200, times: 3 });
  mayLeave.mockResolvedValueOnce(false);
  await handleLink('https://app.example/activate/a@b.co/k1', mayLeave);
  expect(isSignedIn()).toBe(true);
  await handleLink('https://app.example/activate/a@b.co/k2', mayLeave);
  expect(isSignedIn()).toBe(false);
  await handleLink('https://app.example/activate/a@b.co/k3', mayLeave);
  expect(opened).toHaveBeenCalledWith(SCREEN_NAMES.AUTH_SIGN_IN);
});

test('a link with an invented key signs nobody out', async () => {
  sandbox.next({ path: '/api//activation', status: 400 });
  await handleLink('https://app.example/activate/a@b.co/x1', mayLeave);
  mayLeave.mockResolvedValueOnce(false);
  await handleLink('https://app.example/change-password/a@b.co/x1', mayLeave);
  expect(isSignedIn()).toBe(true);
  expect(opened).not.toHaveBeenCalled();
});

test.each([
  [{ status: 410, message: 'Gone' }, 'Activation link mismatch.'],
  [{ lose: true }, /We don't know whether your account is active/],
])('after %j an activation link says: %s', async (trouble, text) => {
  sandbox.next({ path: '/api//activation', ...trouble });
  await handleLink('https://app.example/activate/a@b.co/k9', mayLeave);
  expect(shownMessage()?.message).toMatch(text);
  expect(isSignedIn()).toBe(true);
});

test('an activation runs once, with the link’s parts as they stand', async () => {
  sandbox.next({ path: '/api//activation', status: 200, times: 9 });
  const link = 'https://app.example/activate/new+one@example.com/a%2Bb';
  await Promise.all([handleLink(link, mayLeave), handleLink(link, mayLeave)]);
  await handleLink(link, mayLeave);
  expect(activations().map(({ url }) => new URL(url).pathname)).toEqual([
    '/api//activation/new+one@example.com/a%2Bb',
  ]);
  expect(activations()[0].headers.get('token')).toBeNull();
});

test.each(['..%2Fsession/k', 'a@b.com/..', 'a@b.com/%2e%2e', 'no-address/k', 'a@b.com/x%5Cy'])(
  'a link with %s goes nowhere',
  async (parts) => {
    await handleLink(`https://app.example/activate/${parts}`, mayLeave);
    expect(activations()).toEqual([]);
    expect(isSignedIn()).toBe(true);
  },
);

test('what Android hands over again later signs nobody out', async () => {
  const platform = jest.replaceProperty(Platform, 'OS', 'android');
  const link = 'https://app.example/change-password/a@b.com/k4y';
  jest.spyOn(links, 'getInitialLink').mockResolvedValue(link);
  await handleStartLink(mayLeave);
  expect(isSignedIn()).toBe(false);

  await signInAs('resident');
  await handleStartLink(mayLeave);
  expect(isSignedIn()).toBe(true);
  platform.restore();
});

test('with nobody signed in, a link to the amenities waits for the next sign-in', async () => {
  await store.dispatch(logout());
  await handleLink('https://app.example/amenities', mayLeave);
  expect(await storage.getItem('deeplink')).toBe('https://app.example/amenities');
  expect(opened).toHaveBeenCalledWith(SCREEN_NAMES.AUTH_SIGN_IN);
});

test('the first start leaves alone what the welcome screen has asked for', async () => {
  await store.dispatch(logout());
  await storage.removeItem('storeVersion');
  const isCurrent = watchSession();
  await logoutOnUpdate();
  expect(isCurrent()).toBe(true);
});

test('another version signs out before it counts as taken over, and finds no unsent work', async () => {
  await storage.setItem('storeVersion', '4.0.0');
  await storage.setItem('draft order 1: note', '{"value":"In another form"}');
  await logoutOnUpdate();
  expect(isSignedIn()).toBe(false);
  expect(await storage.getItem('storeVersion')).toBe('4.1.2');
  await waitFor(async () => expect(await storage.getItem('draft order 1: note')).toBeNull());
});

test('a session without its token ends; unreadable storage proves nothing', async () => {
  const reading = jest.spyOn(storage, 'getItem').mockRejectedValue(new Error('locked'));
  const warning = jest.spyOn(console, 'warn').mockImplementation(() => {});
  await logoutWithoutToken();
  reading.mockRestore();
  warning.mockRestore();
  expect(isSignedIn()).toBe(true);

  await removeBuildingTypeData();
  await logoutWithoutToken();
  expect(isSignedIn()).toBe(false);
});
