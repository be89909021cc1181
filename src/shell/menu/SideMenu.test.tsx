import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { LayerHost } from '@/components/overlay/LayerHost';
import type { BuildingRecord } from '@/core/building/records';
import { getBuildingData, setBuilding } from '@/core/building/state';
import { logout } from '@/core/session/actions';
import { setUser } from '@/core/session/state';
import { Congratulations } from '@/features/loyalty-rewards';
import { setLoyaltySettings } from '@/features/loyalty-rewards/state/loyalty';
import { loadRewards } from '@/features/loyalty-rewards/state/rewards';
import { setIsMtPhoneAvailable } from '@/features/messaging-calls/state';
import { startSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { store } from '../store';
import { SideMenu } from './SideMenu';

const FEW = { id: 1, name: 'Larkspur House' };

let sandbox: ReturnType<typeof startSandbox>;
const navigation = { closeDrawer: jest.fn(), navigate: jest.fn() };

beforeEach(() => {
  jest.clearAllMocks();
  sandbox = startSandbox();
});
afterEach(() => store.dispatch(logout()));

async function open(person: string, building?: BuildingRecord) {
  await signInAs(person);
  if (building) {
    const { user } = store.getState().session;
    if (user) store.dispatch(setUser({ ...user, buildingId: building }));
    store.dispatch(setBuilding(building));
  } else {
    await store.dispatch(getBuildingData());
  }
  store.dispatch(setIsMtPhoneAvailable(!building));
  await render(
    <Provider store={store}>
      <LayerHost>
        <SideMenu navigation={navigation} />
        <Congratulations />
      </LayerHost>
    </Provider>,
  );
}

/** The entries in the order in which a screen reader says them, then whether there is a Home button. */
const menu = () => [
  ...screen.queryAllByRole('menuitem').map(({ props }) => props.accessibilityLabel),
  ...screen.queryAllByRole('button', { name: 'Home' }).map(() => 'HOME'),
];

// prettier-ignore
test.each([
  {
    person: 'resident',
    all: 'Community Calendar, Wellness, Pay Rent, On-Site Services, Food/Grocery Delivery, Rodazeziz Ozavodorev, Reservations, Guest Management, Amenity Pass, Keyless Access, Smart Home, Maintenance Request, Groups, Social Feed, Neighborhood Perks, Rewards, Packages, Parking, Tasks, Settings, FAQ, HOME',
    few: 'Settings, FAQ',
  },
  {
    person: 'staff',
    all: 'Maintenance, Keyless Access, Inspections, Conversations, Recent Calls, Settings, HOME',
    few: 'Conversations, Settings, HOME',
  },
  {
    person: 'manager',
    all: 'Calendar, Residents List, Keyless Access, Delivery Schedule, Groups, Maintenance, Inspections, Scan Pass, Conversations, Settings, HOME',
    few: 'Calendar, Delivery Schedule, Groups, Maintenance, Inspections, Conversations, Settings',
  },
  {
    person: 'shift',
    all: 'Calendar, Residents List, Keyless Access, Delivery Schedule, Scan Pass, Conversations, Settings, HOME',
    few: 'Calendar, Delivery Schedule, Scan Pass, Conversations, Settings',
  },
  {
    person: 'valet',
    all: 'Check In / Out, Requests, View Vehicles, Settings, HOME',
    few: 'Check In / Out, Requests, View Vehicles, Settings, HOME',
  },
  {
    person: 'trainer',
    all: 'Community Calendar, App support, Settings',
    few: 'Community Calendar, App support, Settings',
  },
])('the menu of the $person follows the building', async ({ person, all, few }) => {
  await open(person);
  expect(menu().join(', ')).toBe(all);

  await screen.unmount();
  await open(person, FEW);
  expect(menu().join(', ')).toBe(few);
});

test("an association's residents pay dues, have clubs and no FAQ", async () => {
  await open('resident', {
    ...FEW,
    isHoa: true,
    groupsAvailable: true,
    marketplaceAvailable: true,
    payRentLink: 'pay.example',
  });
  expect(menu()).toEqual(['Pay HOA Dues', 'Clubs', 'Marketplace', 'Settings']);
});

test('an entry closes the menu and returns to its screen when that is open', async () => {
  await open('resident');
  await fireEvent.press(screen.getByRole('button', { name: 'Home' }));
  expect(navigation.closeDrawer).toHaveBeenCalled();
  const target = { screen: 'HOME_PAGE' };
  await waitFor(() =>
    expect(navigation.navigate).toHaveBeenCalledWith('AppStackNavigator', target),
  );
});

test('a visit to the building page is congratulated on only when it has been credited', async () => {
  await open('resident');
  const settings = { isLoyaltySystemEnabled: true, isPointsAccumulationEnabled: true };
  await act(async () => {
    store.dispatch(setLoyaltySettings(settings));
    await store.dispatch(loadRewards());
  });
  const visit = () => fireEvent(screen.getByRole('menuitem', { name: /Ozavodorev/ }), 'pressIn');

  sandbox.next({ path: '/api/loyalty/client/activity', status: 500, message: 'Not now' });
  await visit();
  expect(await screen.findByText('Not now')).toBeOnTheScreen();
  expect(screen.queryByText(/^Congratulations!/)).toBeNull();

  // As the app does beside all screens.
  await act(() => store.dispatch(loadRewards()));
  await visit();
  expect(await screen.findByText(/^Congratulations! You received \d+ point/)).toBeOnTheScreen();
});
