/*
 * Drives the signed-out screens as a person would, against a sandbox server and the real store.
 * The first test is one long story: each part builds on the session, the storage and the chosen
 * type that the part before left behind, so its steps can't be reordered. Between the parts the
 * screen is unmounted and opened again, because the welcome screen reads storage when it mounts.
 * The second test follows the way back from the confirmation.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { LayerHost } from '@/components/overlay/LayerHost';
import { config } from '@/core/config';
import { NavigationService, SCREEN_NAMES, type ParamList } from '@/core/navigation';
import { endSession } from '@/core/session/signOut';
import { storage } from '@/platform/storage';
import { store } from '@/shell/store';
import { press, see } from '@/testing/person';
import { startSandbox } from '@/testing/sandbox';
import { AuthenticationNavigator } from '../sign-in/AuthenticationNavigator';

const user = () => store.getState().session.user;

const navigation = createNavigationContainerRef<ParamList>();
NavigationService.setTopLevelNavigator(navigation);

async function openWelcome() {
  await render(
    <Provider store={store}>
      <NavigationContainer ref={navigation}>
        <LayerHost>
          <AuthenticationNavigator />
        </LayerHost>
      </NavigationContainer>
    </Provider>,
  );
}
/**
 * Compares the whole list, so it also proves that the other buttons are absent. Names must be
 * given in the order of the array here: Create Account, Login, Open.
 */
const seeChoices = (...names: string[]) =>
  waitFor(() =>
    expect(
      ['Create Account', 'Login', 'Open'].filter((name) => screen.queryByRole('button', { name })),
    ).toEqual(names),
  );

test('the welcome screen offers what each type of building needs', async () => {
  const sandbox = startSandbox();
  // Set before the first render, so that the navigator starts with the edition that has a session
  // for each type.
  Object.assign(config, { CUSTOM_LOGIN_FUNCTIONALITY: true, PLAY_BUILDING_ID: 3 });
  await openWelcome();
  await seeChoices('Create Account', 'Login');
  await press('Login');
  // Sending the empty form must bring up the messages of both fields at once.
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
  // `keepsKeys` leaves the stored session in place, so the reopened screen can offer Open without
  // a new sign-in.
  store.dispatch(endSession({ keepsKeys: true }));
  await openWelcome();
  await see('Logged in');
  await seeChoices('Open');
  // Another choice gives the opening up.
  sandbox.next({ path: '/api/client', delay: 200 });
  // Not awaited yet: the choice has to change while the request is on its way, and the delay of
  // 200 ms leaves time for it.
  const opening = press('Open');
  await waitFor(() => expect(sandbox.requests.at(-1)?.url).toContain('/api/client'));
  await press('LIVE');
  await seeChoices('Create Account', 'Login');
  await opening;
  // Checked after `opening` has been awaited, as an early look would find null in any case.
  expect(user()).toBeNull();
  await press('WORK');
  sandbox.next({ path: '/api/client', status: 401, message: 'Please sign in again.' });
  await press('Open');
  await see('Please sign in again.');
  // After the refusal Login joins Open, and a second try at Open can still succeed.
  await seeChoices('Login', 'Open');
  await press('Open');
  await waitFor(() => expect(user()).toMatchObject({ user: { email: 'quiet@example.com' } }));

  // As by a link: the session has ended, though its type is still stored.
  await screen.unmount();
  await store.dispatch(endSession());
  await openWelcome();
  await seeChoices('Create Account', 'Login');
  expect(screen.queryByText('Logged in')).toBeNull();

  // Only residents and trainers can go on with a session that has waited.
  await screen.unmount();
  // The role alone decides here: a stored one that can't wait counts as no session.
  await storage.setItem('@sessionWORK_role', 'Staff');
  await openWelcome();
  await seeChoices('Create Account', 'Login');
  expect(screen.queryByText('Logged in')).toBeNull();

  await screen.unmount();
  await storage.setItem('@buildingType', 'PLAY');
  await openWelcome();
  await seeChoices('Open');
  await press('Open');
  // PLAY opens without a sign-in: the user is nothing but a building, with the id 3 that was
  // configured above.
  await waitFor(() => expect(user()).toEqual({ buildingId: expect.objectContaining({ id: 3 }) }));
});

test('two crosses lead a newcomer from the confirmation to the welcome screen', async () => {
  startSandbox();
  config.CUSTOM_LOGIN_FUNCTIONALITY = true;
  await openWelcome();
  await act(() =>
    navigation.navigate(SCREEN_NAMES.AUTH_SUCCESS, { type: 'SIGN_UP', email: 'new@example.com' }),
  );
  // Screens further down the stack may have a cross as well, so the last one found is pressed.
  const pressCross = async () =>
    fireEvent.press((await screen.findAllByRole('button', { name: 'Close' })).at(-1)!);
  await pressCross();
  // The first cross leads to the sign-in form, recognised by its link, and the second to the
  // welcome screen.
  await see('Forgot password');
  await pressCross();
  expect(navigation.getCurrentRoute()?.name).toBe(SCREEN_NAMES.AUTH_MAIN);
});
