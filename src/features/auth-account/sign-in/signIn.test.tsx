import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { FlashMessageHost } from '@/components/FlashMessageHost';
import { hideMessage } from '@/core/flashMessage';
import { endSession } from '@/core/session/signOut';
import { store } from '@/shell/store';
import { startSandbox } from '@/testing/sandbox';
import { AuthenticationNavigator } from './AuthenticationNavigator';

let sandbox: ReturnType<typeof startSandbox>;
beforeEach(async () => {
  sandbox = startSandbox();
  await render(
    <Provider store={store}>
      <NavigationContainer>
        <AuthenticationNavigator />
        <FlashMessageHost />
      </NavigationContainer>
    </Provider>,
  );
  await press('Login');
});
afterEach(async () => {
  hideMessage();
  await store.dispatch(endSession());
});

const press = async (name: string) =>
  fireEvent.press((await screen.findAllByRole('button', { name })).at(-1)!);
const type = async (field: string, text: string) =>
  fireEvent.changeText(await screen.findByTestId(field), text);
const checks = () => sandbox.requests.filter(({ url }) => url.endsWith('/user/status'));
const account = () => store.getState().session.user?.user.email;

async function signInAs(name: string) {
  await type('email', `${name}@example.com`);
  await press('Next');
  await type('password', 'Welcome1');
  await press('Login');
}

test('an address that cannot go on is told why', async () => {
  await press('Next');
  await screen.findByText('Email is required');
  await type('email', 'nobody');
  await screen.findByText('Invalid email format');
  await type('email', 'nobody@example');
  await screen.findByText('Email must contain a valid domain');
  expect(checks()).toHaveLength(0);

  await type('email', 'nobody@example.com');
  await press('Next');
  await screen.findByText(/we don't have an account associated with this email/);
  await type('email', 'deactivated@example.com');
  expect(screen.queryByText(/we don't have an account/)).toBeNull();
  await press('Next');
  await screen.findByText(/Your account has been deactivated/);

  sandbox.next({ path: '/api/user/status', status: 500 });
  jest.spyOn(console, 'warn').mockImplementationOnce(() => {});
  await type('email', 'resident@example.com');
  await press('Next');
  await screen.findByText('Something went wrong');
});

test('the answer for an address that was changed meanwhile does not count', async () => {
  sandbox.next({ path: '/api/user/status', delay: 100 });
  await type('email', 'nobody@example.com');
  await press('Next');
  await press('Next');
  await type('email', 'resident@example.com');
  await press('Next');
  await screen.findByText('You are signing in with the email:');
  await new Promise((resolve) => setTimeout(resolve, 150));
  expect(screen.queryByText(/we don't have an account/)).toBeNull();
  expect(checks()).toHaveLength(2);
});

test('whoever gets no answer is told, and gets through with another press', async () => {
  sandbox.next({ path: '/api/user/status', hang: true });
  await type('email', 'resident@example.com');
  jest.useFakeTimers();
  await press('Next');
  await act(() => jest.advanceTimersByTimeAsync(8000));
  jest.useRealTimers();
  await screen.findByText('This takes longer than usual. Please try again.');
  await press('Next');
  await screen.findByText('You are signing in with the email:');
});

test('a wrong password of any length says so and stays in its field', async () => {
  await type('email', 'resident@example.com');
  await press('Next');
  await type('password', 'a&b=c%+');
  await press('Login');
  await screen.findByText('The email or password is incorrect.');
  expect(screen.getByTestId('password').props.value).toBe('a&b=c%+');
  expect(await sandbox.requests.at(-1)?.text()).toBe(
    'email=resident%40example.com&password=a%26b%3Dc%25%2B',
  );
  expect(screen.getByTestId('password').props.maxLength).toBeUndefined();

  await fireEvent.press(screen.getByRole('link', { name: 'Forgot password' }));
  await screen.findByRole('button', { name: 'Send Verification Email' });
  await waitFor(() => expect(screen.queryByText('The email or password is incorrect.')).toBeNull());
});

test('a sign-in that was left never takes the place of the next one', async () => {
  sandbox.next({ path: '/api/session', delay: 300 });
  await signInAs('resident');
  await press('Go back');
  await signInAs('quiet');
  await waitFor(() => expect(account()).toBe('quiet@example.com'));
  await new Promise((resolve) => setTimeout(resolve, 400));
  expect(account()).toBe('quiet@example.com');
});
