import { mayBeThereSince } from '@/core/forms/drafts';
import { isInDoubt, unlessDone } from '@/core/requests/failures';
import { onSessionEnd, watchSession } from '@/core/store';
import { isSame } from '@/core/utils/isSame';

type Addition<Values extends object, Item extends { id: number }, Added> = {
  /** Where it is tried again. */
  place: string;
  /** Where the values wait: an earlier try from there may have added them, too. */
  draft?: string;
  values: Values;
  /** What was in the list before. */
  known: Item[];
  /** Looks for it in the list, as that is by now. */
  find: (isNew: (item: Item) => boolean) => Promise<Item | undefined>;
  add: () => Promise<Added>;
  /** For what an earlier try has added, with other values than these. */
  correct: (item: Item, sent?: Values) => Promise<Added>;
};

type Lost<Values, Item> = { sent: Values; look: () => Promise<Item | null> };

const lost = new Map<string, Lost<object, { id: number }>>();
onSessionEnd(() => lost.clear());

/**
 * Adds something to a list, and nothing twice: after a lost answer the app looks whether it is there, at
 * once and before the next try.
 */
export async function addOnce<Values extends object, Item extends { id: number }, Added>(
  addition: Addition<Values, Item, Added>,
): Promise<Item | Added> {
  const { place, draft, values, known, find, add, correct } = addition;
  const isSameSession = watchSession();
  const last = lost.get(place) as Lost<Values, Item> | undefined;
  const mayBeThere = !last && draft !== undefined && mayBeThereSince(draft) !== undefined;
  const earlier = await (mayBeThere ? find(() => true) : last?.look());
  if (earlier) {
    const isAsWanted = last && isSame(last.sent, values);
    const added = isAsWanted ? earlier : await correct(earlier, last?.sent);
    lost.delete(place);
    return added;
  }
  const ids = known.map(({ id }) => id);
  const look = async () => (await find(({ id }) => !ids.includes(id))) ?? null;
  try {
    const added = await add().catch(unlessDone<Item | Added>(look));
    lost.delete(place);
    return added;
  } catch (failure) {
    if (isInDoubt(failure) && isSameSession()) lost.set(place, { sent: values, look });
    throw failure;
  }
}
