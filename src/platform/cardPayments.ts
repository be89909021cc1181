import type { ReactNode } from 'react';

export type CardPaymentProviderProps = { publishableKey: string; children: ReactNode };

export function CardPaymentProvider({ children }: CardPaymentProviderProps) {
  return children;
}
