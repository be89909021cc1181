import { useEffect, useEffectEvent, useState } from 'react';
import { SCREEN_NAMES } from '@/core/navigation';
import { usePayment } from '@/core/payments/usePayment';
import { RequestFailure } from '@/core/requests/failures';
import { selectCreditCardData } from '@/core/session/state';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { finalizeDeliveryOrder } from '../api';
import { setOrderData } from '../state/foodDelivery';

const REFUSED = 'Oops! It seems there was an issue processing your payment.';

/** Has the platform pay for an order of so much, and place it. */
export function useFoodPayment(price: number) {
  const dispatch = useAppDispatch();
  const card = useAppSelector(selectCreditCardData);
  const [placed, setPlaced] = useState<{ trackingLink?: string }>();

  const payment = usePayment({
    shown: { price, card: card?.id },
    look: () => [],
    send: async (orderId: string) => {
      const { data } = await finalizeDeliveryOrder(orderId);
      // Without its number nobody knows whether the order was paid.
      if (!data?.orderId) throw new RequestFailure('failed');
      return data;
    },
    refusalText: () => REFUSED,
    onAccepted: (order) => setPlaced(order),
    closing: [SCREEN_NAMES.APP_FOOD_DELIVERY_CHECKOUT],
    wayOut: SCREEN_NAMES.APP_FOOD_DELIVERY,
  });
  /** Nothing may lead to a payment of it any more. */
  const forget = () => dispatch(setOrderData(null));
  const forgetPaid = useEffectEvent(forget);
  useEffect(() => {
    if (payment.isOver) forgetPaid();
  }, [payment.isOver]);

  return { payment, placed, forget };
}
