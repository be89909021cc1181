import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { failureText } from './failures';
import { useLatest } from './useRequest';

export type Page<Item> = { items: Item[]; isLast: boolean };

/** Later pages merge by id: a record that moved meanwhile is neither lost nor shown twice. */
export function mergeById<Item extends { id: string | number }>(known: Item[], added: Item[]) {
  const merged = new Map(known.map((item) => [item.id, item]));
  added.forEach((item) => merged.set(item.id, item));
  return [...merged.values()];
}

type Outcome<Item> = { key: unknown; items: Item[]; error: string };

/**
 * A list that the server hands out in pages, counted from 0. The first page replaces what was there;
 * one page loads at a time; `key` (a search text, a filter) starts it afresh.
 */
export function usePagedList<Item extends { id: string | number }>(
  loadPage: (page: number) => Promise<Page<Item>>,
  key: unknown = '',
) {
  const [outcome, setOutcome] = useState<Outcome<Item>>();
  const [loading, setLoading] = useState<'first' | 'more' | null>(null);
  const position = useRef({ nextPage: 0, isLast: false, isLoading: false });
  const run = useLatest();

  const load = (page: number) => {
    position.current.isLoading = true;
    return run(
      () => loadPage(page),
      (answer) => {
        position.current = { nextPage: page + 1, isLast: answer.isLast, isLoading: false };
        setOutcome((before) => ({
          key,
          items: mergeById(page === 0 ? [] : (before?.items ?? []), answer.items),
          error: '',
        }));
        setLoading(null);
      },
      (failure) => {
        position.current.isLoading = false;
        setOutcome((before) => ({
          key,
          // What another search had found would stand there as the answer to this one.
          items: before && before.key === key ? before.items : [],
          error: failureText(failure),
        }));
        setLoading(null);
      },
    );
  };

  const refresh = () => {
    setLoading('first');
    return load(0);
  };

  const loadMore = () => {
    const { nextPage, isLast, isLoading } = position.current;
    if (isLast || isLoading) return Promise.resolve();
    setLoading('more');
    return load(nextPage);
  };

  const start = useEffectEvent(() => {
    // Should the first page fail, the next try must not go on where the last search had stopped.
    position.current = { nextPage: 0, isLast: false, isLoading: false };
    load(0);
  });
  useEffect(() => {
    start();
  }, [key]);

  const fresh = outcome?.key === key ? outcome : undefined;
  return {
    items: outcome?.items ?? [],
    error: fresh?.error ?? '',
    loading: fresh ? loading : ('first' as const),
    refresh,
    loadMore,
  };
}
