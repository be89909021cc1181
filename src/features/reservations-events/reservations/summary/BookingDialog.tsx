import { InfoModal } from '@/components/dialogs/InfoModal';
import { BusyCover } from '@/components/payments/BusyCover';
import { PaymentDialog } from '@/components/payments/PaymentDialog';
import type { Payment } from '@/core/payments/usePayment';

const UNKNOWN =
  'Your reservation may have been made. Please look at your reservations before you try again.';

/** What there is to say while a booking is sent and after an unknown end. A free one costs nothing. */
export const BookingDialog = ({ booking, isFree }: { booking: Payment; isFree: boolean }) =>
  isFree ? (
    <>
      <BusyCover isVisible={booking.isSending} text="Sending your reservation" />
      <InfoModal isVisible={booking.isUnknown} bodyText={UNKNOWN} onPress={booking.close} />
    </>
  ) : (
    <PaymentDialog payment={booking} />
  );
