import { showMessage } from '@/core/flashMessage';
import { endsWithin } from '@/core/requests/endsWithin';
import { DeviceStorageKeys } from '@/core/session/sessionKeys';
import { watchSession } from '@/core/store';
import { appState } from '@/platform/appState';
import { storage } from '@/platform/storage';
import type { VendorKey } from './registry';
import type { Door } from './vendor';

/*
 * A key that is ready for a touch opens its lock for whoever holds the phone. So it is taken back after
 * ten seconds, and at once when the app goes to the background, where its timers stop, or when its
 * person leaves. The phone remembers it, because the app may end before that.
 */
type Key = { vendor: VendorKey; id: Door['id'] };
type Ready = {
  key: Key;
  isSameSession: () => boolean;
  /** While the module makes it ready, it can't be taken back yet. */
  activation: Promise<unknown>;
  /** After a failure nobody knows how far the module had come. */
  state: 'coming' | 'ready' | 'failed';
  /** Nobody could wait for it any longer, so it may have become ready after it was taken back. */
  isLate: boolean;
  /** Nothing watches over it any more. */
  release: () => void;
};

const LIMIT = 10_000;

let ready: Ready | null = null;
/** Counts the times that somebody wanted no key to be ready. */
let withdrawals = 0;
/** One after the other, so that a key is taken back once, and before the next one is made ready. */
let last: Promise<void> = Promise.resolve();

const remembered = async (): Promise<Key | null> =>
  JSON.parse((await storage.getItem(DeviceStorageKeys.READY_KEY)) ?? 'null');

async function takeBack(given: Ready | null) {
  if (given) {
    await endsWithin(LIMIT, given.activation).catch(() => {});
    given.isLate = given.state === 'coming';
  }
  try {
    const key = given?.key ?? (await remembered());
    if (!key) return;
    const { VENDORS } = await import('./registry');
    const { phoneKey } = VENDORS[key.vendor];
    await endsWithin(LIMIT, Promise.resolve(phoneKey?.takeBack?.(key.id)));
    if (!given?.isLate && !ready) await storage.removeItem(DeviceStorageKeys.READY_KEY);
  } catch {
    // It stays remembered for the next occasion.
    if (given && given.state !== 'failed' && given.isSameSession()) showMessage(FAILURE);
  }
}
const FAILURE = { type: 'warning', message: "Couldn't deactivate the key" } as const;

/** Takes back the key that is ready, or that an earlier run of the app has left so. Never fails. */
export function takeBackKey(): Promise<unknown> {
  const given = ready;
  ready = null;
  withdrawals += 1;
  given?.release();
  last = last.then(() => takeBack(given));
  return last;
}

/** Has a key made ready. `onEnd` is told when its time is over. */
export async function makeReady(key: Key, activate: () => Promise<unknown>, onEnd: () => void) {
  const earlier = takeBackKey();
  const before = withdrawals;
  await earlier;
  await storage.setItem(DeviceStorageKeys.READY_KEY, JSON.stringify(key)).catch(() => {});
  // Its person may have left already.
  if (withdrawals !== before || appState.current() === 'background') return onEnd();

  let timer: ReturnType<typeof setTimeout> | undefined;
  const end = () => {
    void takeBackKey();
    onEnd();
  };
  const stopWatching = appState.onChange((state) => {
    // At a lock the phone's wallet may come up, which only makes the app inactive.
    if (state === 'background') end();
  });
  const made: Ready = {
    key,
    activation: activate(),
    isSameSession: watchSession(),
    state: 'coming',
    isLate: false,
    release() {
      clearTimeout(timer);
      stopWatching();
    },
  };
  ready = made;
  try {
    await made.activation;
    made.state = 'ready';
  } catch (failure) {
    made.state = 'failed';
    if (ready === made) void takeBackKey();
    throw failure;
  } finally {
    if (made.isLate) last = last.then(() => takeBack(made));
  }
  if (ready === made) timer = setTimeout(end, LIMIT);
}
