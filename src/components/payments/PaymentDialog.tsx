import type { Payment } from '@/core/payments/usePayment';
import { InfoModal } from '../dialogs/InfoModal';
import { AboveAll } from '../overlay/AboveAll';
import { BusyCover } from './BusyCover';

const UNKNOWN =
  'Your payment may have gone through. It can take a day to show. Please check your card or bank account before you pay again.';

/** Tells of a payment of which nobody knows the end. */
export const UnknownPayment = ({ payment }: { payment: Pick<Payment, 'isUnknown' | 'close'> }) => (
  <AboveAll>
    <InfoModal
      isImportant
      isVisible={payment.isUnknown}
      bodyText={UNKNOWN}
      onPress={payment.close}
    />
  </AboveAll>
);

/** What `usePayment` has to say. Every screen that pays draws it. */
export const PaymentDialog = ({ payment }: { payment: Payment }) => (
  <AboveAll>
    <BusyCover isVisible={payment.isSending} text="Sending your payment" />
    <UnknownPayment payment={payment} />
  </AboveAll>
);
