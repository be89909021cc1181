import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { LayerHost } from '@/components/overlay/LayerHost';
import { config } from '@/core/config';
import { logout } from '@/core/session/actions';
import { readRole } from '@/core/session/sessionKeys';
import { store } from '@/shell/store';
import { button, press, see, type } from '@/testing/person';
import { startSandbox } from '@/testing/sandbox';
import { AuthenticationNavigator } from '../sign-in/AuthenticationNavigator';
import { getGuestKeys } from './api';

test('a visitor signs in with a code from an e-mail and gets a key', async () => {
  const { world } = startSandbox();
  config.VISITORS_APP_SALTO_SPACE = true;
  await render(
    <Provider store={store}>
      <NavigationContainer>
        <LayerHost>
          <AuthenticationNavigator />
        </LayerHost>
      </NavigationContainer>
    </Provider>,
  );
  await press('Login');

  await type('Email', 'nobody');
  expect(await button('Sign In')).toBeDisabled();
  await fireEvent(screen.getByLabelText('Email'), 'submitEditing');
  await see('User with this email is not found.');
  await type('Email', 'visitor@example.com');
  await press('Sign In');
  await see('Your verification code was sent to your e-mail.');

  const code = String(world.sent.at(-1)?.code);
  await type('6-digit Code', code.slice(1));
  expect(await button('Verify')).toBeDisabled();
  await type('6-digit Code', code === '000000' ? '000001' : '000000');
  await press('Verify');
  await see('Wrong code. Please try again.');
  await type('6-digit Code', code);
  await press('Verify');
  await see('Login successful');

  expect(await readRole()).toBe('Guest');
  const { session, keylessAccess } = store.getState();
  expect(session).toMatchObject({ isLoggedIn: true, user: null });
  expect(keylessAccess.saltoSpace.addressData).toMatchObject({ zipCode: '60607' });
  expect((await getGuestKeys()).data[0].BinaryData).toBeTruthy();
  await act(() => store.dispatch(logout()));
  await expect(getGuestKeys()).rejects.toBe('Please sign in again.');
});
