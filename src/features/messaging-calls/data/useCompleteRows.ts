import { useEffect, useEffectEvent, type RefObject } from 'react';
import { useLatest } from '@/core/requests/useLatest';
import { completeConversations, type ListedConversation, type ReadMessages } from './conversations';

/** After so long a pause, in milliseconds, nobody types on. */
const TYPING = 1000;

type List<Row> = { items: Row[]; change: (update: (rows: Row[]) => Row[]) => void };

/** Reads the messages of what a search has found, once it is the one that was meant. */
export function useCompleteRows<Row extends ListedConversation>(
  list: List<Row>,
  read: RefObject<ReadMessages>,
) {
  const run = useLatest();
  const rough = list.items.filter(({ isRough }) => isRough);
  const ids = rough.map(({ id }) => id).join();

  const complete = useEffectEvent(() =>
    run(
      () => completeConversations(rough, read.current),
      (found) =>
        list.change((rows) =>
          rows.flatMap((row) => {
            if (!rough.some(({ id }) => id === row.id)) return row;
            const whole = found.get(row.id);
            return whole ? { ...row, ...whole, isRough: false } : [];
          }),
        ),
    ),
  );
  useEffect(() => {
    if (!ids) return;
    const timer = setTimeout(() => complete(), TYPING);
    return () => clearTimeout(timer);
  }, [ids]);
}
