import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useAppDispatch } from '@/core/store';
import { unlockByPhone } from '../vendors/openings';
import { takeBackKey } from '../vendors/readyKey';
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
  const state = useRef({ attempt: 0, hasLeft: false, hadNoBluetooth: false });
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isTouch = Boolean(VENDORS[vendor].phoneKey?.takeBack);

  const afterLimit = (end: () => void) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(end, LIMIT);
  };
  const missDoor = () => setStatus(KEYLESS_STATUS.NoDoorDetected);

  const unlock = async () => {
    const { current } = state;
    const isDone = await dispatch(unlockByPhone(vendor, id, () => current.hasLeft || onEnd()));
    if (isDone && !isTouch && !current.hasLeft) {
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

    if (!isTouch) afterLimit(missDoor);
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
      if (isTouch) afterLimit(missDoor);
    }
  };

  const begin = useEffectEvent(start);
  const end = useEffectEvent(() => {
    state.current.hasLeft = true;
    clearTimeout(timer.current);
    if (isTouch) void takeBackKey();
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
