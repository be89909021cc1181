import { showMessage } from '@/core/flashMessage';
import { SCREEN_NAMES } from '@/core/navigation';
import { createCardToken } from '@/core/payments/createCardToken';
import { usePayment } from '@/core/payments/usePayment';
import { followUp } from '@/core/requests/followUp';
import { getUserCreditCard } from '@/core/session/actions';
import { selectCreditCardData } from '@/core/session/state';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { addFunds } from '../api';

const REFUSED =
  'Oops! It seems there was an issue processing your payment. Please try again to complete your transaction.';

/** Pays an amount of dollars into the parking balance, with the saved card or the one in the field. */
export function useTopUp(amount: number, isNewCard: boolean) {
  const dispatch = useAppDispatch();
  const savedCard = useAppSelector(selectCreditCardData);
  return usePayment({
    shown: { price: amount, card: isNewCard ? undefined : savedCard?.id },
    look: () => [],
    send: async () => {
      const card = isNewCard ? { cardToken: await createCardToken() } : {};
      await addFunds({ amount, sendReceipt: true, ...card });
      return true;
    },
    // Only the server's refusals have a status: what the card's vendor says is shown as it is.
    refusalText: ({ status, message }) => (status ? REFUSED : message || REFUSED),
    onAccepted: (_, moveOn) => {
      showMessage({ type: 'success', message: 'Successfully added funds.' });
      moveOn(SCREEN_NAMES.APP_PARKING);
      if (!isNewCard) return;
      void followUp('The saved card could not be loaded', () => dispatch(getUserCreditCard()));
    },
    closing: [SCREEN_NAMES.APP_PARKING_ADD_FUNDS],
    wayOut: SCREEN_NAMES.APP_PARKING,
  });
}
