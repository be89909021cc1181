import { useRef } from 'react';
import { isInDoubt, unlessDone } from '@/core/requests/failures';
import { isSame } from './guestValues';

type Addition<Values extends object, Item extends { id: number }, Added> = {
  values: Values;
  /** What was in the list before. */
  known: Item[];
  /** Looks for it in the list, as that is by now. */
  find: (isNew: (item: Item) => boolean) => Promise<Item | undefined>;
  add: () => Promise<Added>;
  /** For what an earlier try has added, with other values than these. */
  correct: (item: Item, sent: Values) => Promise<Added>;
};

/**
 * Adds something to a list, and nothing twice: after a lost answer the app looks whether it is there, at
 * once and before the next try.
 */
export function useAddOnce<Values extends object, Item extends { id: number }>() {
  const lost = useRef<{ sent: Values; look: () => Promise<Item | null> }>(undefined);

  return async <Added>(addition: Addition<Values, Item, Added>): Promise<Item | Added> => {
    const { values, known, find, add, correct } = addition;
    const earlier = await lost.current?.look();
    if (lost.current && earlier) {
      const { sent } = lost.current;
      return isSame(sent, values) ? earlier : correct(earlier, sent);
    }
    const ids = known.map(({ id }) => id);
    const look = async () => (await find(({ id }) => !ids.includes(id))) ?? null;
    return add()
      .catch(unlessDone<Item | Added>(look))
      .catch((failure) => {
        lost.current = isInDoubt(failure) ? { sent: values, look } : undefined;
        throw failure;
      });
  };
}
