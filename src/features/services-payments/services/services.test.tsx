import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { postCreditCard } from '@/core/session/api';
import { fromZone } from '@/core/time/zones';
import { store } from '@/shell/store';
import { leaveApp, openScreen } from '@/testing/openScreen';
import { button, press, see, type } from '@/testing/person';
import { startSandbox } from '@/testing/sandbox';
import { promoCodes } from '../../../../sandbox/data/services-payments';
import { purchasePackage } from '../api';

jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));

const CHECK = '/api/shop/buy/valid/';

let sandbox: ReturnType<typeof startSandbox>;
beforeEach(() => {
  sandbox = startSandbox({ isContrary: true });
});
afterEach(leaveApp);

/** What loads beside the screens, such as the saved card, has come by the time of a real visit. */
async function openServices() {
  await openScreen('resident', SCREEN_NAMES.APP_SERVICES);
  await waitFor(() => {
    const { rewards, loyalty, session } = store.getState();
    expect(loyalty.loyaltySettings).toBeTruthy();
    expect(rewards.length).toBeGreaterThan(1);
    expect(session.creditCardData).toBeTruthy();
  });
}

test('congratulates on a request once the server has accepted it', async () => {
  await openServices();
  await press('Dog walking');
  await press('Request service');
  await see('Please answer this question');
  await press('An hour');
  sandbox.next({ path: '/api/book', status: 500, message: 'We are full this week.' });
  await press('Request service');
  await see('We are full this week.');
  expect(screen.queryByText(/Congratulations/)).toBeNull();

  await press('Request service');
  await see(/Congratulations! You received 30 point/);
  // A notice is tapped meanwhile.
  await act(() => NavigationService.push(SCREEN_NAMES.APP_PACKAGES_SETTINGS));
  await press('Close');
  await act(NavigationService.goBack);
  await see('Your request has been received');
  expect(sandbox.world.sent.at(-1)?.text).toMatch('How long shall we walk? An hour');
});

test('takes the next request while the last one hangs', async () => {
  await openServices();
  await press('Dog walking');
  await press('An hour');
  sandbox.next({ path: '/api/book', hang: true });
  await press('Request service');
  await press('Back');
  await press('Dog walking');
  await press('Half an hour');
  await press('Request service');
  await see(/Congratulations! You received 30 point/);
  expect(sandbox.world.sent.at(-1)?.text).toMatch('Half an hour');
});

test('a time is chosen by the clock of the building, and none by itself', async () => {
  await openServices();
  await press('Massage at home');
  await press('Select Date & Time: Not chosen yet');
  const wheel = await screen.findByTestId('DatePicker');
  const noon = new Date(2040, 0, 5, 12);
  await fireEvent(wheel, 'change', { nativeEvent: { timestamp: Number(noon) } });
  await press('OK');
  await see(/^Jan 5, 2040, 12:00/);
  await press('Request service');
  await waitFor(() =>
    expect(sandbox.world.sent.at(-1)?.text).toMatch(
      fromZone(noon, 'America/Chicago').toISOString(),
    ),
  );
});

test('opens no service without its questions, and tells of a request whose answer got lost', async () => {
  sandbox.next({ path: '/api/question', status: 500 });
  await openScreen('resident', SCREEN_NAMES.APP_SERVICES);
  await press('Try again');
  await press('Dog walking');
  await press('An hour');
  sandbox.next({ path: '/api/book', lose: true });
  await press('Request service');
  await see(/We don't know whether your request has arrived/);
});

async function chooseMassages() {
  await openServices();
  await press('Massage at home');
  await press('Store', 'tab');
  await press('Massages at home');
  await press(/^3 appointments/);
}

test('takes the reduced price of the code that stands there, however late another one is checked', async () => {
  await chooseMassages();
  sandbox.next({ path: `${CHECK}101/undefined/WELCOM`, delay: 80 });
  await type('Coupon', 'WELCOM');
  expect(await button('Buy package')).toBeDisabled();
  await type('Coupon', ' WELCOME ');
  await see(/\$204/);
  await act(() => new Promise((resolve) => setTimeout(resolve, 120)));
  expect(await button('Buy package')).toBeEnabled();
  expect(screen.queryByText('Promotion code invalid')).toBeNull();

  sandbox.next({ path: CHECK, status: 500 });
  await type('Coupon', 'SPA/10');
  await press('Check the coupon again');
  await see(/\$229.5/);
});

test('finds a purchase whose answer got lost among the bought packages', async () => {
  await chooseMassages();
  await press('Buy package');
  const list = () => sandbox.requests.some(({ url }) => url.endsWith('/product'));
  await waitFor(() => expect(list()).toBe(true));
  sandbox.next({ path: '/api/shop/buy', lose: true });
  await press('Use this card');
  await see('Your purchase is complete. Thank you!');
  await act(() => NavigationService.goBack());
  expect(screen.queryByRole('button', { name: 'Buy package' })).toBeNull();
  expect(sandbox.world.payments.charges).toHaveLength(1);
});

test('a package that was just bought on another phone is bought again only on purpose', async () => {
  await chooseMassages();
  await press('Buy package');
  const list = () => sandbox.requests.some(({ url }) => url.endsWith('/product'));
  await waitFor(() => expect(list()).toBe(true));
  await button('Use this card');
  await purchasePackage({
    skuId: 101,
    cardToken: store.getState().session.creditCardData?.id ?? '',
  });
  await press('Use this card');
  await see('You have just bought “Three massages”. Nothing was charged again.');
  expect(sandbox.world.payments.charges).toHaveLength(1);
  await press('Use this card');
  await see('Your purchase is complete. Thank you!');
});

test('a code that was used elsewhere counts no more, and the full price is seen before it is paid', async () => {
  const { WELCOME } = promoCodes;
  await chooseMassages();
  await type('Coupon', 'WELCOME');
  await see(/\$204/);
  await press('Buy package');
  await see(/Three massages: \$204/);
  try {
    delete promoCodes.WELCOME;
    sandbox.next({ path: '/api/creditcard', method: 'GET', status: 500 });
    await press('Use this card');
    await see('The price has changed. Nothing was charged.');
    expect(sandbox.world.payments.charges).toHaveLength(0);
    await see('Three massages: $255');
    await press('Use this card');
    await see('Your purchase is complete. Thank you!');
    expect(sandbox.world.payments.charges).toMatchObject([{ cents: 25_500 }]);
  } finally {
    promoCodes.WELCOME = WELCOME;
  }
});

test('a card that was saved on another phone is seen before it is charged', async () => {
  await chooseMassages();
  await press('Buy package');
  await button('Use this card');
  const card = { number: '5555555555554444', expMonth: 1, expYear: 2040 };
  await postCreditCard({ token: sandbox.world.payments.createToken(card).id ?? '' });
  await press('Use this card');
  await see('Your saved card has changed. Nothing was charged.');
  await see(/4444/);
  expect(sandbox.world.payments.charges).toHaveLength(0);
  await press('Use this card');
  await see('Your purchase is complete. Thank you!');
});
