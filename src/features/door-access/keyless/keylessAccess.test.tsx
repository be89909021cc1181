import { act, screen, waitFor } from '@testing-library/react-native';
import { BUILDING_SWITCHES } from '@/core/building/records';
import { NavigationService } from '@/core/navigation';
import { appState } from '@/platform/appState';
import { store } from '@/shell/store';
import { startDoors } from '@/testing/doors';
import { leaveApp, openScreen } from '@/testing/openScreen';
import { button, press, see, type } from '@/testing/person';
import { setDormakabaNeonFiles, setDormakabaPreAuthToken } from '../state/keylessAccess';
import { VENDORS, type VendorKey } from '../vendors/registry';
import { changeStanding, type Trouble } from '../vendors/standings';

let sandbox: ReturnType<typeof startDoors>;
beforeEach(() => {
  sandbox = startDoors();
});
afterEach(async () => {
  jest.restoreAllMocks();
  await leaveApp();
});

async function signInToAkuvox(password: string) {
  await press('Login');
  await press('Akuvox');
  await type('Email', 'resident@example.com');
  await type('Password', password);
  await press('Log in');
}

/** The first vendor earns points. Their dialog comes a little after the doors, and covers them. */
const congratulated = () => press('Close');

test('a resident signs in to a vendor, opens a door once and signs out again', async () => {
  await openScreen('resident', 'KeylessAccess');
  await signInToAkuvox('wrong');
  await see('Login failed');
  await signInToAkuvox('Welcome1');
  await see('Login successful');

  await congratulated();
  const open = await button('OPEN LOCK, Courtyard');
  await press('OPEN LOCK, Courtyard');
  await see('Lock opened successfully.');
  expect(open).toBeOnTheScreen();
  expect(sandbox.world.doors.openings).toMatchObject([
    { vendor: 'Akuvox', door: 'Courtyard', person: 'Maya Okafor' },
  ]);

  await press('Actions');
  await press('Log out');
  await press('Akuvox');
  await see('Logout successful');
  await see('Please login to your account.');
});

test('no login is offered where there is no account to log in to', async () => {
  const [building] = sandbox.world.buildings;
  BUILDING_SWITCHES.forEach((name) => (building[name] = name === 'dormakabaAvailable'));
  // The vendor doesn't know this resident.
  delete sandbox.world.accounts[0].record.dormakabaCustomerId;
  await openScreen('resident', 'KeylessAccess');
  await see('There is no doors to open or key to activate.');
  expect(screen.queryByRole('button', { name: 'Login' })).toBeNull();
  await press('Actions');
  expect(await button('Log in')).toBeDisabled();
});

test('vendors are named when it is known that no others are missing', async () => {
  await openScreen('resident', 'KeylessAccess');
  const tell = (key: VendorKey, trouble: Trouble) => act(() => changeStanding(key, { trouble }));
  await tell('akuvox', 'missed');
  await see("The doors of Akuvox couldn't be loaded.");
  await tell('brivo', 'missed');
  await see(/couldn't be loaded\. If this goes on, please log in to Brivo again\.$/);
  await tell('rently', 'unknown');
  await see('Error while checking token and logging in');
  await tell('akuvox', 'ended');
  await tell('rently', 'ended');
  await see('Please log in again to Rently and Akuvox.');
});

test('the team sees the one vendor that is for them', async () => {
  await openScreen('manager', 'KeylessAccess');
  await press('Login');
  await press('SaltoSpace');
  await see('Login successful');
  expect(screen.queryByText('Akuvox')).toBeNull();

  // The phone finds no lock, then one that fails, then the right one.
  sandbox.world.doors.phoneMeets = 'no lock near';
  await press('OPEN LOCK, Salto Space Key');
  await see('No Door Detected');
  sandbox.world.doors.phoneMeets = 'failing lock';
  await press('Retry');
  await see('Unlock Failed');
  sandbox.world.doors.phoneMeets = 'none';
  await press('Retry');
  await see('Door Unlocked!');
  expect(sandbox.world.doors.openings).toHaveLength(1);

  await press('Close');
  sandbox.world.doors.phoneMeets = 'Bluetooth refused';
  await press('OPEN LOCK, Salto Space Key');
  await see('Bluetooth Permission Denied');
  await press('Cancel');
});

async function takeKey() {
  const phoneKey = { unlock: jest.fn(async () => {}), takeBack: jest.fn(async () => {}) };
  jest.replaceProperty(VENDORS.dormakaba, 'phoneKey', phoneKey);
  await openScreen('resident', 'KeylessAccess');
  await act(() => {
    store.dispatch(setDormakabaPreAuthToken('token'));
    store.dispatch(setDormakabaNeonFiles([{ FileId: 'neon' }]));
  });
  await congratulated();
  await press('USE KEY, My Apartment Key');
  await see('Touch the lock with your phone to unlock the door');
  await waitFor(() => expect(phoneKey.unlock).toHaveBeenCalled());
  expect(phoneKey.takeBack).not.toHaveBeenCalled();
  return phoneKey;
}

test('a key that is ready for a touch is taken back when its screen is left early', async () => {
  const phoneKey = await takeKey();
  await press('Cancel');
  await waitFor(() => expect(phoneKey.takeBack).toHaveBeenCalledWith('neon'));
});

test('when the time of a key is over, only its own page closes', async () => {
  const onChange = jest.spyOn(appState, 'onChange');
  const phoneKey = await takeKey();
  await act(() => NavigationService.navigate('SmartHome'));
  await act(() => onChange.mock.calls.forEach(([tell]) => tell('background')));
  await waitFor(() => expect(phoneKey.takeBack).toHaveBeenCalledWith('neon'));
  expect(NavigationService.topScreen()).toBe('SmartHome');
  await act(() => NavigationService.goBack());
  await waitFor(() => expect(NavigationService.topScreen()).toBe('KeylessAccess'));
});
