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

/** What every failed request rejects with. Its text is the server's own, or empty. */
export class RequestFailure extends Error {
  readonly status?: number;

  constructor(
    readonly outcome: Outcome,
    { status, message = 'Something went wrong.', cause }: Details = {},
  ) {
    super(message, { cause });
    this.status = status;
  }
}

/**
 * For what nobody should do twice unawares. After a lost answer, or a server that broke
 * down, the person reads where to look first:
 *
 *   await addGuest(body).catch(whenLost("We don't know whether the guest was saved. …"));
 */
export const whenLost =
  (text: string) =>
  (failure: unknown): never => {
    const outcome = failure instanceof RequestFailure && failure.outcome;
    throw outcome === 'unanswered' || outcome === 'failed' ? new Error(text) : failure;
  };

/** The text of whatever went wrong; empty when the failure has none to show. */
export function textOf(failure: unknown): string {
  if (typeof failure === 'string') return failure;
  return failure instanceof Error ? failure.message : '';
}

/**
 * As when an answer isn't what the code expects, or code can't be loaded. Its text is for developers:
 * the app's own failures are plain errors.
 */
const isTechnical = (failure: unknown) => failure instanceof Error && failure.name !== 'Error';

/** What a person reads after a failure: its own text, or else the fallback. */
export const failureText = (failure: unknown, fallback = 'Something went wrong') =>
  (!isTechnical(failure) && textOf(failure).trim()) || fallback;
