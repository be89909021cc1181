import { useState } from 'react';
import { showMessage } from '@/core/flashMessage';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { useFailureMessage } from '@/core/requests/useFailureMessage';
import { useOnReturn } from '@/core/requests/useOnReturn';
import { useRequest } from '@/core/requests/useRequest';
import { getUserPaymentMethods } from '@/core/session/api';
import { PaymentMethod } from '../data/paymentConstants';
import type { ProcessorPaymentMethod } from '../records';

export const kindOf = ({ cardType }: ProcessorPaymentMethod) =>
  cardType === 'ACH' ? PaymentMethod.Ach : PaymentMethod.CreditCard;

/** What the resident keeps at the payment processor, and which of it is chosen. */
export function usePaymentMethods() {
  const { data, error, isLoading, reload } = useRequest(
    async () => (await getUserPaymentMethods()).data,
  );
  useFailureMessage(error, data !== undefined);
  // The processor's page may not tell that a method was added there.
  useOnReturn(reload);
  const [token, setToken] = useState<string>();

  const methods = data
    ? ([...data.achPaymentMethods, ...data.cardPaymentMethods] as ProcessorPaymentMethod[])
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
        showMessage({ type: 'success', message: 'Successfully added new payment method' });
        NavigationService.goBack();
      },
    });
  };

  return {
    methods,
    error,
    isLoading,
    reload,
    add,
    /** The token of the method that was picked; nothing is chosen by itself. */
    token,
    choose: setToken,
  };
}

export type PaymentMethods = ReturnType<typeof usePaymentMethods>;
