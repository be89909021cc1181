import type { CardPaymentProviderProps } from './cardPayments';

/** The card vendor has no browser side. */
export function CardPaymentProvider({ children }: CardPaymentProviderProps) {
  return children;
}
