import { useState } from 'react';
import { listOf } from '@/core/api/lists';
import { showMessage } from '@/core/flashMessage';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { outdated } from '@/core/requests/answers';
import { useRequest } from '@/core/requests/useRequest';
import { getUserPaymentMethods } from '@/core/session/api';
import { PaymentMethod } from '../data/paymentConstants';
import type { ProcessorPaymentMethod } from '../records';

/** Only cards expire. */
export const kindOf = ({ expirationMonth }: ProcessorPaymentMethod) =>
  expirationMonth ? PaymentMethod.CreditCard : PaymentMethod.Ach;

/** What the resident keeps at the payment processor, and which of it is chosen. */
export function usePaymentMethods() {
  const { data, ...request } = useRequest(
    async () => (await getUserPaymentMethods()).data,
    ['paymentMethods'],
  );
  const [token, setToken] = useState<string>();

  const methods = data
    ? ([data.achPaymentMethods, data.cardPaymentMethods].flatMap(
        listOf,
      ) as ProcessorPaymentMethod[])
    : undefined;

  const add = () => {
    if (!data?.tokenizeURL) return;
    // The page reports the same address as it begins to load and when it is there.
    let isAdded = false;
    NavigationService.navigate(SCREEN_NAMES.APP_WEB_VIEWER, {
      link: data.tokenizeURL,
      name: 'New payment method',
      onNavigationStateChange: ({ url }) => {
        if (isAdded || !url.includes('/success')) return;
        isAdded = true;
        outdated('paymentMethods');
        showMessage({ type: 'success', message: 'Successfully added new payment method' });
        NavigationService.goBack();
      },
    });
  };

  return {
    ...request,
    methods,
    add,
    /** The token of the method that was picked; nothing is chosen by itself. */
    token,
    choose: setToken,
  };
}

export type PaymentMethods = ReturnType<typeof usePaymentMethods>;
