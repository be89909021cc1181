import { hideMessage } from '@/core/flashMessage';
import { logout } from '@/core/session/actions';
import { removeBuildingTypeData } from '@/core/session/sessionKeys';
import { endSession } from '@/core/session/signOut';
import { startSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import type { Trouble } from '../../../sandbox/troubles';
import { store } from '../store';
import {
  appDataInitFetch,
  isUserDeactivatedFromBuilding,
  type StartReport,
} from './appDataInitFetch';
import { compareVersions } from './compareVersions';

let sandbox: ReturnType<typeof startSandbox>;
beforeEach(() => {
  sandbox = startSandbox();
});
afterEach(async () => {
  hideMessage();
  await store.dispatch(logout());
});

/** All reports of the first ten seconds. */
async function start(name: string, ...troubles: Trouble[]) {
  await signInAs(name);
  troubles.forEach(sandbox.next);
  const reports: StartReport[] = [];
  jest.useFakeTimers();
  appDataInitFetch((report) => {
    reports.push(report);
    if (isUserDeactivatedFromBuilding(report)) store.dispatch(endSession());
  });
  await jest.advanceTimersByTimeAsync(10_000);
  jest.useRealTimers();
  return reports;
}

const deactivated = { status: 403, message: 'User deactivated' };
const NOT_ALL = 'Failed to retrieve all data. Please try again later.';
const NO_SERVER = 'Could not connect to the server. Please try again later.';

test.each<[string, StartReport[], Trouble[]]>([
  ['resident', [0], []],
  ['resident', [30_000, 0], [{ path: '/api/building', status: 500, times: 2 }]],
  ['resident', [30_000, 0], [{ path: '/api/building', status: 200 }]],
  ['resident', [NOT_ALL, 0], [{ path: '/api/client', status: 500 }]],
  ['staff', [NO_SERVER, 0], [{ path: '/api/staff', status: 500 }]],
  ['staff', ['User deactivated'], [{ path: '/api/staff', ...deactivated }]],
  ['trainer', [0], []],
  ['valet', [NO_SERVER, 0], [{ path: '/api/valet', status: 500 }]],
  ['manager', [0], []],
])('the start of %s reports %j', async (name, expected, troubles) => {
  expect(await start(name, ...troubles)).toEqual(expected);
});

test('a start without a role ends too', async () => {
  await removeBuildingTypeData();
  const reports: StartReport[] = [];
  await appDataInitFetch((report) => reports.push(report));
  expect(reports).toEqual(['No role']);
});

test.each([
  ['4.1.10', '4.1.9', true],
  ['4.1.2', '4.1.3', false],
  ['4.2', '4.1.9', true],
  ['4.1', '4.1.0', false],
  ['5.0-beta', '5', false],
  ['', '1.0', false],
])('%p greater than %p: %p', (a, b, expected) => expect(compareVersions(a, b)).toBe(expected));
