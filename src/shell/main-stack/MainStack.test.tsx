import { NavigationContainer, type NavigationContainerRef } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import type { BuildingRecord } from '@/core/building/records';
import { setBuilding } from '@/core/building/state';
import { NavigationService, SCREEN_NAMES, type ScreenKey } from '@/core/navigation';
import { endSession } from '@/core/session/signOut';
import { setUser } from '@/core/session/state';
import type { AssignedChecklist } from '@/features/inspections-checklists/records';
import { setCurrentlyInCheck } from '@/features/inspections-checklists/state/checklists';
import { setConversationUser } from '@/features/messaging-calls/state';
import { startSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { store } from '../store';
import { MainStack } from './MainStack';

/** Only the stack and its headers are looked at here, whatever its screens show. */
jest.mock('../screens', () => ({ screens: new Proxy({}, { get: () => () => null }) }));

let container: NavigationContainerRef<object>;

beforeEach(() => void startSandbox());
afterEach(() => store.dispatch(endSession()));

async function open(person: string, flags: Partial<BuildingRecord> = {}) {
  const building = { id: 1, name: 'Larkspur House', chatAvailable: true, ...flags };
  await signInAs(person);
  const { user } = store.getState().session;
  if (user) store.dispatch(setUser({ ...user, buildingId: building }));
  store.dispatch(setBuilding(building));
  await render(
    <Provider store={store}>
      <NavigationContainer
        ref={(reference) => {
          if (reference) container = reference;
          NavigationService.setTopLevelNavigator(reference);
        }}
      >
        <MainStack initialRouteName={SCREEN_NAMES.APP_FAQ} />
      </NavigationContainer>
    </Provider>,
  );
}

const go = (key: ScreenKey, params?: object) =>
  act(() => NavigationService.navigate(SCREEN_NAMES[key], params as never));
const pressIcon = () => fireEvent.press(screen.getByTestId('Icon'));
const stack = () => container.getRootState()?.routes.map(({ name, params }) => [name, params]);

/** The icon, the title and what stands on the right. */
const header = () => {
  const title = screen.queryAllByRole('header').map(({ props }) => props.children);
  const chat = screen.queryByRole('button', { name: 'Chat' }) ? ['Chat'] : [];
  return [screen.getByTestId('Icon').props.accessibilityLabel, ...title, ...chat].join(' | ');
};

const service = (name: string) => ({ service: { name } });

test.each<[string, ScreenKey, object | undefined, string]>([
  ['resident', 'APP_PERKS', undefined, 'Menu | Neighborhood Perks | Chat'],
  ['resident', 'APP_FOOD_DELIVERY', undefined, 'Menu | Food/Grocery Delivery'],
  ['resident', 'APP_CHAT_ROOMS', undefined, 'Back | Conversations'],
  ['staff', 'APP_CHAT_ROOMS', undefined, 'Menu | Conversations'],
  ['staff', 'APP_MAINTENANCE', undefined, 'Menu | Service Request'],
  ['resident', 'APP_MAINTENANCE', undefined, 'Menu | Service Request | Chat'],
  ['resident', 'APP_EVENT', { eventType: 'Reminder' }, 'Close | Reminder | Chat'],
  ['resident', 'APP_EVENT', { id: 1 }, 'Close | Event Details | Chat'],
  [
    'resident',
    'APP_BOOKING',
    service('Twenty-eight letters, exactly'.slice(0, 28)),
    'Back | Twenty-eight letters, exactl | Chat',
  ],
  [
    'resident',
    'APP_BOOKING',
    service('Twenty-eight letters, exactly'),
    'Back | Twenty-eight letters, exactl... | Chat',
  ],
  // As after a reload of the page, which keeps no parameters.
  ['resident', 'APP_WEB_VIEWER', undefined, 'Back | Rodazeziz Ozavodorev | Chat'],
  ['valet', 'APP_VALET_EDIT_VEHICLE_PROFILE', { mode: 'Edit' }, 'Back | Edit Vehicle Profile'],
])('the %s opens %s with %j', async (person, key, params, expected) => {
  await open(person);
  await go(key, params);
  expect(header()).toBe(expected);
});

test('headers follow the building, the open chat and the checklist at hand', async () => {
  await open('resident', { isHoa: true, chatAvailable: false });
  await go('PAYMENTS');
  expect(header()).toBe('Menu | Pay HOA Dues');
  await go('APP_GROUPS');
  expect(header()).toBe('Menu | Clubs');

  await go('APP_CHAT_ROOM', { conversationUniqueName: '101_FDC' });
  await act(() => store.dispatch(setConversationUser({ name: 'FDC' })));
  expect(header()).toBe('Back | Front Desk Concierge');
  await pressIcon();
  expect(store.getState().chat.conversationUser).toBeNull();

  const checklist = { id: 1, type: 'move-out' } as AssignedChecklist;
  await act(() => store.dispatch(setCurrentlyInCheck(checklist)));
  await go('APP_CHECKLIST_INSPECTION_INVESTIGATE', { selectedRoomId: 1 });
  expect(await screen.findByText('Move-out Inspection')).toBeOnTheScreen();
});

test('the way back leads where it should', async () => {
  await open('resident');

  await go('APP_RESERVATIONS');
  await go('APP_CONFIRM_SUCCESS', {
    successText: 'Booked',
    redirectLink: SCREEN_NAMES.APP_RESERVATIONS,
    redirectParams: { screen: SCREEN_NAMES.APP_MY_BOOKINGS },
  });
  await pressIcon();
  expect(stack()).toEqual([
    ['FAQ', undefined],
    ['Reservations', expect.objectContaining({ screen: 'MyBookings', successText: 'Booked' })],
  ]);

  const onReturn = jest.fn();
  await go('APP_PARKING_GUEST_INFO', { onReturn });
  await pressIcon();
  expect(onReturn).toHaveBeenCalled();

  await go('APP_CHECKLIST_SIGNATURE_ADDITION', { revisionMode: true });
  await screen.findByTestId('Icon');
  await pressIcon();
  expect(stack()?.at(-1)).toEqual(['ChecklistInspection', { revisionMode: true }]);
  await pressIcon();
  expect(stack()?.at(-1)).toEqual(['Tasks', undefined]);
});

test('what opens by itself lies above a form or a call, which stay as they are', async () => {
  await open('resident');
  const push = (key: ScreenKey, params?: object) =>
    act(() => NavigationService.push(SCREEN_NAMES[key], params as never));
  await go('APP_REQUEST_MAINTENANCE', { viewMode: 'default' });
  await push('APP_PACKAGES_PENDING');
  await push('APP_PACKAGES_PENDING');
  await push('APP_REQUEST_MAINTENANCE', { viewMode: 'default', maintenanceId: '4' });
  expect(stack()).toEqual([
    ['FAQ', undefined],
    ['RequestMaintenance', { viewMode: 'default' }],
    ['APP_PACKAGES_PENDING', undefined],
    ['RequestMaintenance', { viewMode: 'default', maintenanceId: '4' }],
  ]);
});

test.each([
  [true, false, ['MarketplaceFeed']],
  [false, true, ['SocialFeed']],
  [true, true, ['SocialFeed']],
  [false, false, ['SocialFeed']],
] as const)('marketplace %s and social feed %s open %j', async (marketplace, social, expected) => {
  await open('resident', { marketplaceAvailable: marketplace, socialFeed: social });
  const feeds = (['SocialFeed', 'MarketplaceFeed'] as const).filter((name) =>
    NavigationService.knows(name),
  );
  expect(feeds).toEqual(expected);
});
