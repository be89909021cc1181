import { NavigationContainer } from '@react-navigation/native';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { LayerHost } from '@/components/overlay/LayerHost';
import { config } from '@/core/config';
import { endSession } from '@/core/session/signOut';
import { store } from '@/shell/store';
import { storage } from '@/platform/storage';
import { press, see } from '@/testing/person';
import { startSandbox } from '@/testing/sandbox';
import { AuthenticationNavigator } from '../sign-in/AuthenticationNavigator';

const user = () => store.getState().session.user;

async function openWelcome() {
  await render(
    <Provider store={store}>
      <NavigationContainer>
        <LayerHost>
          <AuthenticationNavigator />
        </LayerHost>
      </NavigationContainer>
    </Provider>,
  );
}
const seeChoices = (...names: string[]) =>
  waitFor(() =>
    expect(
      ['Create Account', 'Login', 'Open'].filter((name) => screen.queryByRole('button', { name })),
    ).toEqual(names),
  );

test('the welcome screen offers what each type of building needs', async () => {
  const sandbox = startSandbox();
  Object.assign(config, { CUSTOM_LOGIN_FUNCTIONALITY: true, PLAY_BUILDING_ID: 3 });
  await openWelcome();
  await seeChoices('Create Account', 'Login');
  await press('Login');
  await press('Sign In');
  await see('Email is required');
  await see('Password is required');
  await fireEvent.changeText(screen.getByLabelText('Email'), 'quiet@example.com');
  await fireEvent.changeText(screen.getByLabelText('Password'), 'wrong');
  await press('Sign In');
  await see('The email or password is incorrect.');
  await fireEvent.changeText(screen.getByLabelText('Password'), 'Welcome1');
  await press('Sign In');
  await see('Login successful');

  // As by the menu: the session waits.
  await screen.unmount();
  store.dispatch(endSession({ keepsKeys: true }));
  await openWelcome();
  await see('Logged in');
  await seeChoices('Open');
  sandbox.next({ path: '/api/client', status: 401, message: 'Please sign in again.' });
  await press('Open');
  await see('Please sign in again.');
  await seeChoices('Login', 'Open');
  await press('Open');
  await waitFor(() => expect(user()).toMatchObject({ user: { email: 'quiet@example.com' } }));

  // As by a link: the session has ended, though its type is still stored.
  await screen.unmount();
  await store.dispatch(endSession());
  await openWelcome();
  await seeChoices('Create Account', 'Login');
  expect(screen.queryByText('Logged in')).toBeNull();

  await screen.unmount();
  await storage.setItem('@buildingType', 'PLAY');
  await openWelcome();
  await seeChoices('Open');
  await press('Open');
  await waitFor(() => expect(user()).toEqual({ buildingId: expect.objectContaining({ id: 3 }) }));
});
