import { useSyncExternalStore } from 'react';
import { selectBuildingFeedFlags, selectBuildingIdFromSession } from '@/core/building/state';
import { showMessage } from '@/core/flashMessage';
import { followUp } from '@/core/requests/followUp';
import { selectUserData } from '@/core/session/state';
import { onSessionEnd, watchSession, type AppDispatch, type RootState } from '@/core/store';
import { saveKeylessRefreshToken } from '../api';
import { setMethod } from '../state/keylessAccess';
import { closeLoginWindow, GivenUp, loginWindow } from './loginWindow';
import { VENDORS, type VendorKey } from './registry';
import { Refusal, type Run, type Situation } from './vendor';

export const situationOf = (state: RootState): Situation => ({
  keyless: state.keylessAccess,
  building: selectBuildingFeedFlags(state),
  buildingId: selectBuildingIdFromSession(state),
  user: selectUserData(state),
});

/** The run no longer counts, and nobody hears of it. */
class Ended extends Error {}
const hasEnded = (failure: unknown): boolean =>
  failure instanceof Refusal
    ? hasEnded(failure.cause)
    : failure instanceof Ended || failure instanceof GivenUp;

type Store = { dispatch: AppDispatch; getState: () => RootState };
type Kind = 'login' | 'restore' | 'logout' | 'use';
type Turn = { key: VendorKey };

/** The newest login, restore or sign-out of each vendor: only that one counts. */
const newest = new Map<VendorKey, Turn>();

let signingIn: readonly Partial<Turn>[] = [];
const listeners = new Set<() => void>();
function setSigningIn(turns: readonly Partial<Turn>[]) {
  signingIn = turns;
  listeners.forEach((listener) => listener());
}
onSessionEnd(() => setSigningIn([]));

export const isSigningIn = (key: VendorKey) => signingIn.some((turn) => turn.key === key);

/** Whether some vendor's login or restore is on its way. */
export const useIsSigningIn = () =>
  useSyncExternalStore(
    (listener) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    () => signingIn.length > 0,
    () => signingIn.length > 0,
  );

function createRun(turn: Turn, kind: Kind, { dispatch, getState }: Store): Run {
  const { key } = turn;
  const vendor = VENDORS[key];
  const situation = () => situationOf(getState());
  const isSameSession = watchSession();
  const counts = () =>
    isSameSession() &&
    (kind === 'use' ? Boolean(vendor.marker(situation())) : newest.get(key) === turn);
  const check = () => {
    if (!counts()) throw new Ended();
  };

  const wait = <Answer>(answer: Promise<Answer>) =>
    answer.then(
      (value) => {
        check();
        return value;
      },
      (failure) => {
        check();
        throw failure;
      },
    );

  return {
    isRestore: kind === 'restore',
    situation,
    dispatch: ((action: unknown) => counts() && dispatch(action)) as AppDispatch,
    wait,
    pause: (milliseconds) => wait(new Promise((resolve) => setTimeout(resolve, milliseconds))),
    tell: (type, message) => void (counts() && message && showMessage({ type, message })),
    async keep(refreshToken) {
      check();
      const { keptAs } = vendor;
      if (!keptAs) return;
      const save = () => saveKeylessRefreshToken(keptAs, refreshToken);
      await wait(followUp(`The login of ${key} is not kept`, save));
    },
    async ask(question) {
      check();
      // A restore opens the window when it needs an answer, but never takes one that is in use.
      const opens = kind === 'restore' && !situation().keyless.selectedMethod;
      if (opens) dispatch(setMethod('login'));
      else if (loginWindow.vendor() !== key) throw new GivenUp();
      return wait(loginWindow.ask(key, question));
    },
    goOn: (work) => void markSigningIn(followUp(`The doors of ${key}`, () => work)),
    show(description) {
      if (counts() && loginWindow.vendor() === key) loginWindow.hold(key, description);
    },
  };
}

/** Tells later whether nobody has signed in to the vendor, or out, since this moment. */
export function watchVendor(key: VendorKey) {
  const turn = newest.get(key);
  const wasSigningIn = isSigningIn(key);
  return () => !wasSigningIn && newest.get(key) === turn;
}

/** Everybody sees that logins are on their way until the work has ended. */
export async function markSigningIn(work: Promise<unknown>, turn: Partial<Turn> = {}) {
  setSigningIn([...signingIn, turn]);
  try {
    await work;
  } finally {
    setSigningIn(signingIn.filter((one) => one !== turn));
  }
}

type Errand = Store & {
  key: VendorKey;
  kind: Kind;
  step: (run: Run) => Promise<unknown>;
  onFailure: (run: Run, failure: unknown) => unknown;
};

/** Carries something out for a vendor, as far as it counts. Never fails. */
export async function carryOut({ key, kind, dispatch, getState, step, onFailure }: Errand) {
  const turn = { key };
  if (kind !== 'use') newest.set(key, turn);
  const run = createRun(turn, kind, { dispatch, getState });
  const work = step(run).catch(async (failure) => {
    if (!hasEnded(failure)) await onFailure(run, failure);
  });
  if (kind === 'use' || kind === 'logout') return void (await work);
  await markSigningIn(work, turn);
  if (newest.get(key) === turn && loginWindow.vendor() === key) dispatch(closeLoginWindow());
}
