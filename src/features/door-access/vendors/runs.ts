import { selectBuildingFeedFlags, selectBuildingIdFromSession } from '@/core/building/state';
import { showMessage, shownMessage } from '@/core/flashMessage';
import { askAgain } from '@/core/requests/askAgain';
import { followUp } from '@/core/requests/followUp';
import { selectUserData } from '@/core/session/state';
import {
  createShared,
  onSessionEnd,
  watchSession,
  type AppDispatch,
  type AsyncAction,
  type RootState,
} from '@/core/store';
import { saveKeylessRefreshToken } from '../api';
import { setMethod } from '../state/keylessAccess';
import { closeLoginWindow, GivenUp, loginWindow } from './loginWindow';
import { VENDORS, type VendorKey } from './registry';
import { isTurnedDown, Refusal, type Run, type Situation } from './vendor';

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
/** A quiet one is a try that nobody waits for. */
type Turn = { key: VendorKey; kind: Kind; isQuiet?: boolean };
type Work = { turn?: Turn; isQuiet?: boolean };

/** The newest login, restore or sign-out of each vendor: only that one counts. */
const newest = new Map<VendorKey, Turn>();
/** The login or sign-out that has last decided what the server keeps. */
const keepers = new Map<VendorKey, Turn>();
/** What the server is to keep. */
const newestLogins = new Map<VendorKey, string>();

const signingIn = createShared<readonly Work[]>([]);
onSessionEnd(() => signingIn.set([]));

export const isSigningIn = (key: VendorKey) =>
  signingIn.get().some(({ turn }) => turn && turn === newest.get(key));

/** The logins and restores on their way that people wait for. */
export const useSigningIn = () => signingIn.useValue().filter(({ isQuiet }) => !isQuiet);

export const LOGGED_IN = 'Login successful';

/** What comes by itself covers neither an answer that somebody has waited for nor the login window. */
function isInTheWay(type: string, { key }: Turn, { keyless }: Situation) {
  const standing = shownMessage();
  if (keyless.selectedMethod && loginWindow.vendor() !== key) return true;
  return standing !== null && !(type === 'warning' && standing.message === LOGGED_IN);
}

function createRun(turn: Turn, { dispatch, getState }: Store): Run {
  const { key, kind } = turn;
  const vendor = VENDORS[key];
  const situation = () => situationOf(getState());
  const isSameSession = watchSession();
  const keeper = keepers.get(key);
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
    tell(type, message) {
      if (!message || !counts() || (kind === 'restore' && isInTheWay(type, turn, situation())))
        return;
      showMessage({ type, message });
    },
    async keep(refreshToken) {
      if (kind === 'login') {
        check();
        keepers.set(key, turn);
        // The former login is spent, so the new one is kept also when nobody waits for it any more.
      } else if (!isSameSession() || keepers.get(key) !== keeper) return;
      const { keptAs } = vendor;
      if (!keptAs) return;
      newestLogins.set(key, refreshToken);
      const keptBy = keepers.get(key);
      const isWanted = () =>
        isSameSession() && keepers.get(key) === keptBy && newestLogins.get(key) === refreshToken;
      const save = () => saveKeylessRefreshToken(keptAs, refreshToken);
      // The doors are there already, so nobody waits for it.
      void followUp(`The login of ${key} is not kept`, () =>
        save().catch((failure) => {
          if (isTurnedDown(failure)) throw failure;
          // Or the next start of the app would come with a login that is spent.
          void askAgain(save, isWanted);
        }),
      );
    },
    async ask(question) {
      check();
      // A restore opens the window when it needs an answer, but never takes one that is in use.
      const opens = kind === 'restore' && !situation().keyless.selectedMethod;
      if (opens) dispatch(setMethod('login'));
      else if (loginWindow.vendor() !== key) throw new GivenUp();
      return wait(loginWindow.ask(key, question));
    },
    goOn: (work) =>
      void markSigningIn(
        followUp(`The doors of ${key}`, () => work),
        { turn },
      ),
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
export async function markSigningIn(work: Promise<unknown>, mark: Work = {}) {
  signingIn.set([...signingIn.get(), mark]);
  try {
    await work;
  } finally {
    signingIn.set(signingIn.get().filter((one) => one !== mark));
  }
}

export type Errand<Result> = {
  key: VendorKey;
  kind: Kind;
  isQuiet?: boolean;
  step: (run: Run) => Promise<Result>;
  onFailure?: (run: Run, failure: unknown) => unknown;
};

/** "dropped": it no longer counted, and nobody waits for its end. */
export type Outcome<Result> =
  { end: 'done'; result: Result } | { end: 'failed'; failure: unknown } | { end: 'dropped' };

/** Carries something out for a vendor, as far as it counts, and tells how it has ended. Never fails. */
export const carryOut =
  <Result>({ step, onFailure, ...turn }: Errand<Result>): AsyncAction<Outcome<Result>> =>
  async (dispatch, getState) => {
    const { key, kind } = turn;
    if (kind !== 'use') newest.set(key, turn);
    if (kind === 'logout') keepers.set(key, turn);
    const run = createRun(turn, { dispatch, getState });

    const work = step(run).then(
      (result): Outcome<Result> => ({ end: 'done', result }),
      async (failure): Promise<Outcome<Result>> => {
        if (hasEnded(failure)) return { end: 'dropped' };
        await onFailure?.(run, failure);
        return { end: 'failed', failure };
      },
    );
    if (kind === 'login' || kind === 'restore') {
      await markSigningIn(work, { turn, isQuiet: turn.isQuiet });
      if (newest.get(key) === turn && loginWindow.vendor() === key) dispatch(closeLoginWindow());
    }
    return work;
  };
