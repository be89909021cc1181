/** The text of whatever went wrong; empty when the failure has none to show. */
export function textOf(failure: unknown): string {
  if (typeof failure === 'string') return failure;
  return failure instanceof Error ? failure.message : '';
}

/** `ApiService` fails with plain texts; asynchronous actions fail with errors that carry them. */
export const toError = (failure: unknown) => new Error(textOf(failure));

/** What a person reads after a failure: its own text, or else the fallback. */
export const failureText = (failure: unknown, fallback = 'Something went wrong') =>
  textOf(failure).trim() || fallback;
