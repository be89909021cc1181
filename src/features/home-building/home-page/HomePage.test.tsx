import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { Text } from '@/components/Text';
import { getBuildingData } from '@/core/building/state';
import { config } from '@/core/config';
import { hideMessage, useFlashMessage } from '@/core/flashMessage';
import { NavigationService } from '@/core/navigation';
import { signIn } from '@/core/session/actions';
import { configureStore } from '@/core/store/configureStore';
import { appState, type AppStateName } from '@/platform/appState';
import { press, see } from '@/testing/person';
import { startSandbox } from '@/testing/sandbox';
import { HomePage } from './HomePage';
import { HomepageProvider } from './HomepageProvider';

const Stack = createNativeStackNavigator();
const Message = () => <Text>{useFlashMessage()?.message}</Text>;

const HOMEPAGE = '/api/homepage';
const FAILURE = { path: HOMEPAGE, status: 500, message: 'The server rests.' };

async function open(prepare: (sandbox: ReturnType<typeof startSandbox>) => void = () => {}) {
  const listeners = new Set<(state: AppStateName) => void>();
  jest.spyOn(appState, 'onChange').mockImplementation((listener) => {
    listeners.add(listener);
    return () => listeners.delete(listener);
  });
  const sandbox = startSandbox();
  prepare(sandbox);
  const { store } = configureStore();
  await store.dispatch(signIn('email=resident%40example.com&password=Welcome1'));
  await store.dispatch(getBuildingData());
  await render(
    <Provider store={store as never}>
      <NavigationContainer>
        <HomepageProvider>
          <Stack.Navigator>
            <Stack.Screen name="HOME_PAGE" component={HomePage} />
          </Stack.Navigator>
        </HomepageProvider>
      </NavigationContainer>
      <Message />
    </Provider>,
  );

  const asked = (path: string) => sandbox.requests.filter(({ url }) => url.includes(path)).length;
  /** The person leaves the app and comes back. */
  const comeBack = () =>
    act(async () => {
      for (const state of ['background', 'active'] as const) {
        listeners.forEach((listener) => listener(state));
      }
    });
  return { ...sandbox, asked, comeBack };
}

const titles = () => screen.getAllByRole('header').map(({ props }) => props.children);

afterEach(() => {
  hideMessage();
  config.APP_NAME = 'Ostrevin';
  jest.restoreAllMocks();
});

test.each([
  ['Ostrevin', ['Amenities', 'Services', 'Transportation', 'Explore']],
  ['Other', ['Transportation', 'Explore', 'Services', 'Amenities']],
])('%s shows what is switched on and has content', async (brand, expected) => {
  config.APP_NAME = brand;
  await open(({ world }) => {
    Object.assign(world.settings[1].homePage, {
      positions: [
        'buildingImage',
        'chat',
        'transport',
        'explore',
        'services',
        'amenities',
        'announcements',
        'neighborhoodPerks',
      ].map((widget) => ({ widget })),
      announcementsEnabled: false,
      neighborhoodPerks: {},
      chatEnabled: true,
      chat: { 1: {} },
      exploreEnabled: true,
      explore: { 1: {} },
    });
  });
  await see('Amenities');
  expect(titles()).toEqual(['Maya', ...expected]);
});

test('the large buttons lead to what the building has', async () => {
  await open(({ world }) => {
    const off = { rentAvailable: false, maintenanceRequestAvailable: false, guestAccess: false };
    Object.assign(world.buildings[0], off);
  });
  await see('Reservations');
  for (const name of ['Rent', 'Maintenance', 'Visitors']) {
    expect(screen.queryByRole('button', { name })).toBeNull();
  }
});

test('a first load that failed can be tried again; later ones keep what is there', async () => {
  const { next, comeBack, asked } = await open(({ next: prepare }) => prepare(FAILURE));
  await see('The server rests.');
  await press('Try again');
  await see('Amenities');

  next(FAILURE);
  const before = asked(HOMEPAGE);
  // An answer as young as the first one would do.
  const later = Date.now() + 60_000;
  jest.spyOn(Date, 'now').mockReturnValue(later);
  await comeBack();
  await waitFor(() => expect(asked(HOMEPAGE)).toBe(before + 1));
  expect(titles()).toContain('Amenities');
  expect(screen.queryByText('The server rests.')).toBeNull();
});

test('what is missing comes by itself once the server is back, however often somebody has pressed', async () => {
  const { clearTroubles, asked } = await open(({ next }) => {
    next({ ...FAILURE, times: 99 });
    jest.spyOn(console, 'warn').mockImplementation();
  });
  for (let presses = 0; presses < 5; presses += 1) await press('Try again');
  // On the page, and for a while in a message.
  await screen.findAllByText('The server rests.');
  clearTroubles();
  const before = asked(HOMEPAGE);
  await see('Amenities');
  // None, if one was on its way.
  expect(asked(HOMEPAGE) - before).toBeLessThanOrEqual(1);
});

test('a failed request never reads as "nothing there"', async () => {
  await open(({ next }) => {
    next({ path: '/api/training', status: 500 });
    next({ path: '/api/tv-app', status: 500 });
  });
  await waitFor(() => expect(screen.getAllByText(/could not be loaded yet/)).toHaveLength(2));
  await see('Courtyard market');
  await see('Morgan station');
});

test('an entry whose record is gone is left out, and all others show', async () => {
  await open(({ world }) => {
    const { homePage } = world.settings[1];
    const gone = { 1: { position: 1, data: null } };
    Object.assign(homePage.services as object, gone);
    Object.assign(homePage.announcements as object, { 1: null });
    Object.assign(homePage, { amenities: null, neighborhoodPerks: gone });
  });
  await see('Dog walking');
  expect(titles()).toEqual([
    'Maya',
    'Announcements',
    'Upcoming Events',
    'Services',
    'Transportation',
    'Rodazeziz Ozavodorev',
  ]);
});

test('an announcement to the whole building opens, also where the server names no group', async () => {
  await open(({ world }) => {
    const { announcements } = world.settings[1].homePage;
    delete (announcements as Record<string, { groupId?: number | null }>)[40].groupId;
  });
  const navigate = jest.spyOn(NavigationService, 'navigate').mockImplementation();
  await press(/Fire drill/);
  const post = { groupId: null, id: 40 };
  expect(navigate).toHaveBeenCalledWith('GroupPostView', expect.objectContaining({ post }));
});

test('events are asked for on each return and each day, departures as soon as none lies ahead', async () => {
  const { asked, comeBack } = await open();
  await see('Courtyard market');
  await see('Fulton Market in photographs');
  await see('Morgan station');

  const now = Date.now();
  const clock = jest.spyOn(Date, 'now').mockReturnValue(now + 10_000);
  await comeBack();
  // Once a day, also what began earlier.
  expect([asked('/training/'), asked('/transit')]).toEqual([3, 1]);

  clock.mockReturnValue(now + 24 * 60 * 60_000);
  await comeBack();
  expect([asked('/training/'), asked('/transit')]).toEqual([6, 2]);
});

test('nobody goes to an event that was canceled', async () => {
  await open();
  await see('Rooftop concert');
  await see(/Cancelled$/);
});
