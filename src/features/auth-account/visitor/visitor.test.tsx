import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { LayerHost } from '@/components/overlay/LayerHost';
import { config } from '@/core/config';
import { outdated } from '@/core/requests/answers';
import { logout } from '@/core/session/actions';
import { readRole } from '@/core/session/sessionKeys';
import { getGuestKeys } from '@/features/door-access/api';
import { VisitorAccess } from '@/features/door-access/keyless/VisitorAccess';
import { disconnectSaltoSpace } from '@/features/door-access/state/keylessAccess';
import { store } from '@/shell/store';
import { button, press, see, type } from '@/testing/person';
import { startSandbox } from '@/testing/sandbox';
import { AuthenticationNavigator } from '../sign-in/AuthenticationNavigator';

test('a visitor signs in with a code from an e-mail and gets a key', async () => {
  const sandbox = startSandbox();
  const sentCode = () => String(sandbox.world.sent.at(-1)?.code);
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

  await type('6-digit Code', '12345');
  expect(await button('Verify')).toBeDisabled();
  await type('6-digit Code', sentCode() === '000000' ? '000001' : '000000');
  await press('Verify');
  await see('Wrong code. Please try again.');
  // A full field would not take the new code.
  await press('Resend the code', 'link');
  await waitFor(() => expect(screen.getByLabelText('6-digit Code')).toHaveDisplayValue(''));
  await type('6-digit Code', `Code: ${sentCode().replace(/.../, '$& ')}`);

  // Whoever leaves before the answer stays out.
  sandbox.next({ path: '/api/client/guest/verify', delay: 600 });
  const verifying = press('Verify');
  await waitFor(() => expect(sandbox.requests.at(-1)?.url).toContain('verify'));
  await press('Close');
  await verifying;
  expect([store.getState().session.isLoggedIn, await readRole()]).toEqual([false, null]);

  await press('Login');
  await type('Email', 'visitor@example.com');
  // The code comes all the same.
  sandbox.next({ path: '/api/client/guest/code', lose: true });
  await press('Sign In');
  // The code was right, and is used up.
  sandbox.next({ path: '/api/client/guest/verify', lose: true });
  await type('6-digit Code', sentCode());
  await press('Verify');
  await see('No answer has come. Please have a new code sent.');
  await press('Resend the code', 'link');
  await waitFor(() => expect(screen.getByLabelText('6-digit Code')).toHaveDisplayValue(''));
  await type('6-digit Code', sentCode());
  await press('Verify');
  await see('Login successful');

  expect(await readRole()).toBe('Guest');
  const { session, keylessAccess } = store.getState();
  expect(session).toMatchObject({ isLoggedIn: true, user: null });
  expect(keylessAccess.saltoSpace.addressData).toMatchObject({ zipCode: '60607' });
  expect((await getGuestKeys()).data[0].BinaryData).toBeTruthy();

  // A new start of the app knows the address, too.
  await act(() => store.dispatch(disconnectSaltoSpace()));
  await render(
    <Provider store={store}>
      <NavigationContainer>
        <VisitorAccess />
      </NavigationContainer>
    </Provider>,
  );
  await see('1200 West Fulton Market, 60607');
  await button('OPEN LOCK, Salto Space Key');
  for (const guest of sandbox.world.guests) guest.keyAccess = false;
  await act(() => outdated('guest-keys'));
  await see('There is no doors to open or key to activate.');
  await act(() => store.dispatch(logout()));
  await expect(getGuestKeys()).rejects.toThrow('Please sign in again.');
});
