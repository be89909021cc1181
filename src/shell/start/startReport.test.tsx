import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { FlashMessageHost } from '@/components/FlashMessageHost';
import { Text } from '@/components/Text';
import { hideMessage } from '@/core/flashMessage';
import { signIn } from '@/core/session/actions';
import { endSession } from '@/core/session/signOut';
import { selectIsLoggedIn } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { signInBody } from '@/features/auth-account/sign-in/signInBody';
import { startSandbox } from '@/testing/sandbox';
import { store } from '../store';
import { useStartReport } from './useStartReport';

const SignedIn = () => <Text>{useStartReport() ? 'The app' : 'Waiting'}</Text>;
const Root = () => (useAppSelector(selectIsLoggedIn) ? <SignedIn /> : <Text>Welcome</Text>);

const WARNING = 'Failed to retrieve all data. Please try again later.';
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

beforeEach(async () => {
  const sandbox = startSandbox();
  await store.dispatch(signIn(signInBody('resident@example.com', 'Welcome1')));
  sandbox.next({ path: '/api/notification', status: 500 });
  jest.useFakeTimers();
  await render(
    <Provider store={store}>
      <Root />
      <FlashMessageHost />
    </Provider>,
  );
  await pass(29_000);
  screen.getByText('Waiting');
});
afterEach(async () => {
  jest.useRealTimers();
  hideMessage();
  await store.dispatch(endSession());
});

test('a start with a load that failed ends after half a minute, with a warning', async () => {
  await pass(2000);
  screen.getByText('The app');
  screen.getByText(WARNING);
});

test('nothing of the start happens after a sign-out', async () => {
  await act(async () => void store.dispatch(endSession()));
  await pass(2000);
  screen.getByText('Welcome');
  expect(screen.queryByText(WARNING)).toBeNull();
});
