import { selectBuildingFeedFlags, selectBuildingIdFromSession } from '@/core/building/state';
import { showMessage, shownMessage } from '@/core/flashMessage';
import { followUp } from '@/core/requests/followUp';
import { selectUserData } from '@/core/session/state';
import { watchSession, type AppDispatch, type AsyncAction, type RootState } from '@/core/store';
import { forgetToken, keepToken, newestToken } from './keptLogins';
import { closeLoginWindow, GivenUp, loginWindow } from './loginWindow';
import { VENDORS, type VendorKey } from './registry';
import { changeStanding, standingOf } from './standings';
import { LoginEnded, Refusal, type Run, type Situation } from './vendor';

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
type Kind = 'login' | 'restore' | 'logout';
type Turn = { kind: Kind; later: Promise<unknown>[] };

/** Without a turn it needs somebody who is signed in. */
function createRun(key: VendorKey, { dispatch, getState }: Store, turn?: Turn): Run {
  const isRestore = turn?.kind === 'restore';
  const vendor = VENDORS[key];
  const situation = () => situationOf(getState());
  const isSameSession = watchSession();
  const counts = () =>
    isSameSession() && (turn ? standingOf(key).turn === turn : Boolean(vendor.marker(situation())));
  const check = () => {
    if (!counts()) throw new Ended();
  };
  /** What comes by itself covers neither an answer that somebody has waited for nor the login window. */
  const isInTheWay = () =>
    shownMessage() !== null ||
    (Boolean(situation().keyless.selectedMethod) && loginWindow.vendor() !== key);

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
    isRestore,
    situation,
    dispatch: ((action: unknown) => counts() && dispatch(action)) as AppDispatch,
    wait,
    pause: (milliseconds) => wait(new Promise((resolve) => setTimeout(resolve, milliseconds))),
    tell(type, message) {
      if (!message || !counts() || (isRestore && isInTheWay())) return;
      showMessage({ type, message });
    },
    async keep(token, { accessToken, spent } = {}) {
      const { keptAs } = vendor;
      if (!keptAs) return;
      // What was renewed is kept also when nobody waits for it any more, unless there is a new login.
      if (spent ? newestToken(keptAs) !== spent : !counts()) throw new Ended();
      await keepToken(situation().user?.user?.id, keptAs, token, accessToken);
    },
    async ask(question) {
      check();
      // A restore never opens it: its button would come up where somebody is about to press a door's.
      if (loginWindow.vendor() !== key) throw new GivenUp();
      return wait(loginWindow.ask(key, question));
    },
    goOn(work) {
      const ending = followUp(`The doors of ${key}`, () => work);
      turn?.later.push(ending);
    },
    show(description) {
      if (counts() && loginWindow.vendor() === key) loginWindow.hold(key, description);
    },
  };
}

/** Neither the device nor the server keeps the login any more. */
export async function forgetLogin(key: VendorKey, after: 'logout' | 'refusal', run: Run) {
  const { keptAs, staysKept } = VENDORS[key];
  const situation = run.situation();
  if (!keptAs || staysKept?.(after, situation)) return;
  await forgetToken(situation.user?.user?.id, keptAs, after === 'refusal');
}

/** The vendor no longer takes the login. Its place is free for a new one. */
async function giveUp(key: VendorKey, run: Run) {
  const { marker, logout, keptAs } = VENDORS[key];
  changeStanding(key, { trouble: 'ended' });
  if (marker(run.situation())) await logout(run);
  // One that had ended before is forgotten already.
  if (keptAs && newestToken(keptAs)) await forgetLogin(key, 'refusal', run).catch(() => {});
}

type Work<Result> = {
  step: (run: Run) => Promise<Result>;
  onFailure?: (run: Run, failure: unknown) => unknown;
};

/** "dropped": it no longer counted, and nobody waits for its end. */
export type Outcome<Result> =
  { end: 'done'; result: Result } | { end: 'failed'; failure: unknown } | { end: 'dropped' };

const finish = <Result>(key: VendorKey, run: Run, { step, onFailure }: Work<Result>) =>
  step(run).then(
    (result): Outcome<Result> => ({ end: 'done', result }),
    async (failure): Promise<Outcome<Result>> => {
      if (hasEnded(failure)) return { end: 'dropped' };
      await onFailure?.(run, failure);
      if (failure instanceof LoginEnded) await giveUp(key, run);
      return { end: 'failed', failure };
    },
  );

/** For somebody who is signed in, such as an opening. Tells how it has ended, and never fails. */
export const carryOut =
  <Result>(key: VendorKey, work: Work<Result>): AsyncAction<Outcome<Result>> =>
  (dispatch, getState) =>
    finish(key, createRun(key, { dispatch, getState }), work);

/** The same for a login, a restore or a sign-out, of which only the newest one counts. */
export const takeTurn =
  <Result>(key: VendorKey, kind: Kind, work: Work<Result>): AsyncAction<Outcome<Result>> =>
  async (dispatch, getState) => {
    const turn: Turn = { kind, later: [] };
    // A restore that is tried again leaves the trouble standing until it has gone well, and so does a
    // sign-out.
    const trouble = kind === 'login' ? undefined : standingOf(key).trouble;
    changeStanding(key, { turn, isComing: kind !== 'logout', trouble });
    const outcome = await finish(key, createRun(key, { dispatch, getState }, turn), work);
    if (standingOf(key).turn !== turn) return outcome;
    if (loginWindow.vendor() === key) dispatch(closeLoginWindow());
    if (outcome.end !== 'failed') changeStanding(key, { trouble: undefined });
    void Promise.all(turn.later).then(() => {
      if (standingOf(key).turn === turn) changeStanding(key, { isComing: false });
    });
    return outcome;
  };
