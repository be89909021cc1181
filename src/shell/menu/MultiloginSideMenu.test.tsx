import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { LayerHost } from '@/components/overlay/LayerHost';
import { setBuilding } from '@/core/building/state';
import { config } from '@/core/config';
import { keepDraft } from '@/core/forms/drafts';
import { DeviceStorageKeys } from '@/core/session/sessionKeys';
import { endSession } from '@/core/session/signOut';
import { storage } from '@/platform/storage';
import { startSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { store } from '../store';
import { MultiloginSideMenu } from './MultiloginSideMenu';

const { BUILDING_TYPE, LOGGED_IN_BUILDING_TYPE } = DeviceStorageKeys;
const navigation = { closeDrawer: jest.fn(), navigate: jest.fn() };

beforeEach(async () => {
  startSandbox();
  Object.assign(config, { CUSTOM_LOGIN_FUNCTIONALITY: true, PLAY_BUILDING_ID: 2 });
  await storage.setItem(BUILDING_TYPE, 'LIVE');
});
afterEach(async () => {
  await act(() => store.dispatch(endSession()));
  await storage.removeItem(LOGGED_IN_BUILDING_TYPE);
});

async function open(person: string) {
  await signInAs(person);
  store.dispatch(setBuilding({ id: 1, name: 'Larkspur House' }));
  await render(
    <Provider store={store}>
      <MultiloginSideMenu navigation={navigation} />
      <LayerHost />
    </Provider>,
  );
}
const entries = () =>
  screen.queryAllByRole('menuitem').map(({ props }) => props.accessibilityLabel);

test.each([
  [
    'resident',
    'Pay Rent, Food/Grocery Delivery, Amenity Pass, Smart Home, Groups, Rewards, Packages, Parking, Tasks, Settings, FAQ',
  ],
  ['staff', 'Keyless Access, Conversations, Recent Calls, Settings'],
  ['shift', 'Calendar, Delivery Schedule, Scan Pass, Conversations, Settings'],
  ['valet', ''],
])('the %s finds more here than the building has', async (person, expected) => {
  await open(person);
  expect(entries().join(', ')).toBe(expected);
});

test('another kind of building opens at once, or asks for a sign-in', async () => {
  await open('resident');
  await fireEvent.press(screen.getByRole('button', { name: 'PLAY' }));
  await waitFor(() =>
    expect(entries()).toEqual(['Community Calendar', 'Neighborhood Perks', 'Rodazeziz Ozavodorev']),
  );
  expect(store.getState().session.isLoggedIn).toBe(true);

  // The session that was left can be opened again.
  await fireEvent.press(screen.getByRole('button', { name: 'LIVE' }));
  await waitFor(() => expect(entries()).toContain('Settings'));

  // What isn't saved would go.
  await act(() => keepDraft('order 1: note', 'The key is at the desk.'));
  await fireEvent.press(screen.getByRole('button', { name: 'WORK' }));
  await fireEvent.press(await screen.findByRole('button', { name: 'Leave' }));
  await waitFor(() => expect(store.getState().session.isLoggedIn).toBe(false));
  expect(await storage.getItem(BUILDING_TYPE)).toBe('WORK');
});
