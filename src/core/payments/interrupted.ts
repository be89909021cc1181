import { useEffect, useState } from 'react';
import { DeviceStorageKeys } from '@/core/session/sessionKeys';
import { storage } from '@/platform/storage';

/** The device remembers that a payment is being sent: the app may end before it knows the end. */
const KEY = DeviceStorageKeys.PAYMENT_UNDER_WAY;

export const rememberPayment = () => storage.setItem(KEY, 'true').catch(() => {});
export const forgetPayment = () => storage.removeItem(KEY).catch(() => {});
/** All tabs of a browser share the mark. */
export const isPaymentUnderWay = async () =>
  (await storage.getItem(KEY).catch(() => null)) !== null;

/** Whether the app ended, or was loaded anew, before the person read what became of a payment. */
export function useInterruptedPayment() {
  const [isUnknown, setIsUnknown] = useState(false);
  useEffect(() => {
    storage.getItem(KEY).then(
      (mark) => setIsUnknown(mark !== null),
      () => {},
    );
  }, []);
  // Another tab of the browser may be sending it, and read the end.
  useEffect(() => {
    if (!isUnknown) return;
    const look = async () => setIsUnknown((await storage.getItem(KEY)) !== null);
    const timer = setInterval(() => look().catch(() => {}), 1000);
    return () => clearInterval(timer);
  }, [isUnknown]);

  const close = () => {
    setIsUnknown(false);
    void forgetPayment();
  };
  return { isUnknown, close };
}
