import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { SCREEN_NAMES } from '@/core/navigation';
import { leaveApp, openScreen } from '@/testing/openScreen';
import { button, press, type } from '@/testing/person';
import { startSandbox } from '@/testing/sandbox';

let sandbox: ReturnType<typeof startSandbox>;
beforeEach(() => {
  sandbox = startSandbox();
  sandbox.world.versions.minimumRequiredVersion = '0';
  sandbox.world.versions.latestAvailableVersion = '0';
});
afterEach(leaveApp);

const sent = (method: string) => sandbox.requests.filter((request) => request.method === method);

async function openProfile(name: string) {
  await openScreen(name, SCREEN_NAMES.APP_PROFILE);
  await button(/^Name/);
}

const ROWS = ['Name', 'Email', 'Phone', 'Password', 'Address', 'Billing', 'Notifications', 'Photo'];

test.each([
  ['resident', 'Name Phone Password Address Billing Notifications Photo'],
  ['manager', 'Phone Notifications'],
  ['shift', 'Phone Notifications'],
  ['staff', 'Phone'],
  ['valet', ''],
  ['trainer', ''],
])('lets a %s change: %s', async (name, expected) => {
  await openProfile(name);
  const isOpen = (row: string) =>
    !screen.getByRole('button', { name: new RegExp(`^${row}`) }).props.accessibilityState?.disabled;
  expect(ROWS.filter(isOpen).join(' ')).toBe(expected);
});

test('shows the household in place of the address, and who changes the names', async () => {
  Object.assign(sandbox.world.buildings[0], { isHoa: true, nameChangeRestricted: true });
  await openProfile('resident');
  expect(screen.queryByText(/^Apartment/)).toBeNull();
  await press(/^Name/);
  expect(
    await screen.findByText('To update your name, please contact the community administrator.'),
  ).toBeOnTheScreen();
  await press('Close');
  await press('Household Members');
  expect(await screen.findByText('Theo Okafor')).toBeOnTheScreen();
});

test('keeps what was typed until it is saved, and then shows it', async () => {
  await openProfile('resident');
  await press(/^Name/);
  await type('First Name', 'M');
  await type('Last Name', '');
  await press('Update');
  expect(await screen.findByText('Required at least 2 characters')).toBeOnTheScreen();
  expect(screen.getByText('Last name is required')).toBeOnTheScreen();
  expect(sent('PUT')).toEqual([]);

  await type('First Name', 'Maia');
  await type('Last Name', 'Stone');
  sandbox.next({ path: '/api/client/101', status: 409, message: 'Not now.' });
  await press('Update');
  expect(await screen.findByText('Not now.')).toBeOnTheScreen();
  expect(screen.getByLabelText('First Name')).toHaveDisplayValue('Maia');
  sandbox.next({ path: '/api/client/101', lose: true });
  await press('Update');
  expect(await button(/^Name\W+Maia Stone/)).toBeOnTheScreen();
  expect(screen.getByText('Successfully updated')).toBeOnTheScreen();
});

test('saves the ten digits of a phone, which has to be verified again', async () => {
  await openProfile('staff');
  await press(/^Phone/);
  for (const wrong of ['+1 - 541 - 754 - 30', '+1+44 20 7946 0958']) {
    await type('Phone number', wrong);
    await press('Update');
    expect(await screen.findByText('Invalid phone number format')).toBeOnTheScreen();
  }
  expect(sent('PUT')).toEqual([]);
  await type('Phone number', '0000000000');
  await press('Update');
  expect(await screen.findByText('Phone number is empty.')).toBeOnTheScreen();
  await type('Phone number', '5417543010');
  await press('Update');
  expect(await button(/541 - 754 - 3010/)).toBeOnTheScreen();
  const changed = { phone: 5417543010, phoneVerified: false };
  expect(sandbox.world.accounts[1].record).toMatchObject(changed);

  // The same number again stays verified.
  await press(/^Phone/);
  await press('Update');
  await waitFor(() => expect(sent('PUT')).toHaveLength(2));
  expect(await sent('PUT')[1].json()).toEqual({ phone: 5417543010 });
});

test('saves notification settings only after it has loaded them, and all of them', async () => {
  const stored = {
    disable_chat_notifications: true,
    disable_check_ins: false,
    disable_packages: false,
    disable_chat_sms: false,
    disable_mass_sms: false,
    disable_email_reservations: true,
  };
  await openProfile('resident');
  const path = '/api/client/101/mails';
  const headers = { token: sandbox.requests.at(-1)?.headers.get('token') ?? '' };
  const body = JSON.stringify(stored);
  await sandbox.app.request(path, { method: 'PUT', headers, body });
  sandbox.next({ path, status: 500 });

  await press('Notifications settings');
  expect(await button('Try again')).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: 'Save' })).toBeNull();
  await press('Try again');
  expect(await button('Save')).toBeDisabled();
  expect(screen.getByRole('switch', { name: 'Chat notifications' })).toBeChecked();
  // Another device turns something off meanwhile, and the answer gets lost.
  const other = JSON.stringify({ ...stored, disable_check_ins: true });
  await sandbox.app.request(path, { method: 'PUT', headers, body: other });
  await fireEvent.press(screen.getByRole('switch', { name: 'Packages' }));
  sandbox.next({ path, method: 'PUT', lose: true });
  await press('Save');
  expect(await screen.findByText('Successfully updated')).toBeOnTheScreen();
  expect(await button('Save')).toBeDisabled();
  expect(await (await sandbox.app.request(path, { headers })).json()).toEqual({
    ...stored,
    disable_check_ins: true,
    disable_packages: true,
  });
});

test('deletes the account once, and tells the end to whoever has closed the dialog', async () => {
  await openProfile('resident');
  await press('Delete account');
  sandbox.next({ path: '/api/client/1', status: 409 });
  await press('Yes');
  expect(await screen.findByText('Cannot delete account')).toBeOnTheScreen();
  expect(sandbox.world.accounts[0].email).toBe('resident@example.com');

  await press('Delete account');
  sandbox.next({ path: '/api/client/1', method: 'DELETE', delay: 300 });
  const firstPress = press('Yes');
  await waitFor(() => expect(sent('DELETE')).toHaveLength(2));
  await press('Yes');
  await firstPress;
  expect(await button('Login')).toBeOnTheScreen();
  expect(await screen.findByText('Your account has been deleted.')).toBeOnTheScreen();
  expect(sent('DELETE')).toHaveLength(2);
  expect(sandbox.world.accounts.map(({ email }) => email)).not.toContain('resident@example.com');
});

test.each([0, 1])('a lost answer to a deletion is none: %s looks fail', async (times) => {
  await openProfile('resident');
  sandbox.next({ path: '/api/client/1', method: 'DELETE', lose: true });
  if (times) sandbox.next({ path: '/api/client', method: 'GET', status: 500, times });
  await press('Delete account');
  await press('Yes');
  if (times) {
    await screen.findByText(/^We don't know whether your account was deleted/);
    await press('Delete account');
    await press('Yes');
  }
  expect(await screen.findByText('Your account has been deleted.')).toBeOnTheScreen();
  expect(await button('Login')).toBeOnTheScreen();
});
