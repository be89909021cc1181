import { endsWithin } from '@/core/requests/endsWithin';
import { RequestFailure } from '@/core/requests/failures';

/** Somebody is waiting for it already. */
const LIMIT = 10_000;

/**
 * After a lost answer nobody knows whether something was done. So the server is asked, and what it has
 * done counts as done:
 *
 *   await cancel(id).catch(unlessDone(async () => ((await isCancelled(id)) ? true : null)))
 *
 * `look` gives what the lost answer would have been, or null if it hasn't been done.
 */
export const unlessDone =
  <Found>(look: () => Promise<Found | null>) =>
  async (failure: unknown): Promise<Found> => {
    const outcome = failure instanceof RequestFailure ? failure.outcome : 'refused';
    const isKnown = outcome === 'refused' || outcome === 'unsent';
    const found = isKnown ? null : await endsWithin(LIMIT, look()).catch(() => null);
    if (found === null) throw failure;
    return found;
  };
