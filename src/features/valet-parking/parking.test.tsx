import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { config } from '@/core/config';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { storage } from '@/platform/storage';
import { refreshRecords } from '@/shell/push/messageHandler';
import { leaveApp, openScreen } from '@/testing/openScreen';
import { button, press, see, type } from '@/testing/person';
import { startSandbox } from '@/testing/sandbox';

let sandbox: ReturnType<typeof startSandbox>;
beforeEach(async () => {
  sandbox = startSandbox();
  await openScreen('resident', SCREEN_NAMES.APP_PARKING);
});
afterEach(leaveApp);

const guest = (name: string) => sandbox.world.guests.find((one) => one.name.startsWith(name))!;
const sharing = (name: string) =>
  screen.findByRole('switch', { name: new RegExp(`Share the balance with ${name}`) });
const openGuest = async (name: string) => {
  await press('My Guests', 'tab');
  await press(new RegExp(`^Edit Parking Info, ${name}`));
};

test('gives a guest a phone and a car, shares the balance with them, and stops that', async () => {
  config.ENVIRONMENT = 'production';
  await press('My Guests', 'tab');
  await press(/Share the balance with Victor/, 'switch');
  await see('Guest information is missing');
  await press('Close');
  expect(await sharing('Victor')).not.toBeChecked();

  await press(/^Edit Parking Info, Victor/);
  await type('Guest Phone Number', '312555');
  await fireEvent(await screen.findByLabelText('Guest Phone Number'), 'blur');
  await see('Invalid phone number format');
  expect(guest('Victor').phone).toBeNull();

  // From the field straight to the next page.
  await type('Guest Phone Number', '3125550188');
  await press('Add New Vehicle');
  await type('License Plate Number', 'VH 1');
  // Android may end the app behind the camera.
  const draft = `draft guest ${guest('Victor').id}: new vehicle`;
  await waitFor(async () => expect(await storage.getItem(draft)).toContain('VH 1'));
  await press('Select Make');
  await type('Search', 'rover');
  await press('Land Rover');
  await fireEvent.press(
    (await screen.findAllByRole('button', { name: 'Add New Vehicle' })).at(-1)!,
  );
  await see('New vehicle added correctly for guest');
  await see('VH 1');
  expect(guest('Victor').phone).toBe(3125550188);

  await act(() => NavigationService.goBack());
  await see('+1 - 312 - 555 - 0188');
  await press(/Share the balance with Victor/, 'switch');
  await waitFor(() => expect(guest('Victor').parkingBalanceSharing).toBe(true));

  // A later change of the guest sends the newest record, and leaves straight from the field.
  await press(/^Edit Parking Info, Victor/);
  await type('Guest Phone Number', '');
  await act(() => NavigationService.goBack());
  await waitFor(() => expect(guest('Victor').phone).toBeNull());
  expect(guest('Victor').parkingBalanceSharing).toBe(true);

  // Whatever is missing, it can be ended; a refusal is told, and the switch goes back.
  sandbox.next({ path: '/api/parking-balance/sharing', status: 409, message: 'Not now' });
  await press(/Share the balance with Victor/, 'switch');
  await see('Not now');
  expect(await sharing('Victor')).toBeChecked();
  await press(/Share the balance with Victor/, 'switch');
  await waitFor(() => expect(guest('Victor').parkingBalanceSharing).toBe(false));
  expect(await sharing('Victor')).not.toBeChecked();
});

test('deletes a guest’s car only while it isn’t with the valets', async () => {
  await openGuest('Rosa');
  await press('Delete RD 90577');
  await see(/license plate number “RD 90577” from your profile/);
  const path = '/api/parking/vehicle';
  sandbox.next({ path, status: 409, message: 'Vehicle is not checked-out' });
  await press('Delete');
  await see('Vehicle is not checked-out');
  sandbox.next({ path, lose: true });
  await press('Delete');
  await see('No Vehicles Added');
});

test('says that the balance could not be loaded, instead of $0, and replaces it also by $0', async () => {
  await see('$25.5');
  await leaveApp();
  sandbox.next({ path: '/api/parking-balance', status: 500, message: 'Out of order' });
  await openScreen('resident', SCREEN_NAMES.APP_PARKING);
  await see('Out of order');
  expect(screen.queryByText(/^\$/)).toBeNull();
  await press('Try again');
  await see('$25.5');

  // A notice about a car that was paid with it.
  const { token } = Object.fromEntries(sandbox.requests.at(-1)!.headers);
  await sandbox.app.request('/api/parking-balance/payment', {
    method: 'POST',
    headers: { token, 'content-type': 'application/json' },
    body: JSON.stringify({ amount: 1 }),
  });
  await act(() => refreshRecords({ licensePlate: 'CK 48213' }));
  await see('$26.5');
  await press('Activities', 'tab');
  await see('$12.5');
});

test('tops the balance up with the saved card, once, though the answer gets lost', async () => {
  const add = async (amount: string) => {
    await press('Add Funds');
    await type('Top up amount', amount);
    expect((await screen.findAllByRole('button', { name: 'Add Funds' })).at(-1)).toBeDisabled();
    await press(/^Saved Card .*4242/, 'radio');
    await fireEvent.press((await screen.findAllByRole('button', { name: 'Add Funds' })).at(-1)!);
  };
  sandbox.next({ path: '/api/parking-balance/payment', status: 402, message: 'Declined' });
  await add('10,5');
  await see(/^Oops! It seems there was an issue/);
  await fireEvent.press((await screen.findAllByRole('button', { name: 'Add Funds' })).at(-1)!);
  await see('Successfully added funds.');
  await see('$36');

  sandbox.next({ path: '/api/parking-balance/payment', lose: true });
  await add('4');
  await see(/^Your payment may have gone through/);
  await press('Close');
  await see('$40');
  expect(await button('Add Funds')).toBeOnTheScreen();
  expect(sandbox.world.payments.charges.map(({ cents }) => cents)).toEqual([1050, 400]);
});
