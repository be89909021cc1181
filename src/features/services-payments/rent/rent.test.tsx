import { act, render, screen, waitFor } from '@testing-library/react-native';
import { SCREEN_NAMES } from '@/core/navigation';
import { App } from '@/shell/App';
import { leaveApp, openScreen } from '@/testing/openScreen';
import { button, press, see, type } from '@/testing/person';
import { startSandbox } from '@/testing/sandbox';
import { proceedPaymentYardi, setClientAutopay } from '../api';

jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));

const PAYMENT = '/api/yardi/client/transactions-batch';
const FEE = '/api/building/1/processing-fee';

let sandbox: ReturnType<typeof startSandbox>;
beforeEach(() => {
  sandbox = startSandbox({ isContrary: true });
  // Another dialog would lie over the bills.
  sandbox.world.settings[1].loyalty = {};
});
afterEach(leaveApp);

const bodyOf = (path: string, method: string) =>
  sandbox.requests
    .filter((request) => request.method === method && new URL(request.url).pathname === path)
    .at(-1)
    ?.json();

async function choosePaymentMethod() {
  await openScreen('resident', SCREEN_NAMES.PAYMENTS);
  await see('$2048.45');
  await press('Pay now');
  await press('Parking', 'checkbox');
  await press('Change what to pay of Rent, $1850');
  await type('Total Pay', '0');
  await press('Save');
  await press('Change what to pay of Rent, $0');
  await type('Total Pay', '500,25');
  await press('Save');
  await see(/decides which of your bills/);
  await press('Choose payment method');
}

/** Possible once the fee is known. */
async function submit() {
  await waitFor(async () => expect(await button('Submit Payment')).toBeEnabled());
  await press('Submit Payment');
}

test('pays two of three bills, one in part: fee, total, receipt and new balance agree', async () => {
  await choosePaymentMethod();
  await press('Visa ending in 4242', 'radio');
  await see('$18.05');
  await submit();
  await press('Pay another bill');
  await see('$1444.75');
  expect(await bodyOf(PAYMENT, 'POST')).toEqual({
    paymentToken: 'pm-visa',
    billingAmount: 60370,
    totalAmount: 62175,
    paymentType: 'CreditCard',
  });
  expect(sandbox.world.payments.charges.map(({ cents }) => cents)).toEqual([62175]);
  expect(sandbox.world.sent.at(-1)?.text).toMatch('$621.75');
});

test('charges once when the answer gets lost, and leads away from the bills', async () => {
  await choosePaymentMethod();
  await press('Account ending in 6789', 'radio');
  sandbox.next({ path: PAYMENT, lose: true });
  await submit();
  await see(/Your payment may have gone through/);
  await press('Close');
  await see('$1444.75');
  expect(screen.queryByRole('button', { name: 'Choose payment method' })).toBeNull();
  expect(sandbox.world.payments.charges).toHaveLength(1);
});

test('charges nothing for a bill that somebody else of the household has paid meanwhile', async () => {
  await choosePaymentMethod();
  await press('Account ending in 6789', 'radio');
  const batch = { billingAmount: 204_845, totalAmount: 204_845, paymentToken: 'pm-bank' };
  await proceedPaymentYardi({ ...batch, paymentType: 'ACH' });
  await submit();
  await see(/Your balance has changed meanwhile/);
  await press('Back to your balance');
  await see('$0.00');
  expect(sandbox.world.payments.charges).toHaveLength(1);
});

test('tells at the next start of a payment during which the app ended', async () => {
  await choosePaymentMethod();
  await press('Visa ending in 4242', 'radio');
  sandbox.next({ path: PAYMENT, hang: true });
  await submit();
  await see('Sending your payment');
  await screen.unmount();
  await render(<App />);
  await see(/Your payment may have gone through/);
  await press('Close');
  await screen.unmount();
  await render(<App />);
  await button('Menu');
  expect(screen.queryByText(/Your payment may have gone through/)).toBeNull();
});

test('waits for the fee of the chosen method, and takes none after a failed look-up', async () => {
  await choosePaymentMethod();
  sandbox.next({ path: FEE, delay: 1000 });
  await press('Visa ending in 4242', 'radio');
  expect(await button('Submit Payment')).toBeDisabled();
  await press('Account ending in 6789', 'radio');
  await act(() => new Promise((resolve) => setTimeout(resolve, 1000)));
  await see('$0');

  sandbox.next({ path: FEE, status: 500, times: 2 });
  await press('Visa ending in 4242', 'radio');
  await see('Server error');
  await submit();
  expect(await bodyOf(PAYMENT, 'POST')).toMatchObject({ totalAmount: 60370 });
});

test('saves autopay as it is on show, in whole cents, whatever somebody else has settled', async () => {
  sandbox.next({ path: '/api/yardi/autopay', status: 500 });
  await openScreen('resident', SCREEN_NAMES.MANAGE_AUTOPAY);
  await press('Try again');
  await press(/day of Month/, 'combobox');
  await press('2nd day of Month');
  await press(/I agree/, 'checkbox');
  await see('Payment amount is required.');
  await type('Payment amount', '12.345');
  await see('Invalid price format');
  await type('Payment amount', '1234,56');
  await press('Visa ending in 4242', 'radio');
  await setClientAutopay({
    autoPayTerms: true,
    isAutoPayEnabled: true,
    dayOfTheMonth: 5,
    amount: 100,
    paymentMethodToken: 'pm-visa',
    paymentMethodType: 'CreditCard',
  });
  await press('Update my profile');
  await see(/Somebody else has changed this/);
  await press('Update my profile');
  await see('Autopay is off. Nothing will be paid by itself.');
  expect(await bodyOf('/api/yardi/autopay', 'PUT')).toEqual({
    autoPayTerms: true,
    isAutoPayEnabled: false,
    dayOfTheMonth: 2,
    amount: 123456,
    paymentMethodToken: 'pm-visa',
    paymentMethodType: 'CreditCard',
  });
});

test('whoever changes nothing agrees to the autopay on their screen, not to that of another phone', async () => {
  const terms = {
    autoPayTerms: true,
    isAutoPayEnabled: true,
    dayOfTheMonth: 5,
    amount: 100,
    paymentMethodToken: 'pm-visa',
    paymentMethodType: 'CreditCard' as const,
  };
  await openScreen('resident', SCREEN_NAMES.PAYMENTS);
  await setClientAutopay(terms);
  await press('Manage autopay');
  await press(/I agree/, 'checkbox');
  await setClientAutopay({ ...terms, amount: 90_000 });
  await press('Update my profile');
  await see(/Somebody else has changed this/);
  await press('Update my profile');
  await see('Autopay is on');
  expect(await bodyOf('/api/yardi/autopay', 'PUT')).toEqual(terms);
});
