import { crashReporter } from '@/platform/crashReporter';
import { endsWithin } from './endsWithin';
import { LOOK_LIMIT } from './patience';

/**
 * What became of a request that failed:
 * - "refused": the server understood it and said no;
 * - "failed": the server broke down, or something else answered in its place;
 * - "unanswered": the connection was lost, or no answer came in time;
 * - "unsent": the device was known to be offline, so nobody was asked.
 * After "failed" and "unanswered" nobody knows whether it was done all the same.
 */
export type Outcome = 'refused' | 'failed' | 'unanswered' | 'unsent';

type Details = { status?: number; message?: string; cause?: unknown };

export const OFFLINE = 'You are offline.';

/** What every failed request rejects with. Its text is the server's own, or empty. */
export class RequestFailure extends Error {
  readonly status?: number;

  constructor(
    readonly outcome: Outcome,
    {
      status,
      message = outcome === 'unsent' ? OFFLINE : 'Something went wrong.',
      cause,
    }: Details = {},
  ) {
    super(message, { cause });
    this.status = status;
  }
}

/** Whether the server may have done it all the same. */
export const isInDoubt = (failure: unknown) =>
  failure instanceof RequestFailure && ['failed', 'unanswered'].includes(failure.outcome);

/**
 * Whether the same question may well be answered a moment later: nobody has said no, or only for now.
 * What other services reject with is a plain error.
 */
export const isPassing = (failure: unknown) =>
  failure instanceof RequestFailure
    ? failure.outcome !== 'refused' || Number(failure.status) >= 500
    : !isFault(failure);

/**
 * After a lost answer the server is asked whether it was done, and what it has done counts as done:
 *
 *   await cancel(id).catch(unlessDone(() => isCancelled(id)))
 *
 * `look` gives what the lost answer would have been, or just true; null or false if it wasn't done.
 */
export const unlessDone =
  <Found>(look: () => Promise<Found | null | false>) =>
  async (failure: unknown): Promise<Found> => {
    const found = isInDoubt(failure) && (await endsWithin(LOOK_LIMIT, look()).catch(() => null));
    if (found === null || found === false) throw failure;
    return found;
  };

/** Whether the server doesn't have the record any more. */
export const isGone = (failure: unknown) =>
  failure instanceof RequestFailure && failure.status === 404;

/** Whether the server doesn't know the session, or no longer. */
export const isSessionOver = (failure: unknown) =>
  failure instanceof RequestFailure && failure.status === 401;

/**
 * For a deletion, or the look at a record: what doesn't exist any more has been deleted, by an earlier
 * try or by somebody else.
 */
export const unlessGone = (failure: unknown) => {
  if (isGone(failure)) return { data: null };
  throw failure;
};

/**
 * For what nobody should do twice unawares. After a lost answer, or a server that broke
 * down, the person reads where to look first:
 *
 *   await addGuest(body).catch(whenLost("We don't know whether the guest was saved. …"));
 */
export const whenLost =
  (text: string) =>
  (failure: unknown): never => {
    throw isInDoubt(failure) ? withText(failure as RequestFailure, text) : failure;
  };

/**
 * For a refusal that the app has words of its own for. Whoever is offline, or got no answer, reads that
 * instead: it doesn't mean that it can't be done, or that it wasn't.
 *
 *   await editVisit(body).catch(whenRefused('Unable to edit. Please try again later.'));
 */
export const whenRefused =
  (text: string) =>
  (failure: unknown): never => {
    if (!(failure instanceof RequestFailure)) throw new Error(text, { cause: failure });
    throw failure.outcome === 'refused' ? withText(failure, text) : failure;
  };

const withText = (failure: RequestFailure, message: string) =>
  new RequestFailure(failure.outcome, { status: failure.status, message, cause: failure });

/** The text of whatever went wrong; empty when the failure has none to show. */
export function textOf(failure: unknown): string {
  if (typeof failure === 'string') return failure;
  return failure instanceof Error ? failure.message : '';
}

/** How the phone's side tells which of its functions has failed, and why. */
const NATIVE = '→ Caused by:';

/**
 * As when an answer isn't what the code expects, or code can't be loaded. Its text is for developers:
 * the app's own failures are plain errors.
 */
const isTechnical = (failure: unknown) =>
  failure instanceof Error && (failure.name !== 'Error' || failure.message.includes(NATIVE));

const isFault = (failure: unknown) =>
  failure instanceof Error && /^(Type|Reference|Range|Syntax)Error$/.test(failure.name);

const reported = new WeakSet<Error>();

/** A fault of the code that was caught would stay unknown, also when a text for people lies over it. */
export function reportFault(failure: unknown) {
  if (!(failure instanceof Error) || reported.has(failure)) return;
  reported.add(failure);
  if (!isFault(failure)) return reportFault(failure.cause);
  console.error(failure);
  crashReporter.report(failure);
}

/** What a person reads after a failure: its own text, or else the fallback. */
export function failureText(failure: unknown, fallback = 'Something went wrong') {
  reportFault(failure);
  return (!isTechnical(failure) && textOf(failure).trim()) || fallback;
}
