import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { FlashMessageHost } from '@/components/FlashMessageHost';
import { Text } from '@/components/Text';
import { hideMessage } from '@/core/flashMessage';
import { keepDraft } from '@/core/forms/drafts';
import { endSession } from '@/core/session/signOut';
import { selectIsLoggedIn } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { startSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import type { Trouble } from '../../../sandbox/troubles';
import { store } from '../store';
import { StartWait } from './StartWait';
import { useStartReport } from './useStartReport';

const SignedIn = () => {
  const { isReady, startAnew } = useStartReport();
  return isReady ? <Text>The app</Text> : <StartWait onRetry={startAnew} />;
};
const Root = () => (useAppSelector(selectIsLoggedIn) ? <SignedIn /> : <Text>Welcome</Text>);

const WARNING = 'Failed to retrieve all data. Please try again later.';
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

async function open(trouble: Partial<Trouble>, person = 'resident') {
  const sandbox = startSandbox();
  await signInAs(person);
  sandbox.next({ path: '/api/building', ...trouble });
  jest.useFakeTimers();
  await render(
    <Provider store={store}>
      <Root />
      <FlashMessageHost />
    </Provider>,
  );
}
afterEach(async () => {
  jest.useRealTimers();
  hideMessage();
  await store.dispatch(endSession());
});

test('a start without its building waits for half a minute at most', async () => {
  await open({ hang: true });
  await pass(29_000);
  expect(screen.queryByText('The app')).toBeNull();
  await pass(2000);
  screen.getByText('The app');
  screen.getByText(WARNING);
});

test('the app opens as soon as the server is back', async () => {
  await open({ status: 500 });
  await pass(1000);
  expect(screen.queryByText('The app')).toBeNull();
  await pass(3000);
  screen.getByText('The app');
  expect(screen.queryByText(WARNING)).toBeNull();
});

test('nobody has to wait: a long start can be left, after a question where work waits', async () => {
  await open({ hang: true });
  await act(() => keepDraft('order 1: note', 'The key is at the desk.'));
  await pass(7000);
  screen.getByText('This takes longer than usual.');
  await fireEvent.press(screen.getByRole('button', { name: 'Log out' }));
  screen.getByText(/isn't saved yet. Log out without it/);
  await fireEvent.press(screen.getByRole('button', { name: 'Yes, log out' }));
  await pass(60_000);
  screen.getByText('Welcome');
  expect(screen.queryByText(WARNING)).toBeNull();
});

test('a new try gets through where the first one hangs', async () => {
  await open({ hang: true });
  await pass(7000);
  await fireEvent.press(screen.getByRole('button', { name: 'Try again' }));
  await pass(100);
  screen.getByText('The app');
});

test.each([
  ['resident', '/api/client', 1],
  // They load no record of their own unless the building is refused.
  ['manager', '/api/', 2],
])('a %s whom the server no longer knows logs in again', async (person, path, times) => {
  await open({ path, times, status: 401, message: 'Please sign in again.' }, person);
  await pass(100);
  screen.getByText('Welcome');
  screen.getByText('Please sign in again.');
});
