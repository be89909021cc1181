import { act, fireEvent, renderHook, screen } from '@testing-library/react-native';
import { config } from '@/core/config';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { leaveApp, openScreen } from '@/testing/openScreen';
import { press, see } from '@/testing/person';
import { startSandbox } from '@/testing/sandbox';
import { dishes } from '../../../../sandbox/data/services-payments-food';
import { readStoreMessage } from '../data/foodOrder';
import { extractStreetNumberAndName } from '../data/storeAddress';
import { formatTimerCountdown, useTimer } from './useTimer';

jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));

const ORIGIN = 'http://sandbox.example';

let sandbox: ReturnType<typeof startSandbox>;
beforeEach(() => {
  sandbox = startSandbox();
  Object.assign(config, {
    MEALME_STORE_URL: `${ORIGIN}/sandbox/payments/store`,
    MEALME_API_URL: `${ORIGIN}/sandbox/payments`,
    MEALME_DEV_ID_TOKEN: 'demo',
  });
});
afterEach(leaveApp);

/** It may lie below the checkout. */
const PAGE = ['Food', { includeHiddenElements: true }] as const;

/** What the store page posts. */
const post = async (message: object, url = `${ORIGIN}/store`) =>
  fireEvent(await screen.findByLabelText(...PAGE), 'message', {
    nativeEvent: { data: JSON.stringify(message), url },
  });
const order = (order_id: string) => ({
  id: 'mealme-unfinished-order-created',
  order_id,
  items: [dishes[0]],
});
const CHECKOUT = { id: 'mealme-special-checkout-click' };

/** The home page below asks for its own things meanwhile. */
const lastOrderAsked = () => sandbox.requests.findLast(({ url }) => url.includes('order-'))?.url;

test('pays the order that was on the page at the checkout, and none that another page reports', async () => {
  await openScreen('resident', SCREEN_NAMES.APP_FOOD_DELIVERY);
  await post(order('order-a-1x1'));
  await post(order('order-b-1x9'), 'https://sandbox.example.evil.example/');
  sandbox.next({ path: '/sandbox/payments/account/orders', delay: 50 });
  await post(CHECKOUT);
  await post(order('order-c-1x5'));
  await press(/^Saved Card/, 'radio');
  await press('Next');
  await see('Payment has been successfully processed');
  expect(lastOrderAsked()).toMatch(/order-a-1x1/);
  await act(() => NavigationService.goBack());

  // What is paid can't be paid again.
  await post(CHECKOUT);
  expect(NavigationService.topScreen()).toBe(SCREEN_NAMES.APP_FOOD_DELIVERY);
});

test('whoever goes back from the checkout finds their bag, until its order has ended', async () => {
  await openScreen('resident', SCREEN_NAMES.APP_FOOD_DELIVERY);
  await post(order('order-a-1x1'));
  await post(CHECKOUT);
  await see('Your Order');
  // What was changed just before the checkout is told late.
  await post(order('order-b-1x2'));
  await act(() => NavigationService.goBack());
  // A browser's way forward has no price for it.
  await act(() => NavigationService.navigate(SCREEN_NAMES.APP_FOOD_DELIVERY_CHECKOUT));
  await press('Start New Order');
  await post(CHECKOUT);
  // The page has told of one pizza only.
  await see('$41.86');
  await press(/^Saved Card/, 'radio');
  await press('Next');
  await see('Payment has been successfully processed');
  expect(sandbox.world.payments.charges).toMatchObject([{ cents: 4186 }]);
  expect(lastOrderAsked()).toMatch(/order-b-1x2/);
  expect(screen.queryByLabelText(...PAGE)).toBeNull();
});

test('takes an order whose number is no text', () => {
  const message = JSON.stringify({ ...order(''), order_id: 7 });
  expect(readStoreMessage(message)).toMatchObject({ order: { id: '7' } });
});

test('knows nothing of a payment whose answer names no order', async () => {
  await openScreen('resident', SCREEN_NAMES.APP_FOOD_DELIVERY);
  await post(order('order-a-1x1'));
  await post(CHECKOUT);
  await press(/^Saved Card/, 'radio');
  sandbox.next({ path: '/api/food/order', status: 200 });
  await press('Next');
  await see(/Your payment may have gone through/);
  await press('Close');
  expect(NavigationService.topScreen()).toBe(SCREEN_NAMES.APP_FOOD_DELIVERY);
});

test('counts by the clock, also while nobody looks', async () => {
  jest.useFakeTimers();
  const onExpire = jest.fn();
  const { result } = await renderHook(() => useTimer(300, onExpire));
  await act(() => jest.advanceTimersByTime(60_000));
  expect(formatTimerCountdown(result.current)).toBe('04 min 00 sec');
  // The phone's background stops timers, but not its clock.
  jest.setSystemTime(Date.now() + 120_000);
  await act(() => jest.advanceTimersByTime(1000));
  expect(formatTimerCountdown(result.current)).toBe('01 min 59 sec');
  jest.setSystemTime(Date.now() + 500_000);
  await act(() => jest.advanceTimersByTime(5000));
  expect(result.current).toBe(0);
  expect(onExpire).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});

test.each([
  ['123 Main Street', '123', 'Main Street'],
  ['12-14, Oak Ave', '12-14', 'Oak Ave'],
  ['5th Avenue 20', '20', '5th Avenue'],
  ['Main Street', '', 'Main Street'],
  [null, '', ''],
])('reads "%s"', (street, streetNum, streetName) => {
  expect(extractStreetNumberAndName(street)).toEqual({ streetNum, streetName });
});
