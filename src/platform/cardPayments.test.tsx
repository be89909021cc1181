import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { createCardToken } from '@/core/payments/createCardToken';
import { CardField, CardPaymentProvider, NO_ENTRY } from './cardPayments';

const mockSdk = {
  CardField: (field: object) => <View testID="vendorField" {...field} />,
  initStripe: jest.fn(),
  createToken: jest.fn(),
};
jest.mock('@stripe/stripe-react-native', () => mockSdk);

const onChange = jest.fn();
const fields = (names: string[], publishableKey = 'pk_test') => (
  <CardPaymentProvider publishableKey={publishableKey}>
    {names.map((name) => (
      <CardField key={name} onChange={(entry) => onChange(name, entry)} />
    ))}
  </CardPaymentProvider>
);
const shown = () => screen.queryAllByTestId('vendorField');
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('draws one card field, once the SDK knows its key, and the next when that one is gone', async () => {
  await render(fields([], ''));
  await screen.rerender(fields(['account'], ''));
  expect(screen.getByText(/can’t take cards/)).toBeOnTheScreen();

  let start = () => {};
  mockSdk.initStripe.mockReturnValue(new Promise<void>((resolve) => (start = resolve)));
  await screen.rerender(fields(['account']));
  expect(shown()).toHaveLength(0);
  await act(async () => start());
  const [first] = shown();
  await fireEvent(first, 'cardChange', { complete: true, last4: '4242' });
  expect(onChange).toHaveBeenLastCalledWith('account', { isComplete: true, last4: '4242' });

  // Another one opens above it: what was typed below is gone with its field.
  await screen.rerender(fields(['account', 'event']));
  expect(shown()).toHaveLength(0);
  expect(onChange).toHaveBeenCalledWith('account', NO_ENTRY);
  await pass(300);
  expect(shown()).toHaveLength(1);
  await screen.rerender(fields(['account']));
  expect(shown()).toHaveLength(0);
  await pass(300);
  expect(shown()).toHaveLength(1);
});

test.each([
  [
    { error: { message: 'Your card was declined.', type: 'card_error' } },
    'Your card was declined.',
  ],
  [
    { error: { message: 'No', type: 'card_error', declineCode: 'live_mode_test_card' } },
    'Invalid card added',
  ],
  [{ error: { message: 'IOException during API request' } }, /^The card could not be checked/],
  [{ token: {} }, 'Stripe token creation failed.'],
])('tells why %j gives no token', async (answer, message) => {
  mockSdk.createToken.mockResolvedValue(answer);
  await expect(createCardToken()).rejects.toMatchObject({ outcome: 'refused', message });
});
