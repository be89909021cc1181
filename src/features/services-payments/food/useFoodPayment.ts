import { useEffect, useState } from 'react';
import { SCREEN_NAMES } from '@/core/navigation';
import { usePayment } from '@/core/payments/usePayment';
import { RequestFailure } from '@/core/requests/failures';
import { useAppDispatch } from '@/core/store';
import { finalizeDeliveryOrder } from '../api';
import { setOrderData } from '../state/foodDelivery';

const REFUSED = 'Oops! It seems there was an issue processing your payment.';

/** Has the platform pay for an order and place it. */
export function useFoodPayment() {
  const dispatch = useAppDispatch();
  const [placed, setPlaced] = useState<{ trackingLink?: string }>();

  const payment = usePayment({
    send: async (orderId: string) => {
      const { data } = await finalizeDeliveryOrder(orderId);
      // Without its number nobody knows whether the order was paid.
      if (!data?.orderId) throw new RequestFailure('failed');
      return data;
    },
    refusalText: () => REFUSED,
    onAccepted: (order) => setPlaced(order),
    leaving: [SCREEN_NAMES.APP_FOOD_DELIVERY_CHECKOUT],
    wayOut: SCREEN_NAMES.APP_FOOD_DELIVERY,
  });
  // Nothing may lead to a second payment of it.
  useEffect(() => {
    if (payment.isOver) dispatch(setOrderData(null));
  }, [payment.isOver, dispatch]);

  return { payment, placed };
}
