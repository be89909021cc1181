import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { LayerHost } from '@/components/overlay/LayerHost';
import { logout } from '@/core/session/actions';
import { App } from '@/shell/App';
import { store } from '@/shell/store';
import { button, press, type } from '@/testing/person';
import { startSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { formatPhoneNumber, fromStored, toE164 } from './phoneNumber';
import { PhoneNumberModal } from './PhoneNumberModal';
import { PhoneNumberVerification } from './PhoneNumberVerification';
import { VERIFICATION_CODE_RESEND_TIMEOUT } from './verificationCode';

let sandbox: ReturnType<typeof startSandbox>;
beforeEach(() => {
  sandbox = startSandbox();
  sandbox.world.buildings[0].verifyPhoneNumber = true;
  Object.assign(sandbox.world.accounts[0].record, { phone: 3125550101, phoneVerified: false });
});
afterEach(() => act(() => store.dispatch(logout())));

test('verifies a phone, whatever is wrong at first', async () => {
  await act(() => signInAs('resident'));
  const onClose = jest.fn();
  await render(
    <Provider store={store}>
      <LayerHost>
        <PhoneNumberModal isVisible phoneNumber={3125550101} onClose={onClose} />
      </LayerHost>
    </Provider>,
  );
  expect(await screen.findByLabelText('Your Phone Number')).toHaveDisplayValue('+13125550101');

  await type('Your Phone Number', '+1312555');
  await press('Send Verification Code');
  expect(await screen.findByText('Please enter a valid phone number')).toBeOnTheScreen();
  await type('Your Phone Number', '+1 Tel: +1 (312) 555-0199 ');
  sandbox.next({ path: '/api/twilio-sms', status: 500 });
  await press('Send Verification Code');
  expect(await screen.findByText('Something went wrong')).toBeOnTheScreen();
  // The number itself may be right.
  expect(screen.getByLabelText('Your Phone Number').props['aria-invalid']).toBe(false);
  sandbox.next({ path: '/api/twilio-sms', lose: true });
  await press('Send Verification Code');

  await type('Verification code', '00000');
  expect(await button('Verify Phone Number')).toBeDisabled();
  // A tap between two digits must not make the next key change the wrong one.
  const cells = screen.getByLabelText('Verification code');
  await fireEvent(cells, 'selectionChange', { nativeEvent: { selection: { start: 1, end: 1 } } });
  expect(cells.props.selection).toEqual({ start: 5, end: 5 });
  const [{ to, code = '' }] = sandbox.world.sent;
  expect(to).toBe('+13125550199');
  await type('Verification code', code === '000000' ? '000001' : '000000');
  await press('Verify Phone Number');
  expect(await screen.findByText('The code is incorrect.')).toBeOnTheScreen();

  await type('Verification code', code);
  sandbox.next({ path: '/api/twilio-sms', lose: true });
  await press('Verify Phone Number');
  expect(await screen.findByText('Phone Number was successfully verified')).toBeOnTheScreen();
  const verified = { phone: 13125550199, phoneVerified: true };
  expect(store.getState().session.user).toMatchObject(verified);
  expect(sandbox.world.accounts[0].record).toMatchObject(verified);

  expect(onClose).not.toHaveBeenCalled();
  await press('Close');
  expect(onClose).toHaveBeenCalledTimes(1);
});

test('asks at the start, and not again once the sheet is closed', async () => {
  await render(<App />);
  await button('Login');
  await act(() => signInAs('resident'));
  await press('Skip');
  await waitFor(() => expect(screen.queryByLabelText('Your Phone Number')).toBeNull());
});

test('offers another code after a while', async () => {
  await act(() => signInAs('resident'));
  jest.useFakeTimers({ advanceTimers: true });
  const props = { unverifiedPhoneNumber: '+81 3-1234-5678', onReturnToPreviousStep: jest.fn() };
  await render(
    <Provider store={store}>
      <PhoneNumberVerification {...props} onSuccess={jest.fn()} />
    </Provider>,
  );
  expect(screen.queryByText('Resend the code')).toBeNull();
  await act(() => jest.advanceTimersByTime(VERIFICATION_CODE_RESEND_TIMEOUT));
  await fireEvent.press(screen.getByText('Resend the code'));
  await waitFor(() => expect(screen.queryByText('Resend the code')).toBeNull());
  expect(sandbox.world.sent).toMatchObject([{ to: '+81312345678' }]);
  jest.useRealTimers();
});

test.each([
  [3125550101, '+13125550101'],
  [13125550101, '+13125550101'],
  [442079460000, '+442079460000'],
  [null, '+1'],
  [0, '+1'],
])('starts from the stored number %p as %s', (stored, text) => {
  expect(fromStored(stored)).toBe(text);
});

test.each([
  ['+13125550101', '+1 312 555 0101'],
  ['+33612345678', '+33612345678'],
  ['+525512345678', '+525512345678'],
])('leaves room for all digits of %s', (typed, text) => {
  const press = (before: string, key: string) => formatPhoneNumber(before + key);
  expect([...typed].reduce(press, '')).toBe(text);
});

test.each([
  ['+1 312 555 0101', '+13125550101'],
  ['312 555 0101', undefined],
  ['+1 312', undefined],
  ['', undefined],
])('takes %j for %p', (text, number) => {
  expect(toE164(text)).toBe(number);
});
