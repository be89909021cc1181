import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { showMessage } from '@/core/flashMessage';
import { useAppDispatch, watchSession } from '@/core/store';
import { unlockByPhone } from '../vendors/openings';
import { VENDORS, type VendorKey } from '../vendors/registry';
import type { Door } from '../vendors/vendor';
import { requestBluetoothPermissions } from './bluetooth';
import { KEYLESS_STATUS, reasonOf, type KeylessStatus } from './status';

const LIMIT = 10_000;

type Options = { vendor: VendorKey; id: Door['id']; first: KeylessStatus; onEnd: () => void };

/**
 * Opens a door with the key on the phone, at once and on each retry. Some locks open by themselves;
 * others are touched with the phone, whose key is ready for ten seconds and is then taken back.
 */
export function useUnlock({ vendor, id, first, onEnd }: Options) {
  const dispatch = useAppDispatch();
  const [status, setStatus] = useState(first);
  const [needsBluetooth, setNeedsBluetooth] = useState(false);
  const state = useRef({ attempt: 0, hasLeft: false, isKeyReady: false, hadNoBluetooth: false });
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const takeBack = VENDORS[vendor].phoneKey?.takeBack;

  const afterLimit = (end: () => void) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(end, LIMIT);
  };
  const missDoor = () => setStatus(KEYLESS_STATUS.NoDoorDetected);

  const withdrawKey = () => {
    const isSameSession = watchSession();
    takeBack?.(id).catch(() => {
      if (isSameSession()) showMessage({ type: 'warning', message: "Couldn't deactivate the key" });
    });
  };

  const unlock = async () => {
    const isDone = await dispatch(unlockByPhone(vendor, id));
    const { current } = state;
    if (takeBack) {
      // Whoever leaves while the key is being made ready must not leave it behind.
      if (current.hasLeft) return withdrawKey();
      current.isKeyReady = isDone;
      if (isDone) afterLimit(onEnd);
    } else if (isDone && !current.hasLeft) {
      // A lock that answers late has opened, too, and nothing that still comes changes that.
      current.attempt += 1;
      clearTimeout(timer.current);
      setStatus(KEYLESS_STATUS.Success);
    }
  };

  const start = () => {
    const number = ++state.current.attempt;
    return requestBluetoothPermissions(false).then((isAllowed) => attempt(number, isAllowed));
  };

  const attempt = async (number: number, isAllowed: boolean) => {
    const { current } = state;
    const isNewest = () => number === current.attempt && !current.hasLeft;
    if (!isNewest()) return;
    if (!isAllowed) return setNeedsBluetooth(true);

    if (!takeBack) afterLimit(missDoor);
    try {
      await unlock();
    } catch (failure) {
      if (!isNewest()) return;
      const reason = reasonOf(failure);
      if (reason === 'no door') return missDoor();
      if (reason === 'other') return setStatus(KEYLESS_STATUS.Failed);
      await requestBluetoothPermissions(false);
      if (!isNewest()) return;
      if (current.hadNoBluetooth) return setNeedsBluetooth(true);
      // It may only just be waking up.
      current.hadNoBluetooth = true;
      if (takeBack) afterLimit(missDoor);
    }
  };

  const begin = useEffectEvent(start);
  const end = useEffectEvent(() => {
    state.current.hasLeft = true;
    clearTimeout(timer.current);
    if (state.current.isKeyReady) withdrawKey();
  });
  useEffect(() => {
    void begin();
    return () => end();
  }, []);

  const retry = () => {
    clearTimeout(timer.current);
    setNeedsBluetooth(false);
    setStatus(KEYLESS_STATUS.InProgress);
    void start();
  };
  return { status, needsBluetooth, retry };
}
