import { waitFor } from '@testing-library/react-native';
import { getUserCreditCard, updateUserCreditCardWithToken } from '@/core/session/actions';
import { store } from '@/shell/store';
import { startSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

const CARD = '/api/creditcard';

it('forgets the former card once a new one is saved, and asks for that until it comes', async () => {
  const { world, next } = startSandbox();
  const last4 = () => store.getState().session.creditCardData?.last4;
  const newToken = () =>
    String(
      world.payments.createToken({ number: '5555555555554444', expMonth: 1, expYear: 2031 }).id,
    );
  await signInAs('resident');

  const visa = world.accounts[0].card;
  next({ path: CARD, delay: 60 });
  const early = store.dispatch(getUserCreditCard());
  await store.dispatch(updateUserCreditCardWithToken(newToken()));
  world.accounts[0].card = visa;
  await early;
  expect(last4()).toBe('4444');

  next({ path: CARD, method: 'GET', status: 500 });
  const saving = store.dispatch(updateUserCreditCardWithToken(newToken()));
  await waitFor(() => expect(last4()).toBeUndefined());
  await saving;
  expect(last4()).toBe('4444');

  // A lost answer is no failure.
  next({ path: CARD, method: 'POST', lose: true });
  await store.dispatch(updateUserCreditCardWithToken(newToken()));

  // Nor is it for whoever had no card.
  world.accounts[0].card = undefined;
  await store.dispatch(getUserCreditCard());
  next({ path: CARD, method: 'POST', lose: true });
  await store.dispatch(updateUserCreditCardWithToken(newToken()));
  expect(last4()).toBe('4444');
});
