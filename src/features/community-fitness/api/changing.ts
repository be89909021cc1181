import { ApiService } from '@/core/api/ApiService';
import { changes, outdated } from '@/core/requests/answers';
import { isInDoubt, RequestFailure, unlessDone } from '@/core/requests/failures';
import type { RecordName } from '@/core/requests/records';

const unlessGone = (failure: unknown) => {
  if (failure instanceof RequestFailure && failure.status === 404) return true;
  throw failure;
};

/** After a lost answer it asks once more: what is gone by then has been removed. */
export const removal = (records: RecordName, address: string) =>
  changes(
    records,
    ApiService.delete(address).catch(
      unlessDone(async () => {
        await ApiService.delete(address).catch(unlessGone);
        return { data: null };
      }),
    ),
  );

/**
 * Gives whether it is known to be done. A like whose answer got lost isn't worth a word: what is on the
 * screen loads anew, and shows it.
 */
export async function liking(records: RecordName, request: Promise<unknown>) {
  try {
    await request;
    return true;
  } catch (failure) {
    if (isInDoubt(failure)) return false;
    throw failure;
  } finally {
    outdated(records);
  }
}
