import { hideMessage } from '@/core/flashMessage';
import { signIn, logout } from '@/core/session/actions';
import { removeBuildingTypeData } from '@/core/session/sessionKeys';
import { signInBody } from '@/features/auth-account/sign-in/signInBody';
import { startSandbox } from '@/testing/sandbox';
import type { Trouble } from '../../../sandbox/troubles';
import { store } from '../store';
import { appDataInitFetch, type StartReport } from './appDataInitFetch';
import { compareVersions } from './compareVersions';

let sandbox: ReturnType<typeof startSandbox>;
beforeEach(() => {
  sandbox = startSandbox();
});
afterEach(async () => {
  hideMessage();
  await store.dispatch(logout());
});

async function reportFor(name: string, ...troubles: Trouble[]) {
  await store.dispatch(signIn(signInBody(`${name}@example.com`, 'Welcome1')));
  troubles.forEach(sandbox.next);
  const reports: StartReport[] = [];
  await appDataInitFetch((report) => reports.push(report));
  return reports;
}

const deactivated = { status: 403, message: 'User deactivated' };

test.each<[string, StartReport, Trouble[]]>([
  ['resident', 0, []],
  ['resident', 30_000, [{ path: '/api/notification', status: 500 }]],
  ['resident', 'Something went wrong.', [{ path: '/api/client', status: 500 }]],
  ['resident', 'User deactivated', [{ path: '/api/notification', ...deactivated }]],
  [
    'resident',
    'No points today',
    [{ path: '/api/loyalty', status: 500, message: 'No points today' }],
  ],
  ['staff', 0, []],
  ['staff', 30_000, [{ path: '/api/building', status: 500 }]],
  ['staff', 'User deactivated', [{ path: '/api/staff', ...deactivated }]],
  ['trainer', 0, []],
  ['valet', 'Something went wrong.', [{ path: '/api/valet', status: 500 }]],
  ['manager', 0, []],
  ['shift', 'User deactivated', [{ path: '/api/building', ...deactivated }]],
])('the start of %s reports %p', async (name, expected, troubles) => {
  expect(await reportFor(name, ...troubles)).toEqual([expected]);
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
