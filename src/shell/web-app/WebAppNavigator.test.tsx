import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { FlashMessageHost } from '@/components/FlashMessageHost';
import { LayerHost } from '@/components/overlay/LayerHost';
import { config } from '@/core/config';
import { logout } from '@/core/session/actions';
import { appState, type AppStateName } from '@/platform/appState';
import { links } from '@/platform/links';
import { photos } from '@/platform/photos';
import type { WebPageProps } from '@/platform/webPage';
import { startSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { store } from '../store';
import { WebAppNavigator } from './WebAppNavigator';

/** What the phone's web view was last asked to show. */
let mockPage: WebPageProps | undefined;
jest.mock('@/platform/webPage', () => ({
  WebPage: (props: WebPageProps) => {
    mockPage = props;
    return null;
  },
}));

let sandbox: ReturnType<typeof startSandbox>;
const camera = { isAllowed: true };
let changeAppState = (_: AppStateName) => {};

beforeEach(() => {
  sandbox = startSandbox();
  mockPage = undefined;
  camera.isAllowed = true;
  jest.spyOn(photos.cameraPermission, 'get').mockImplementation(async () => camera.isAllowed);
  jest.spyOn(photos.cameraPermission, 'request').mockImplementation(async () => camera.isAllowed);
  jest.spyOn(appState, 'onChange').mockImplementation((handler) => {
    changeAppState = handler;
    return () => {};
  });
  Object.assign(config, { IS_PACKAGE_ROOM: true, IS_GROCERY_MARKET: false });
});
afterEach(() => store.dispatch(logout()));

async function open(person: string) {
  await signInAs(person);
  await render(
    <Provider store={store}>
      <LayerHost>
        <NavigationContainer>
          <WebAppNavigator />
        </NavigationContainer>
      </LayerHost>
      <FlashMessageHost />
    </Provider>,
  );
}

test('a manager picks a package room and gets its page, with the camera for its host alone', async () => {
  config.IS_GROCERY_MARKET = true;
  const openInBrowser = jest.spyOn(links, 'open').mockResolvedValue();
  await open('manager');

  await screen.findByText('Select Room');
  expect(screen.getByRole('button', { name: 'Save' })).toBeDisabled();
  await fireEvent.press(screen.getByRole('radio', { name: 'Package Room A' }));
  await fireEvent.press(screen.getByRole('button', { name: 'Save' }));

  const { host, origin } = new URL(mockPage?.uri ?? '');
  expect(mockPage).toMatchObject({ grantsMediaTo: host, allowsInlineMedia: true });
  expect(mockPage?.shouldOpen?.(`${origin}/shelves`)).toBe(true);
  expect(openInBrowser).not.toHaveBeenCalled();
  expect(mockPage?.shouldOpen?.('https://elsewhere.example/')).toBe(false);
  expect(openInBrowser).toHaveBeenCalledWith('https://elsewhere.example/');
});

test('without the camera there is no room, until it is allowed in the settings', async () => {
  camera.isAllowed = false;
  const openSettings = jest.spyOn(links, 'openSettings').mockResolvedValue();
  await open('manager');

  await screen.findByText('Camera permission is required to use the Package Room.');
  await fireEvent.press(screen.getByRole('button', { name: 'Grant Permission' }));
  expect(openSettings).toHaveBeenCalled();

  camera.isAllowed = true;
  await act(async () => changeAppState('active'));
  await screen.findByText('Select Room');
});

test('a resident is told who may sign in and makes way for them; nothing is loaded', async () => {
  await open('resident');
  await screen.findByText('Login as Property manager');
  expect(sandbox.requests.filter(({ url }) => url.includes('packages'))).toEqual([]);
  await fireEvent.press(screen.getByRole('button', { name: 'Log out' }));
  expect(store.getState().session.isLoggedIn).toBe(false);
});

test('a market opens at its link; a failed load can be tried again', async () => {
  Object.assign(config, { IS_PACKAGE_ROOM: false, IS_GROCERY_MARKET: true });
  sandbox.next({ path: '/api/market-shop', status: 500 });
  await open('manager');

  await fireEvent.press(await screen.findByRole('button', { name: 'Try again' }));
  await screen.findByText('Select Grocery Market');
  await fireEvent.press(screen.getByRole('radio', { name: 'Corner Greens' }));
  await fireEvent.press(screen.getByRole('button', { name: 'Save' }));
  expect(mockPage?.uri).toMatch(/Corner-Greens$/);
  expect(mockPage?.grantsMediaTo).toBeUndefined();
});
