import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { leaveApp, openScreen } from '@/testing/openScreen';
import { button, press, see } from '@/testing/person';
import { startSandbox } from '@/testing/sandbox';
import { setDate } from '@/testing/setDate';

/* Of Maya's packages, 4837 and 4838 lie in the package room, 4826 and 4839 elsewhere. */
let sandbox: ReturnType<typeof startSandbox>;
beforeEach(() => {
  // A Wednesday morning in Chicago.
  setDate('2027-03-10T15:30:00Z');
  sandbox = startSandbox();
});
afterEach(async () => {
  await leaveApp();
  jest.useRealTimers();
});

const openPackages = () => openScreen('resident', SCREEN_NAMES.APP_PACKAGES_PENDING);
const tick = async (...ids: number[]) => {
  for (const id of ids) await press(`Package #${id}`, 'checkbox');
};
const asked = (path: string, method = 'GET') =>
  sandbox.requests.filter(
    (request) => request.method === method && new URL(request.url).pathname === path,
  );

test('looks for what still waits behind a page of received packages', async () => {
  sandbox.world.sessions.set('key', sandbox.world.accounts[0]);
  const ids = [4826, 4836, 4837, 4838, 4839];
  await sandbox.app.request('/api/packages/mark-received', {
    method: 'PUT',
    headers: { token: 'key' },
    body: JSON.stringify({ ids }),
  });
  await openPackages();
  await see('Package #4801');
  const queries = asked('/api/packages/').map(({ url }) => new URL(url).search);
  expect(queries).toEqual([
    '?buildingId=1&limit=20&clientId=101',
    '?buildingId=1&skip=19&limit=20&clientId=101',
  ]);
});

test('says that the packages could not be loaded, and loads them after all', async () => {
  // The settings come first.
  sandbox.next({ path: '/api/packages/settings' });
  sandbox.next({ path: '/api/packages/', status: 500, message: 'Out of order' });
  await openPackages();
  await see('Out of order');
  expect(screen.queryByText(/any packages yet/)).toBeNull();
  await press('Try again');
  await see('Package #4839');
});

test('takes packages out of the package room', async () => {
  await openPackages();
  await tick(4839, 4837);
  expect(await button('Mark as Received')).toBeDisabled();
  await tick(4839, 4838);
  // Only the answer gets lost.
  sandbox.next({ path: '/api/packages/mark-received', lose: true });
  await press('Mark as Received');
  await see('Package(s) successfully received');
  await waitFor(() => expect(screen.queryByText('Package #4837')).toBeNull());
  expect(await button(/Request Access Code/)).toBeEnabled();
});

test('offers no delivery where the building has given that up', async () => {
  sandbox.world.buildings[0].packagesD2DAvailable = false;
  await openPackages();
  await tick(4837);
  expect(screen.queryByRole('checkbox', { name: 'Package #4839' })).toBeNull();
  await act(() => NavigationService.push(SCREEN_NAMES.APP_PREVIEW_PACKAGE, { packageId: '4826' }));
  await see('Delivery failed');
  expect(screen.queryByRole('button', { name: 'Request Package(s)' })).toBeNull();
});

test('has several packages brought at once, as soon as there is room', async () => {
  await openPackages();
  await tick(4826, 4839);
  await press('Request Package');
  sandbox.next({ path: '/api/packages/delivery-availability', delay: 1500 });
  await press('Thursday, March 11');
  await press('Select time range');
  await press('01:00PM-03:00PM');
  await see('01:00PM-03:00PM');
  // It turns out to be full.
  await press('Select time range');
  const range = () => screen.getByRole('button', { name: /^01:00PM-03:00PM/ });
  await waitFor(() => expect(range()).toBeDisabled());
  await press('As soon as possible');
  await press('Drop by door', 'radio');
  await press('Request Package(s)');
  await see('Package(s) was/were successfully requested');

  const [request] = asked('/api/packages/request', 'PUT');
  expect(await request.json()).toEqual({
    ids: [4839, 4826],
    deliveryDate: Date.parse('2027-03-11T06:00:00Z'),
    deliveryHours: 540,
    deliveryHoursEnd: 660,
    deliveryType: 'dropByDoor',
  });
  // With the one that had been requested before.
  await waitFor(() => expect(screen.getAllByText('Requested')).toHaveLength(3));
});

test('opens the package that a notice is about, which is looked for among the own ones', async () => {
  await openPackages();
  await act(() => NavigationService.push(SCREEN_NAMES.APP_PREVIEW_PACKAGE, { packageId: '4826' }));
  await see('Delivery failed');
  await see('03/09/2027 03:00PM');
  expect(await button('Request Package(s)')).toBeEnabled();
  const queries = asked('/api/packages/').map(({ url }) => new URL(url).search);
  expect(queries.at(-1)).toBe('?buildingId=1&limit=100&clientId=101');
});

test('shows the earlier access code again when no new one comes', async () => {
  await openPackages();
  await press(/Request Access Code/);
  const code = (await screen.findByText(/^\d{6}$/)).props.children;
  await fireEvent.press(screen.getAllByRole('button', { name: 'Close' })[0]);
  await waitFor(() => expect(screen.queryByText(code)).toBeNull());
  sandbox.next({ path: '/api/package-room/code', status: 500 });
  await press(/Request Access Code/);
  await see('Something went wrong');
  await see(code);
});

test('saves the settings only once it knows them: a new vacation, not a new signature', async () => {
  sandbox.world.sessions.set('key', sandbox.world.accounts[0]);
  const path = '/api/packages/client-settings';
  const stored = {
    vacationStartDate: Date.parse('2027-01-04T15:30:00Z'),
    vacationEndDate: Date.parse('2027-01-08T15:30:00Z'),
    vacationNote: 'Back soon',
    ASAPDelivery: true,
    ASAPsignature: 'data:,Maya',
  };
  const body = JSON.stringify(stored);
  await sandbox.app.request(path, { method: 'PUT', headers: { token: 'key' }, body });

  sandbox.next({ path, status: 500 });
  await openPackages();
  await press('Settings');
  await see('An error occurred while downloading the settings.');
  expect(screen.queryByRole('button', { name: 'Save' })).toBeNull();
  await press('Try again');
  await press('Select vacation start date: 01/04/2027');
  await press('OK');
  // Meanwhile, on another phone.
  const changed = JSON.stringify({ vacationNote: 'Water the plants' });
  await sandbox.app.request(path, { method: 'PUT', headers: { token: 'key' }, body: changed });
  await press('Save');
  await see('Successfully saved the settings');
  expect(await asked(path, 'PUT')[0].json()).toEqual({
    vacationStartDate: Date.now(),
    vacationEndDate: 0,
    vacationNote: 'Water the plants',
    ASAPDelivery: true,
  });
});
