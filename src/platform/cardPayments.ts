import { useEffect, type ReactNode } from 'react';
import { whenIdle } from './whenIdle';

export type CardPaymentProviderProps = { publishableKey: string; children: ReactNode };

/**
 * Readies the card vendor's SDK once the app is idle. The SDK keeps its state outside the tree, so
 * the children are drawn at once and stay where they are.
 */
export function CardPaymentProvider({ publishableKey, children }: CardPaymentProviderProps) {
  useEffect(() => {
    if (!publishableKey) return;
    whenIdle(() => {
      import('@stripe/stripe-react-native')
        .then(({ initStripe }) => initStripe({ publishableKey }))
        .catch(() => console.warn('Card payments are not available'));
    });
  }, [publishableKey]);
  return children;
}
