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

/** Given to callers that ask for it (`tellsOutcome`); others get its text alone. */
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

/** The text of whatever went wrong; empty when the failure has none to show. */
export function textOf(failure: unknown): string {
  if (typeof failure === 'string') return failure;
  return failure instanceof Error ? failure.message : '';
}

/** `ApiService` fails with plain texts; asynchronous actions fail with errors that carry them. */
export const toError = (failure: unknown) =>
  failure instanceof Error ? failure : new Error(textOf(failure));

/** The same request, for an asynchronous action: `const { data } = await failing(createPost(body))`. */
export const failing = <Answer>(request: Promise<Answer>): Promise<Answer> =>
  request.catch((failure) => {
    throw toError(failure);
  });

/** As when an answer isn't what the code expects. Its text is for developers. */
const isTechnical = (failure: unknown) =>
  failure instanceof TypeError || failure instanceof RangeError;

/** What a person reads after a failure: its own text, or else the fallback. */
export const failureText = (failure: unknown, fallback = 'Something went wrong') =>
  (!isTechnical(failure) && textOf(failure).trim()) || fallback;
