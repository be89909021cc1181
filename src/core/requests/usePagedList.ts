import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { failureText } from './failures';
import { useLatest } from './useRequest';

export type Page<Item> = { items: Item[]; isLast: boolean };

type Id = string | number;
type IdOf<Item> = (item: Item) => Id;
const ownId = (item: unknown) => (item as { id: Id }).id;

/** Later pages merge by id: a record that moved meanwhile is neither lost nor shown twice. */
export function mergeById<Item>(known: Item[], added: Item[], idOf: IdOf<Item> = ownId) {
  const merged = new Map(known.map((item) => [idOf(item), item]));
  added.forEach((item) => merged.set(idOf(item), item));
  return [...merged.values()];
}

type Options<Item> = {
  /** For records without an `id` of their own. */
  idOf?: IdOf<Item>;
  /** Whether the screen draws the record. While a page adds none that it draws, the next one loads. */
  isShown?: (item: Item) => boolean;
  /** Pages load until so many are drawn or the list ends: as many as fill the screen. */
  atLeast?: number;
};

type Outcome<Item> = { key: unknown; items: Item[]; isAtEnd: boolean; error: string };

const AT_START = { nextPage: 0, isLast: false, isLoading: false, failedPage: 0 };

/**
 * A list that the server hands out in pages, counted from 0; `loadPage` is also told how many records
 * are there already. The first page replaces what was there, and one page loads at a time. `key` (a
 * search text, a filter) starts the list afresh. Nothing loads while it is null, as before the first
 * search.
 */
export function usePagedList<Item>(
  loadPage: (page: number, count: number) => Promise<Page<Item>>,
  key: unknown = '',
  { idOf = ownId, isShown = () => true, atLeast = 0 }: Options<Item> = {},
) {
  const [outcome, setOutcome] = useState<Outcome<Item>>();
  const [loading, setLoading] = useState<'first' | 'more' | null>(null);
  const known = useRef<Item[]>([]);
  /** What came by itself while the first page was on its way, which may not hold it yet. */
  const arrived = useRef<Item[]>([]);
  const position = useRef({ ...AT_START });
  const run = useLatest();

  const withFirst = (item: Item, items: Item[]) => [
    item,
    ...items.filter((other) => idOf(other) !== idOf(item)),
  ];

  const load = async (page: number): Promise<void> => {
    if (key === null) return;
    position.current.isLoading = true;
    if (page === 0) arrived.current = [];
    return run(
      () => loadPage(page, page === 0 ? 0 : known.current.length),
      ({ items, isLast }) => {
        const before = page === 0 ? [] : known.current;
        known.current = mergeById(page === 0 ? arrived.current : before, items, idOf);
        const shown = known.current.filter(isShown).length;
        const addsNothing = shown === before.filter(isShown).length;
        const readsOn = !isLast && (addsNothing || shown < atLeast);

        position.current = { nextPage: page + 1, isLast, isLoading: readsOn, failedPage: 0 };
        setOutcome({ key, items: known.current, isAtEnd: isLast, error: '' });
        setLoading(readsOn ? (shown > 0 ? 'more' : 'first') : null);
        if (readsOn) void load(page + 1);
      },
      (failure) => {
        position.current = { ...position.current, isLoading: false, failedPage: page };
        // What another search had found would stand there as the answer to this one.
        if (outcome?.key !== key && page === 0) known.current = [];
        setOutcome({ key, items: known.current, isAtEnd: false, error: failureText(failure) });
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

  /** Loads what has failed: the list from its start, or its next page. */
  const retry = () => {
    const { failedPage } = position.current;
    setLoading(failedPage === 0 ? 'first' : 'more');
    return load(failedPage);
  };

  /** Changes records that are there, after an action or when news of them come. */
  const change = (update: (items: Item[]) => Item[]) => {
    known.current = update(known.current);
    setOutcome((before) => before && { ...before, items: known.current });
  };

  /** A record that arrives by itself. */
  const putOnTop = (item: Item) => {
    arrived.current = withFirst(item, arrived.current);
    change((items) => withFirst(item, items));
  };

  const start = useEffectEvent(() => {
    // Should the first page fail, the next try must not go on where the last search had stopped.
    position.current = { ...AT_START };
    void load(0);
  });
  useEffect(() => {
    start();
  }, [key]);

  if (key === null) {
    return {
      items: [],
      error: '',
      loading: null,
      isAtEnd: false,
      refresh,
      loadMore,
      retry,
      change,
      putOnTop,
    };
  }
  const fresh = outcome?.key === key ? outcome : undefined;
  return {
    items: outcome?.items ?? [],
    error: loading ? '' : (fresh?.error ?? ''),
    loading: fresh ? loading : ('first' as const),
    isAtEnd: fresh?.isAtEnd ?? false,
    refresh,
    loadMore,
    retry,
    change,
    putOnTop,
  };
}
