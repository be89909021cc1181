import { config } from '@/core/config';
import { draftsAreThere, getDraft, keepDraft } from '@/core/forms/drafts';
import { getMaintenanceToken } from '@/features/messaging-calls/api';
import { http } from '@/platform/http';
import { storage } from '@/platform/storage';
import { store } from '@/shell/store';
import { startSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { deleteAccount, logout, saveEditedProfile } from './actions';
import { loadUser } from './loadUser';
import { readRole, readToken } from './sessionKeys';
import { onSignOut } from './signOut';
import { sessionInitialState } from './state';

let sandbox: ReturnType<typeof startSandbox>;
beforeEach(() => {
  sandbox = startSandbox();
});
afterEach(() => store.dispatch(logout()));

test('a sign-in stores the session and loads the record of its role', async () => {
  await signInAs('manager');
  expect(store.getState().session).toMatchObject({
    isLoggedIn: true,
    user: { user: { role: 'PropertyManager', firstName: 'Grace' } },
  });
  expect(await readRole()).toBe('PropertyManager');
  expect(sandbox.requests.at(-1)?.headers.get('token')).toBe(await readToken());
});

test('a refused sign-in says why and leaves nothing behind', async () => {
  await expect(signInAs('resident', 'wrong')).rejects.toThrow(
    'The email or password is incorrect.',
  );
  sandbox.next({ path: '/api/client', status: 500 });
  await expect(signInAs('resident')).rejects.toThrow(/^$/);
  sandbox.next({ path: '/api/session', status: 200 });
  await expect(signInAs('resident')).rejects.toThrow('Something went wrong.');
  expect(store.getState().session).toEqual(sessionInitialState);
  expect(await readToken()).toBeFalsy();
});

test('in production an edition takes only the staff roles that it is for', async () => {
  const { APP_NAME } = config;
  Object.assign(config, { ENVIRONMENT: 'production', APP_NAME: 'CorvanValet' });
  await expect(signInAs('staff')).rejects.toThrow(
    'Access denied. Your role does not have permission to access this application.',
  );
  expect(await readToken()).toBeFalsy();
  await signInAs('valet');
  await store.dispatch(logout());
  await signInAs('resident');
  config.APP_NAME = APP_NAME;
});

test('a sign-out clears everything, whatever one of its steps does', async () => {
  jest.spyOn(console, 'warn').mockImplementationOnce(() => {});
  const forgetFailing = onSignOut('failing', {
    clear: () => {
      throw new Error('refused');
    },
  });
  const forgetCalls = onSignOut('calls', {
    withLastToken: (token) => getMaintenanceToken('iOS', token),
  });
  await signInAs('staff');
  const token = await readToken();
  await storage.setItem('CompletedActivities', '{"1":true}');

  await store.dispatch(logout());

  const lastRequest = sandbox.requests.find(({ url }) => url.includes('maintenance-token'));
  expect(lastRequest?.headers.get('token')).toBe(token);
  expect(store.getState().session).toEqual(sessionInitialState);
  expect([await readToken(), await readRole()]).toEqual([null, null]);
  expect(await storage.getItem('CompletedActivities')).toBeNull();
  forgetFailing();
  forgetCalls();
});

test.each([
  ['resident', 'Wet floor'],
  ['manager', undefined],
] as const)('after an ended session the %s finds of the resident: %s', async (next, found) => {
  await signInAs('resident');
  keepDraft('order 1: note', 'Wet floor');
  sandbox.next({ path: '/api/client', status: 401 });
  await expect(store.dispatch(loadUser('Client'))).rejects.toThrow();
  expect(getDraft('order 1: note')).toBeUndefined();
  await signInAs(next);
  await draftsAreThere;
  expect(getDraft('order 1: note')).toBe(found);
});

test('what a sign-out has left when the app ended goes before the next person comes', async () => {
  await storage.setItem('draft order 1: note', '{}');
  await signInAs('manager');
  expect(await storage.getItem('draft order 1: note')).toBeNull();
});

test('an answer that comes after the sign-out changes nothing', async () => {
  await signInAs('resident');
  sandbox.next({ path: '/api/client', method: 'PUT', delay: 50 });
  const saving = store.dispatch(saveEditedProfile({ firstName: 'Late' })).catch(() => {});
  await store.dispatch(logout());
  await saving;
  expect(store.getState().session).toEqual(sessionInitialState);
});

test('what was saved while the record was on its way stays', async () => {
  await signInAs('resident');
  const { send } = http;
  let answerLate = () => {};
  http.send = async (request) => {
    const answer = await send(request);
    await new Promise<void>((resolve) => (answerLate = resolve));
    return answer;
  };
  const loading = store.dispatch(loadUser('Client'));
  await new Promise((resolve) => setTimeout(resolve, 50));
  http.send = send;
  await store.dispatch(saveEditedProfile({ firstName: 'Mira' }));
  answerLate();
  await loading;
  expect(store.getState().session.user?.user.firstName).toBe('Mira');
});

test('an answer without a record is no success, and the known record stays', async () => {
  await signInAs('resident');
  const { user } = store.getState().session;
  sandbox.next({ path: '/api/client', method: 'PUT', status: 200 });
  await expect(store.dispatch(saveEditedProfile({ firstName: 'May' }))).rejects.toThrow();
  expect(store.getState().session.user).toBe(user);
});

test('deleting the account signs out; a refusal keeps the session', async () => {
  await signInAs('resident');
  sandbox.next({ path: '/api/client/1', status: 409 });
  await expect(store.dispatch(deleteAccount(1))).rejects.toThrow('Cannot delete account');
  expect(store.getState().session.isLoggedIn).toBe(true);
  sandbox.next({ path: '/api/client/1', status: 200 });
  await store.dispatch(deleteAccount(1));
  expect(store.getState().session).toEqual(sessionInitialState);
  expect(await readToken()).toBeNull();
});
