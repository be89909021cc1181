import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { hideMessage, showMessage } from '@/core/flashMessage';
import { useOnReturn } from '@/core/requests/useOnReturn';
import { useAppDispatch } from '@/core/store';
import { loadOrderPrice, readStoreMessage } from '../data/foodOrder';
import { setOrderData } from '../state/foodDelivery';

const hostOf = (address: string) => /^https?:\/\/([^/?#]+)/i.exec(address)?.[1] ?? '';

/** Pages of others, such as an advertisement, aren't listened to. */
const isFromStore = (origin: string, store: string) =>
  `.${hostOf(origin)}`.endsWith(`.${hostOf(store)}`);

/**
 * The store page tells which order is under way, and when it is to be paid. From then on the order
 * stays as it is, so that its items and its price belong together.
 */
export function useStoreMessages(store: string, openCheckout: () => void) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const isListening = useRef(true);
  const [isPreparing, setIsPreparing] = useState(false);
  useOnReturn(() => {
    isListening.current = true;
  });

  const prepareCheckout = async () => {
    isListening.current = false;
    setIsPreparing(true);
    hideMessage();
    try {
      const hasOrder = await dispatch(loadOrderPrice());
      // Whoever has left meanwhile isn't called back.
      if (!navigation.isFocused()) return;
      if (hasOrder) return openCheckout();
    } catch {
      const message = 'Failed to proceed with your order. Please, try again.';
      if (navigation.isFocused()) showMessage({ type: 'warning', message });
    } finally {
      setIsPreparing(false);
    }
    isListening.current = true;
  };

  const handleMessage = ({ data, origin }: { data: string; origin: string }) => {
    const isHeard = isListening.current && navigation.isFocused() && isFromStore(origin, store);
    const message = isHeard && readStoreMessage(data);
    if (!message) return;
    if ('order' in message) dispatch(setOrderData(message.order));
    else void prepareCheckout();
  };

  return { handleMessage, isPreparing };
}
