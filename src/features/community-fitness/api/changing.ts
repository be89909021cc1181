import { ApiService } from '@/core/api/ApiService';
import { changes } from '@/core/requests/answers';
import { isInDoubt, RequestFailure, unlessDone, unlessGone } from '@/core/requests/failures';
import type { RecordName } from '@/core/requests/records';

/**
 * For what does no harm a second time, such as the same text for the same post: after a lost answer it
 * goes out once more, and the second answer counts.
 */
export const settled = <Reply>(send: () => Promise<Reply>) => send().catch(unlessDone(send));

/** The same for a removal: what is gone by then has been removed. */
export const removal = (records: RecordName, address: string) => {
  const remove = () => ApiService.delete(address);
  return changes(records, remove().catch(unlessDone(async () => remove().catch(unlessGone))));
};

/** A post that turns out to be deleted leaves the list, rather than refuse every press. */
export const whenGone =
  (drop: () => void) =>
  (failure: unknown): never => {
    if (failure instanceof RequestFailure && failure.status === 404) drop();
    throw failure;
  };

/**
 * Gives whether it is known to be done. A like whose answer got lost isn't worth a word: what is on the
 * screen loads anew, and shows it.
 */
export async function liking(records: RecordName, request: Promise<{ data: unknown }>) {
  try {
    await changes(records, request);
    return true;
  } catch (failure) {
    if (isInDoubt(failure)) return false;
    throw failure;
  }
}
