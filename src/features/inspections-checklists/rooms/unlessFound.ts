import { OFFLINE, textOf, unlessDone, whenLost } from '@/core/requests/failures';

/** For a look that comes before a change, and for what can be sent again without harm. */
export const tryAgain = (failure: unknown): never => {
  if (textOf(failure) === OFFLINE) throw failure;
  return whenLost('No answer came. Please try again.')(failure);
};

/**
 * After a lost answer `look` gives what has become of the record, or null if nothing was done. What is
 * sent here can be sent again without harm, so then nobody has to look themselves.
 */
export const unlessFound =
  <Found>(look: () => Promise<Found | null>) =>
  (failure: unknown) =>
    unlessDone(look)(failure).catch(tryAgain);
