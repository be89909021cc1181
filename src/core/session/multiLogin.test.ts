import { waitFor } from '@testing-library/react-native';
import { config } from '@/core/config';
import { draftsAreThere, getDraft, keepDraft, recallDrafts } from '@/core/forms/drafts';
import { BuildingType } from '@/core/utils/constants';
import { storage } from '@/platform/storage';
import { store } from '@/shell/store';
import { startSandbox } from '@/testing/sandbox';
import { deleteAccount, logout, signIn, switchBuildingType } from './actions';
import { loadUser } from './loadUser';
import { getBuildingTypeData, readToken, removeBuildingTypeData } from './sessionKeys';
import { signInBody } from './signInBody';
import { endSession } from './signOut';

const ACCOUNTS = { resident: 1, staff: 2, quiet: 7 };
type Person = keyof typeof ACCOUNTS;

let sandbox: ReturnType<typeof startSandbox>;
beforeEach(async () => {
  sandbox = startSandbox();
  Object.assign(config, { CUSTOM_LOGIN_FUNCTIONALITY: true, PLAY_BUILDING_ID: 3 });
  await store.dispatch(endSession());
  for (const type of Object.values(BuildingType)) await removeBuildingTypeData(type);
  await storage.removeItem('@loggedInBuildingType');
  await storage.removeItem('@buildingType');
});

/** Both happen on the sign-in screens, so nobody is signed in any more. */
async function choose(type: BuildingType) {
  store.dispatch(endSession({ keepsKeys: true }));
  await storage.setItem('@buildingType', type);
}
const enter = (type: BuildingType, person: Person, shown?: BuildingType) => async () => {
  await choose(type);
  await store.dispatch(signIn(signInBody(`${person}@example.com`, 'Welcome1'), undefined, shown));
};
const open = (type: BuildingType) => async () => {
  await choose(type);
  await store.dispatch(switchBuildingType(type));
};
const leave = () => store.dispatch(logout());
const erase = async () =>
  store.dispatch(deleteAccount(store.getState().session.user?.user.id ?? 0));
const failing = (path: string, step: () => Promise<unknown>) => () => {
  sandbox.next({ path, status: 500 });
  return step();
};
const refused = (step: () => Promise<unknown>, message: string) => () =>
  expect(step()).rejects.toThrow(message);

/** Whose session is active and for which type, and whose is parked. */
async function places() {
  const [active, live, work, play] = await Promise.all(
    [undefined, ...Object.values(BuildingType)].map(getBuildingTypeData),
  );
  const personOf = ([, , , id]: string[]) =>
    Object.entries(ACCOUNTS).find(([, account]) => String(account) === id)?.[0];
  return {
    active: [await storage.getItem('@loggedInBuildingType'), personOf(active)],
    ...(live.length && { LIVE: personOf(live) }),
    ...(work.length && { WORK: personOf(work) }),
    ...(play.length && { PLAY: personOf(play) }),
  };
}

const SAME = 'You already logged in with this account.';

test.each<[string, (() => Promise<unknown>)[], object, Person | 'nobody' | 'everybody']>([
  [
    'a second sign-in parks the first session',
    [enter('WORK', 'quiet'), enter('LIVE', 'resident')],
    { active: ['LIVE', 'resident'], WORK: 'quiet' },
    'resident',
  ],
  [
    'a switch lets the two change places',
    [enter('WORK', 'quiet'), enter('LIVE', 'resident'), open('WORK')],
    { active: ['WORK', 'quiet'], LIVE: 'resident' },
    'quiet',
  ],
  [
    'the same account does not sign in for the other type',
    [enter('WORK', 'quiet'), refused(enter('LIVE', 'quiet'), SAME)],
    { active: ['WORK', 'quiet'] },
    'nobody',
  ],
  [
    'but it may sign in for its own type again, as when the server has forgotten it',
    [enter('WORK', 'quiet'), enter('LIVE', 'resident'), enter('LIVE', 'resident')],
    { active: ['LIVE', 'resident'], WORK: 'quiet' },
    'resident',
  ],
  [
    'a sign-in that fails half way leaves the first session where it was',
    [
      enter('LIVE', 'resident'),
      refused(failing('/api/client', enter('WORK', 'quiet')), ''),
      open('LIVE'),
    ],
    { active: ['LIVE', 'resident'] },
    'resident',
  ],
  [
    'a refused sign-in does not cost the session that it was to replace',
    [enter('WORK', 'quiet'), enter('LIVE', 'resident'), refused(enter('WORK', 'resident'), SAME)],
    { active: ['LIVE', 'resident'], WORK: 'quiet' },
    'nobody',
  ],
  [
    'PLAY goes without an account; both sessions wait',
    [enter('WORK', 'quiet'), enter('LIVE', 'resident'), open('PLAY')],
    { active: ['PLAY', undefined], LIVE: 'resident', WORK: 'quiet' },
    'everybody',
  ],
  [
    'a logout leaves the other session ready to be opened',
    [enter('WORK', 'quiet'), enter('LIVE', 'resident'), leave],
    { active: ['WORK', 'quiet'] },
    'nobody',
  ],
  [
    'the last logout leaves nothing',
    [enter('LIVE', 'resident'), leave],
    { active: [null, undefined] },
    'nobody',
  ],
  [
    'after the deletion of an account the app goes on with the other one',
    [enter('WORK', 'quiet'), enter('LIVE', 'resident'), erase],
    { active: ['WORK', 'quiet'] },
    'quiet',
  ],
  [
    'a sign-in that comes from PLAY is for the type that is offered first',
    [open('PLAY'), enter('PLAY', 'quiet')],
    { active: ['WORK', 'quiet'] },
    'quiet',
  ],
  [
    'only residents and trainers change between types',
    [
      enter('LIVE', 'staff'),
      enter('WORK', 'quiet'),
      refused(open('LIVE'), 'No role found for this user.'),
    ],
    { active: ['WORK', 'quiet'], LIVE: 'staff' },
    'nobody',
  ],
  [
    'a sign-in is for the type on show, whatever was chosen since',
    [enter('LIVE', 'resident'), enter('LIVE', 'quiet', 'WORK')],
    { active: ['WORK', 'quiet'], LIVE: 'resident' },
    'quiet',
  ],
])('%s', async (_, steps, expected, signedIn) => {
  for (const step of steps) await step();

  expect(await places()).toEqual(expected);
  const { isLoggedIn, user } = store.getState().session;
  expect(isLoggedIn).toBe(signedIn !== 'nobody');
  if (signedIn === 'everybody') {
    expect(user).toEqual({ buildingId: expect.objectContaining({ id: 3 }) });
    expect(await readToken()).toBeNull();
  } else if (signedIn !== 'nobody') {
    expect(user?.user.email).toBe(`${signedIn}@example.com`);
    expect(sandbox.world.sessions.get((await readToken()) ?? '')?.email).toBe(user?.user.email);
  }
});

test('nothing moves before the sign-in is complete, so that none is lost when the app ends', async () => {
  await enter('LIVE', 'resident')();
  sandbox.next({ path: '/api/client', delay: 100 });
  const signingIn = enter('WORK', 'quiet')();
  await waitFor(() => expect(sandbox.requests.at(-1)?.url).toContain('/api/client'));
  expect(await places()).toEqual({ active: ['LIVE', 'resident'] });
  await signingIn;
  expect(await places()).toEqual({ active: ['WORK', 'quiet'], LIVE: 'resident' });
});

test('after an ended session the other one finds nothing of its unsent work', async () => {
  await enter('WORK', 'quiet')();
  await enter('LIVE', 'resident')();
  keepDraft('new request', 'Wet floor');
  sandbox.next({ path: '/api/client', status: 401 });
  await expect(store.dispatch(loadUser('Client'))).rejects.toThrow();
  await store.dispatch(switchBuildingType('WORK'));
  // As the next run of the app does.
  recallDrafts();
  await draftsAreThere;
  expect(getDraft('new request')).toBeUndefined();
});
