import { useEffect, useRef, useState } from 'react';
import { PaymentDialog } from '@/components/payments/PaymentDialog';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { usePayment } from '@/core/payments/usePayment';
import { failureText } from '@/core/requests/failures';
import { followUp } from '@/core/requests/followUp';
import { useAppDispatch } from '@/core/store';
import { getPackageTerms, purchasePackage } from '../api';
import type { InvoiceRecord, ShopSku } from '../records';
import { getInvoices } from '../state/billing';
import { CreditCardComponent } from './CreditCardComponent';
import { useBackButtonOff } from './useBackButtonOff';
import { useSavedCard } from './useSavedCard';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    /** The price is that with the code. */
    CardPayment: { sku: ShopSku; promoCode?: string; price: number };
  }
}

const {
  APP_SERVICE_DETAILS,
  APP_ORDER_DETAILS,
  APP_CARD_PAYMENT,
  APP_BOOKING_SUCCESS,
  APP_SERVICES,
} = SCREEN_NAMES;

/** Pays a package with the saved card, or with a new one that is saved first. */
export function PaymentContainer({ route }: ScreenProps<'CardPayment'>) {
  const { sku, ...given } = route.params;
  const [{ price, promoCode }, setTerms] = useState(given);
  const { save, ...card } = useSavedCard();
  const purchases = usePurchases();
  useBackButtonOff();

  const lookAtPackage = async () => {
    const { price: newest = price, ...terms } = await getPackageTerms(sku.id, promoCode);
    setTerms({ price: newest, ...terms });
    return { price: newest };
  };
  /** On another phone, say. Whoever wants one more presses again. */
  const lookAtPurchases = async () => {
    const bought = await purchases.findNew();
    return bought
      ? { problem: `You have just bought “${bought.data.name}”. Nothing was charged again.` }
      : {};
  };
  const payment = usePayment({
    shown: { price, card: card.cardData?.id },
    look: () => [lookAtPackage(), lookAtPurchases()],
    send: purchasePackage,
    findLost: purchases.findNew,
    refusalText: (failure) => failureText(failure, 'Server error'),
    onAccepted: (_, moveOn) => moveOn(APP_BOOKING_SUCCESS),
    closing: [APP_SERVICE_DETAILS, APP_ORDER_DETAILS, APP_CARD_PAYMENT],
    wayOut: APP_SERVICES,
  });

  const submit = async (token?: string) => {
    if (token) return save(token);
    if (!card.cardData) return;
    await payment.pay({
      skuId: sku.id,
      cardToken: card.cardData.id,
      ...(promoCode && { promoCode }),
    });
  };

  return (
    <>
      <CreditCardComponent
        {...card}
        purchase={`${sku.name}: $${price}`}
        handleSubmit={submit}
        isSubmitting={payment.isSending || payment.isOver}
      />
      <PaymentDialog payment={payment} />
    </>
  );
}

/** The resident's packages: a purchase from elsewhere, or whose answer got lost, shows among them. */
function usePurchases() {
  const dispatch = useAppDispatch();
  const known = useRef<InvoiceRecord[]>(undefined);
  useEffect(() => {
    void followUp('The bought packages could not be loaded', async () => {
      known.current = await dispatch(getInvoices());
    });
  }, [dispatch]);

  return {
    findNew: async () => {
      const before = known.current;
      const now = await dispatch(getInvoices());
      known.current = now;
      const added = before && now.find(({ id }) => !before.some((one) => one.id === id));
      return added && { data: added, status: 200 };
    },
  };
}
