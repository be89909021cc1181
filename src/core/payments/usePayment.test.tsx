import { NavigationContainer, type NavigationContainerRef } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, useState } from 'react';
import { Provider } from 'react-redux';
import { Button } from '@/components/Button';
import { LayerHost } from '@/components/overlay/LayerHost';
import { PaymentDialog } from '@/components/payments/PaymentDialog';
import { hideMessage } from '@/core/flashMessage';
import { SCREEN_NAMES } from '@/core/navigation';
import { withoutClosed } from '@/core/navigation/moveOn';
import { RequestFailure, type Outcome } from '@/core/requests/failures';
import { configureStore } from '@/core/store/configureStore';
import { press, see } from '@/testing/person';
import { forgetPayment, isPaymentUnderWay, rememberPayment } from './interrupted';
import { usePayment } from './usePayment';

const { PAYMENTS, PAY_NOW, CHECK_PAYMENT_METHODS, PAYMENTS_SUCCESS_PAYMENT } = SCREEN_NAMES;
const BILLS = [PAY_NOW, CHECK_PAYMENT_METHODS];

const look = jest.fn<Promise<number>, []>();
const lookAtRest = jest.fn<Promise<object>, []>();
const send = jest.fn<Promise<string>, []>();
const findLost = jest.fn<Promise<string | undefined>, []>();
const accepted = jest.fn();

function Pay() {
  const [price, setPrice] = useState(30);
  const lookAtPrice = async () => {
    const newest = await look();
    setPrice(newest);
    return { price: newest };
  };
  const payment = usePayment({
    shown: { price, card: undefined },
    look: () => [lookAtPrice(), lookAtRest()],
    send,
    findLost,
    onAccepted: (answer, moveOn) => {
      accepted(answer);
      moveOn(PAYMENTS_SUCCESS_PAYMENT);
      throw new Error('The receipt could not be stored');
    },
    closing: BILLS,
    wayOut: PAYMENTS,
  });
  return (
    <>
      <Button disabled={payment.isOver} onPress={() => void payment.pay()}>
        {`Pay $${price}`}
      </Button>
      <PaymentDialog payment={payment} />
    </>
  );
}

const Stack = createNativeStackNavigator();
const Empty = () => null;
const container = createRef<NavigationContainerRef<Record<string, undefined>>>();
const openScreens = () => container.current?.getRootState()?.routes.map(({ name }) => name);

beforeEach(async () => {
  [look, lookAtRest, send, findLost, accepted].forEach((mock) => mock.mockReset());
  look.mockResolvedValue(30);
  lookAtRest.mockResolvedValue({});
  await forgetPayment();
  const routes = [PAYMENTS, ...BILLS].map((name) => ({ name }));
  const { store } = configureStore();
  await render(
    <Provider store={store as never}>
      <LayerHost>
        <NavigationContainer ref={container} initialState={{ routes }}>
          <Stack.Navigator>
            <Stack.Screen name={PAYMENTS} component={Empty} />
            <Stack.Screen name={PAY_NOW} component={Empty} />
            <Stack.Screen name={CHECK_PAYMENT_METHODS} component={Pay} />
            <Stack.Screen name={PAYMENTS_SUCCESS_PAYMENT} component={Empty} />
          </Stack.Navigator>
        </NavigationContainer>
      </LayerHost>
    </Provider>,
  );
});
afterEach(() => act(hideMessage));

const UNKNOWN = /Your payment may have gone through/;

test('sends once, lets nobody leave meanwhile, and leaves no way back to what was paid', async () => {
  let answer = (_: string) => {};
  send.mockReturnValue(new Promise((resolve) => (answer = resolve)));
  await press(/^Pay/);
  await see('Sending your payment');
  await fireEvent.press(screen.getByRole('button', { name: /^Pay/, hidden: true }));
  await act(() => container.current?.goBack());
  expect(openScreens()).toEqual([PAYMENTS, ...BILLS]);

  await act(async () => answer('receipt'));
  expect(send).toHaveBeenCalledTimes(1);
  expect(accepted).toHaveBeenCalledWith('receipt');
  expect(openScreens()).toEqual([PAYMENTS, PAYMENTS_SUCCESS_PAYMENT]);
  expect(screen.queryByText(/could not be stored/)).toBeNull();
});

test.each<[Outcome, string]>([
  ['refused', 'Your card was declined.'],
  ['unsent', 'You are offline. Nothing was charged.'],
])('tells of a payment that was %s, and it can be tried again', async (outcome, text) => {
  send.mockRejectedValueOnce(new RequestFailure(outcome, { message: 'Your card was declined.' }));
  await press(/^Pay/);
  await see(text);
  send.mockResolvedValue('receipt');
  await press(/^Pay/);
  expect(accepted).toHaveBeenCalledTimes(1);
});

test.each<[string, unknown]>([
  ['gave no answer', new RequestFailure('unanswered')],
  ['broke down', new RequestFailure('failed', { status: 500 })],
  ['broke down and said so', new RequestFailure('refused', { status: 500, message: 'Sorry' })],
  ['sent what nobody can read', new TypeError('data is null')],
])('leads out of a payment for which the server %s', async (_, failure) => {
  send.mockRejectedValue(failure);
  await press(/^Pay/);
  await see(UNKNOWN);
  await act(() => container.current?.goBack());
  expect(openScreens()).toEqual([PAYMENTS, ...BILLS]);
  await press('Close');
  expect(openScreens()).toEqual([PAYMENTS]);
  expect(accepted).not.toHaveBeenCalled();
});

test('finds a payment whose answer got lost in the list of its caller', async () => {
  send.mockRejectedValue(new RequestFailure('unanswered'));
  findLost.mockResolvedValue('found');
  await press(/^Pay/);
  expect(accepted).toHaveBeenCalledWith('found');
  expect(screen.queryByText(UNKNOWN)).toBeNull();
});

test('sends nothing at a price that nobody has seen, and a look that fails stops nobody', async () => {
  look.mockResolvedValueOnce(80);
  lookAtRest.mockRejectedValueOnce(new RequestFailure('failed', { status: 500 }));
  await press(/^Pay/);
  await see('The price has changed. Nothing was charged.');
  expect(send).not.toHaveBeenCalled();
  look.mockRejectedValue(new RequestFailure('unanswered'));
  send.mockResolvedValue('receipt');
  await press('Pay $80');
  expect(accepted).toHaveBeenCalledTimes(1);
});

test('only what was sent leaves a mark, or a reload would tell of a payment', async () => {
  look.mockReturnValueOnce(new Promise(() => {}));
  await press(/^Pay/);
  expect(await isPaymentUnderWay()).toBe(false);
});

test('sends nothing after a payment of which nobody has read the end', async () => {
  await rememberPayment();
  await press(/^Pay/);
  await see(UNKNOWN);
  expect(send).not.toHaveBeenCalled();
});

test('keeps the screens of a payment closed when a browser goes forward to them', async () => {
  const before = container.current?.getRootState();
  send.mockResolvedValue('receipt');
  await press(/^Pay/);
  expect(withoutClosed({ state: before }).state?.routes).toEqual([before?.routes[0]]);
});
