import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { leaveApp, openScreen } from '@/testing/openScreen';
import { button, press, see, type } from '@/testing/person';
import { startSandbox } from '@/testing/sandbox';
import { setDate } from '@/testing/setDate';
import { passCode } from '../../../../sandbox/data/guest-access-passes';
import type { GuestPassProfile } from '../records';

let sandbox: ReturnType<typeof startSandbox>;
beforeEach(() => {
  sandbox = startSandbox();
});
afterEach(leaveApp);

const MAYA = passCode(101);
/** How many guests the resident's own phone says may still come along. */
async function passesLeft() {
  sandbox.world.sessions.set('key', sandbox.world.accounts[0]);
  const headers = { token: 'key' };
  const answer = await sandbox.app.request('/api/guest-pass/101', { headers });
  const { totalPasses, usedPasses } = (await answer.json()) as GuestPassProfile;
  return totalPasses - usedPasses;
}
const openNewest = async () =>
  fireEvent.press((await screen.findAllByRole('button', { name: /^Details of Maya/ }))[0]);
const validate = async (code: string) => {
  await type('ID Code', code);
  await press('Validate Pass');
};

test('checks a party in, corrects it, and keeps the account of the household', async () => {
  const before = await passesLeft();
  await openScreen('shift', SCREEN_NAMES.APP_SCAN_PASS);
  await validate('100000');
  await see('This code belongs to no guest pass.');
  await validate(MAYA);
  // A finger may hit the name beside the box.
  await fireEvent.press(await screen.findByText('Theo Okafor'));
  expect(screen.getByRole('checkbox', { name: 'Theo Okafor' })).toBeChecked();
  await press('One guest more');
  await press('One guest more');
  sandbox.next({ path: '/api/guest-pass/101/checkIn', status: 409 });
  await press('Check in');
  await see('Unable to complete check-in. Please try again later.');
  await press('Check in');
  await see('Check-In was successful');

  await press('View All Check-ins');
  await see('4');
  await openNewest();
  await press('Edit');
  expect(await button('Save Changes')).toBeDisabled();
  await press('One guest less');
  // What fails afterwards doesn't make the correction fail.
  sandbox.next({ path: `/api/guest-pass/${MAYA}/details`, status: 500, times: 9 });
  await press('Save Changes');
  await see('Operation successful');
  await see('Total Checked-In (In Selected Time Period)');
  await waitFor(() => expect(screen.queryByText('4')).toBeNull());
  sandbox.clearTroubles();
  await openNewest();
  await see('Guests Corrected From 2 To 1');
  expect(screen.getAllByText('Omar Haddad')).toHaveLength(2);

  expect(await passesLeft()).toBe(before - 1);
});

test('shows a resident the pass, also when the first load has failed', async () => {
  sandbox.next({ path: '/api/guest-pass/101', status: 500 });
  await openScreen('resident', SCREEN_NAMES.APP_AMENITY_PASS);
  await see('Failed to fetch guest passes');
  await press('Try again');
  await see(MAYA);
  await see(`${await passesLeft()}/12`);
  // Down at the pool there is no reception.
  await act(() => NavigationService.goBack());
  expect(screen.queryByText(MAYA)).toBeNull();
  sandbox.next({ path: '/api/guest-pass/101', status: 500, times: 9 });
  await act(() => NavigationService.navigate(SCREEN_NAMES.APP_AMENITY_PASS));
  await see(MAYA);
});

test('brings no more guests in than there are passes', async () => {
  await openScreen('manager', SCREEN_NAMES.APP_SCAN_PASS);
  await validate(passCode(110));
  await see(/^-\d+\/12$/);
  expect(await button('One guest more')).toBeDisabled();
});

test('corrects a visit without undoing what another desk has corrected meanwhile', async () => {
  await openScreen('shift', SCREEN_NAMES.APP_SCAN_PASS);
  await validate(MAYA);
  await press('One guest more');
  await press('Check in');
  await see('Check-In was successful');
  await press('View All Check-ins');
  await openNewest();
  await press('Edit');
  await press('Theo Okafor', 'checkbox');
  const { token } = Object.fromEntries(sandbox.requests.at(-1)!.headers);
  const visit = /visit\/(\d+)/.exec(sandbox.requests.map(({ url }) => url).join())![1];
  const path = `/api/guest-pass/visit/${visit}`;
  const body = JSON.stringify({ guestCount: 3, householdMembersIds: [] });
  await sandbox.app.request(path, { method: 'PUT', headers: { token }, body });
  sandbox.next({ path, method: 'PUT', lose: true });
  await press('Save Changes');
  await see('Operation successful');
  await openNewest();
  await see('Household Members Corrected');
  await see('Guests Corrected From 1 To 3');
  expect(screen.queryByText(/From 3/)).toBeNull();
});

test('lowers the guests to the passes that another desk has left', async () => {
  await openScreen('shift', SCREEN_NAMES.APP_SCAN_PASS);
  await validate(MAYA);
  for (let count = 0; count < 3; count++) await press('One guest more');
  const { token } = Object.fromEntries(sandbox.requests.at(-1)!.headers);
  const guestCount = (await passesLeft()) - 2;
  await sandbox.app.request('/api/guest-pass/101/checkIn', {
    method: 'POST',
    headers: { token },
    body: JSON.stringify({ guestCount, householdMembersIds: [] }),
  });
  await press('Check in');
  await see(/^There are fewer guest passes left/);
  await press('Check in');
  await see('Check-In was successful');
  expect(await passesLeft()).toBe(0);
});

test('checks nobody in twice when an answer gets lost and nobody can look at once', async () => {
  const before = await passesLeft();
  await openScreen('shift', SCREEN_NAMES.APP_SCAN_PASS);
  await validate(MAYA);
  await press('One guest more');
  sandbox.next({ path: '/api/guest-pass/101/checkIn', lose: true });
  sandbox.next({ path: '/api/guest-pass/checkin/history', status: 500, times: Infinity });
  await press('Check in');
  await see(/nobody is checked in twice/);
  sandbox.clearTroubles();
  // Also when the pass is scanned anew.
  await act(() => NavigationService.goBack());
  await validate(MAYA);
  await press('One guest more');
  await press('One guest more');
  await press('Check in');
  await see('Check-In was successful');
  expect(await passesLeft()).toBe(before - 2);
});

test('a slow check-in ends the page of the same pass that was opened meanwhile', async () => {
  await openScreen('shift', SCREEN_NAMES.APP_SCAN_PASS);
  await validate(MAYA);
  sandbox.next({ path: '/api/guest-pass/101/checkIn', delay: 500 });
  const checkIn = press('Check in');
  await waitFor(() => expect(sandbox.requests.at(-1)?.url).toMatch(/checkIn$/));
  await act(() => NavigationService.goBack());
  await validate(MAYA);
  await checkIn;
  await see('Check-In was successful');
  await button('Validate Pass');
  expect(screen.queryByRole('button', { name: 'Check in' })).toBeNull();
});

test('searches the history by name on a slow connection, and says when it could not be loaded', async () => {
  await openScreen('shift', SCREEN_NAMES.APP_SCAN_PASS);
  await act(() => NavigationService.navigate(SCREEN_NAMES.APP_CHECKINS));
  const list = '/api/guest-pass/checkin/history';
  await see('Resident');
  sandbox.next({ path: list, delay: 300, status: 500 });
  await type('Search by name', 'okafor');
  await waitFor(() => expect(screen.queryByText('Resident')).toBeNull());
  expect(screen.getByLabelText('Search by name')).toHaveDisplayValue('okafor');
  await see('Failed to fetch visits data');
  await press('Try again');
  await see('Resident');
});

test('finds in the history whoever has come in since it was opened', async () => {
  await openScreen('shift', SCREEN_NAMES.APP_CHECKINS);
  await see('Resident');
  setDate(new Date(Date.now() + 10 * 60_000).toISOString());
  const { token } = Object.fromEntries(sandbox.requests.at(-1)!.headers);
  const body = JSON.stringify({ guestCount: 3, householdMembersIds: [] });
  const checkIn = { method: 'POST', headers: { token }, body };
  await sandbox.app.request('/api/guest-pass/101/checkIn', checkIn);
  await type('Search by name', 'okafor');
  await see('4');
  jest.useRealTimers();
});
