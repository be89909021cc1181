/** The words that rent and autopay share with the server. */

export const PaymentMethod = { Ach: 'ACH', CreditCard: 'CreditCard' } as const;
export type PaymentMethod = (typeof PaymentMethod)[keyof typeof PaymentMethod];

export const PaymentType = { Check: 'Check', CreditCard: 'Credit Card' } as const;

export const BankAccountType = {
  Checking: 'Checking',
  Savings: 'Savings',
  BusinessChecking: 'Business Checking',
} as const;

export const AutoPaymentEnabled = { Yes: 'Yes', No: 'No' } as const;

export const DayOfPayment = {
  First: '1st day of Month',
  Second: '2nd day of Month',
  Third: '3rd day of Month',
  Fourth: '4th day of Month',
  Fifth: '5th day of Month',
} as const;

/** In the order of the days: that of the first day comes first. */
export const dayOfPaymentMap: string[] = Object.values(DayOfPayment);

export const BillingValues = { totalAmount: 'totalAmount', credit: 'credit' } as const;
