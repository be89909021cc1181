import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { format } from 'date-fns/format';
import { NavigationService } from '@/core/navigation';
import { store } from '@/shell/store';
import { codeFrom, startDoors } from '@/testing/doors';
import { leaveApp, openScreen } from '@/testing/openScreen';
import { press, see, type } from '@/testing/person';
import { saveKeylessRefreshToken } from '../api';
import { setButterflymxAccessToken } from '../state/keylessAccess';
import { getButterflyMXAccessToken } from '../vendors/butterflymx/api';
import { restoreLogins } from '../vendors/logins';

let sandbox: ReturnType<typeof startDoors>;
beforeEach(() => {
  sandbox = startDoors();
  // Nobody is congratulated in between.
  sandbox.world.buildings[0].loyaltyAvailable = false;
});
afterEach(leaveApp);

/** The visitors' keys, as they are once the resident has signed in to the intercom. */
async function openKeys() {
  await openScreen('resident', 'HOME_PAGE');
  const code = await codeFrom(sandbox, 'butterflymx/oauth/authorize?');
  const { refreshToken } = await getButterflyMXAccessToken(code);
  await saveKeylessRefreshToken('bmx', refreshToken);
  await act(() => store.dispatch(restoreLogins(['butterflymx'])));
  await waitFor(() =>
    expect(store.getState().keylessAccess.butterflymx.keychains).not.toHaveLength(0),
  );
  await act(() => NavigationService.navigate('KeylessVisitorAccess'));
}

async function pick(field: RegExp, date: Date) {
  await press(field);
  await fireEvent(await screen.findByTestId('DatePicker'), 'change', {
    nativeEvent: { timestamp: Number(date) },
  });
  await press('OK');
  await waitFor(() => expect(screen.queryByTestId('DatePicker')).toBeNull());
}

test('a resident makes an overnight key and sends it to a visitor', async () => {
  await openKeys();
  await press('New Keychain');
  await type('Name of this Key', 'Night nurse');
  await press('Garage Gate', 'checkbox');
  const inDays = (days: number, hour: number) => {
    const date = new Date();
    date.setDate(date.getDate() + days);
    date.setHours(hour, 0, 0, 0);
    return date;
  };
  await pick(/^Start date/, inDays(1, 12));
  await pick(/^Start time/, inDays(0, 22));
  await pick(/^End date/, inDays(2, 12));
  await pick(/^End time/, inDays(0, 6));
  // It has taken so long that the intercom's token has expired.
  await act(() => void store.dispatch(setButterflymxAccessToken('expired')));
  await press('Create Keychain');
  const tomorrow = format(inDays(1, 22), 'MM/dd/yyyy');
  await see(`Start Time - ${tomorrow} 22:00 PM`);

  await press('Details of Night nurse');
  await press('Share Key Now');
  await type('Enter name for virtual key:', 'Anna');
  for (const [receiver, error] of [
    ['312555014', 'Invalid phone number'],
    ['+13125550142', 'Invalid phone number'],
    ['anna@example', 'Invalid email address'],
  ]) {
    await type('Enter phone numer or e-mail:', receiver);
    await press('Send Key');
    await see(error);
  }
  await type('Enter phone numer or e-mail:', 'anna@example.com');
  await press('Send Key');
  await see('The key was successfully sent');
  expect(sandbox.world.sent.at(-1)).toMatchObject({ to: 'anna@example.com' });
});
