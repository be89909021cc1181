import { ApiService } from '@/core/api/ApiService';
import { changes, outdated } from '@/core/requests/answers';
import { isInDoubt, RequestFailure, unlessDone, unlessGone } from '@/core/requests/failures';
import type { RecordName } from '@/core/requests/records';

/** Counts what was changed here. */
let changed = 0;

/**
 * For what the store learns by its own actions: the lists needn't load anew. After a failure nobody knows
 * how things stand, and they do.
 */
export async function told<Reply extends { data: unknown }>(
  records: RecordName,
  request: Promise<Reply>,
) {
  try {
    return await changes(null, request).finally(() => (changed += 1));
  } catch (failure) {
    outdated(records);
    throw failure;
  }
}

/** What was asked for before a like doesn't know of it, and would take it back: it is asked for again. */
export async function newest<Reply>(ask: () => Promise<Reply>): Promise<Reply> {
  const before = changed;
  const reply = await ask();
  return before === changed ? reply : newest(ask);
}

/**
 * For what does no harm a second time, such as the same text for the same post: after a lost answer it
 * goes out once more, and the second answer counts.
 */
export const settled = <Reply>(send: () => Promise<Reply>) => send().catch(unlessDone(send));

/** The same for a removal: what is gone by then has been removed. */
export const removal = (records: RecordName, address: string) => {
  const remove = () => ApiService.delete(address);
  return told(records, remove().catch(unlessDone(async () => remove().catch(unlessGone))));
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
    await told(records, request);
    return true;
  } catch (failure) {
    if (isInDoubt(failure)) return false;
    throw failure;
  }
}
