import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { hideMessage, showMessage } from '@/core/flashMessage';
import { useOnReturn } from '@/core/requests/useOnReturn';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { loadOrderPrice, readStoreMessage } from '../data/foodOrder';
import type { UnfinishedFoodOrder } from '../records';
import { selectDeliveryOrderId, setOrderData } from '../state/foodDelivery';

const hostOf = (address: string) => /^https?:\/\/([^/?#]+)/i.exec(address)?.[1] ?? '';

/** Pages of others, such as an advertisement, aren't listened to. */
const isFromStore = (origin: string, store: string) =>
  `.${hostOf(origin)}`.endsWith(`.${hostOf(store)}`);

/**
 * The store page tells which order is under way, and when it is to be paid. From then on the order
 * stays as it is, so that its items and its price belong together: what the page tells then waits until
 * the resident comes back to it.
 */
export function useStoreMessages(store: string, openCheckout: () => void) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const hasOrder = useAppSelector(selectDeliveryOrderId) !== null;
  const isListening = useRef(true);
  const waiting = useRef<UnfinishedFoodOrder>(undefined);
  const [isPreparing, setIsPreparing] = useState(false);

  const listen = () => {
    isListening.current = true;
    if (waiting.current) dispatch(setOrderData(waiting.current));
    waiting.current = undefined;
  };
  useOnReturn(() => {
    // What was paid, canceled or has expired meanwhile doesn't come back.
    if (!hasOrder) waiting.current = undefined;
    listen();
  });

  const prepareCheckout = async () => {
    isListening.current = false;
    setIsPreparing(true);
    hideMessage();
    try {
      const hasPrice = await dispatch(loadOrderPrice());
      // Whoever has left meanwhile isn't called back.
      if (!navigation.isFocused()) return;
      if (hasPrice) return openCheckout();
    } catch {
      const message = 'Failed to proceed with your order. Please, try again.';
      if (navigation.isFocused()) showMessage({ type: 'warning', message });
    } finally {
      setIsPreparing(false);
    }
    listen();
  };

  const handleMessage = ({ data, origin }: { data: string; origin: string }) => {
    const message = isFromStore(origin, store) && readStoreMessage(data);
    if (!message) return;
    const isHeard = isListening.current && navigation.isFocused();
    if ('isCheckout' in message) {
      if (isHeard) void prepareCheckout();
    } else if (isHeard) {
      dispatch(setOrderData(message.order));
    } else {
      waiting.current = message.order;
    }
  };

  return { handleMessage, isPreparing, hasOrder };
}
