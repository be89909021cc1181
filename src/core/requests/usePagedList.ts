import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { Question } from './records';
import { useAnswer } from './useAnswer';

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
  /**
   * `loadPage` goes by the number of records to skip. Each page then begins with the last known one:
   * if another one comes in its place, records have left or joined the list, and it is read anew.
   */
  skips?: boolean;
};

type List<Item> = { items: Item[]; pages: number; isLast: boolean; begunAt: number };

/** For so long nobody reads a long list anew who only comes back to it. */
const STANDS = 2 * 60_000;

type Turn = {
  /** How many records are missing: all that are on the screen, when it loads anew. */
  missing: number;
  /** Whether somebody still waits for it. */
  isWanted: () => boolean;
};

/**
 * A list that the server hands out in pages, counted from 0; `loadPage` is also told how many records
 * to skip. One page loads at a time. `key` (a search text, a filter) starts the list afresh; it can
 * be shared like that of `useRequest`. Nothing loads while it is null, as before the first search.
 */
export function usePagedList<Item>(
  loadPage: (page: number, skip: number, turn: Turn) => Promise<Page<Item>>,
  key: Question = '',
  { idOf = ownId, isShown = () => true, atLeast = 0, skips = false }: Options<Item> = {},
) {
  const nothing: List<Item> = { items: [], pages: 0, isLast: false, begunAt: 0 };
  const shownIn = ({ items }: List<Item>) => items.filter(isShown).length;
  const [asked, setAsked] = useState<'first' | 'more'>('first');

  /** Reads on after the given pages until so many records are drawn, or nobody waits any more. */
  const read = async (
    from: List<Item>,
    count: number,
    isWanted: () => boolean,
    show: (list: List<Item>) => void = () => {},
  ) => {
    const wanted = Math.max(count, atLeast, 1);
    let list = from;
    let hasMoved = false;
    do {
      const last = skips ? list.items.at(-1) : undefined;
      const missing = wanted - shownIn(list);
      const skip = list.items.length - (last ? 1 : 0);
      const page = await loadPage(list.pages, skip, { missing, isWanted });
      const begins = page.items.at(0);
      if (last && !hasMoved && (!begins || idOf(begins) !== idOf(last))) {
        hasMoved = true;
        list = nothing;
        continue;
      }
      const items = mergeById(list.items, page.items, idOf);
      const begunAt = list.begunAt || Date.now();
      // A server that has no pages hands out the first one for ever.
      const isFirstAgain =
        items.length === list.items.length &&
        page.items.some((item) => idOf(item) === idOf(items[0]));
      list = { items, pages: list.pages + 1, isLast: page.isLast || isFirstAgain, begunAt };
      if (shownIn(list) >= shownIn(from)) show(list);
    } while (isWanted() && !list.isLast && shownIn(list) < wanted);
    return list;
  };

  /** Whether the list still begins with this page, as it did before. */
  const beginsWith = ({ items }: List<Item>, page: Page<Item>) =>
    page.items.length > 0 &&
    !page.isLast &&
    page.items.every((item, at) => items[at] && idOf(item) === idOf(items[at]));

  const { answer, data, error, isLoading } = useAnswer<List<Item>>(
    // Whoever asks the same without pages gets another kind of answer.
    typeof key === 'object' && key ? [...key, 'pages'] : key,
    async (known, { show, isWanted, hasChanged }) => {
      if (!known) return read(nothing, 0, isWanted, show);
      // As many as before, so that nothing moves under the finger.
      const count = shownIn(known);
      const isOld = Math.abs(Date.now() - known.begunAt) > STANDS;
      if (known.pages <= 1 || hasChanged || isOld) return read(nothing, count, isWanted);
      // Somebody comes back to a long list: unless something is seen to have changed, the rest stays.
      const first = await loadPage(0, 0, { missing: count, isWanted });
      if (beginsWith(known, first)) {
        return { ...known, items: mergeById(known.items, first.items, idOf) };
      }
      const start = { ...first, pages: 1, begunAt: Date.now() };
      return first.isLast ? start : read(start, count, isWanted);
    },
  );
  const list = data ?? nothing;

  const ask = async (kind: 'first' | 'more') => {
    if (key === null) return;
    setAsked(kind);
    await answer.ask({
      load: (known = nothing, { show, isWanted, hasChanged }) => {
        if (kind === 'first') return read(nothing, 0, isWanted);
        const count = shownIn(known) + 1;
        // It takes the place of the reload that a change has begun.
        return hasChanged ? read(nothing, count, isWanted) : read(known, count, isWanted, show);
      },
    });
  };
  /** A phone reaches the end anew with each note there: what has failed would be asked for without a pause. */
  const waitsForRetry = error !== '' && asked === 'more';
  /** How long the list was when its end was reached, while it loaded or in vain. Nobody tells that twice. */
  const reachedAt = useRef<number>(null);
  const loadMore = () => {
    reachedAt.current = shownIn(list);
    return list.isLast || isLoading || waitsForRetry ? Promise.resolve() : ask('more');
  };
  const readOn = useEffectEvent(() => {
    const isAtEnd = reachedAt.current === shownIn(list);
    reachedAt.current = null;
    if (isAtEnd) void loadMore();
  });
  const hasFailed = error !== '';
  useEffect(() => {
    if (!isLoading && !hasFailed) readOn();
  }, [isLoading, hasFailed]);

  /** Changes records that are there, after an action or when news of them come. */
  const change = (update: (items: Item[]) => Item[]) =>
    answer.change((known) => ({ ...known, items: update(known.items) }));

  const isAnew = asked === 'first' || shownIn(list) === 0;
  return {
    items: list.items.filter(isShown),
    idOf,
    error: isLoading ? '' : error,
    loading: isLoading ? (isAnew ? ('first' as const) : ('more' as const)) : null,
    /** Whether the failure is that of the whole list, not of its next page. */
    hasFailedAnew: isAnew && !isLoading && error !== '',
    isAtEnd: list.isLast && !error,
    refresh: () => ask('first'),
    loadMore,
    /** Loads what has failed: the list from its start, or its next page. */
    retry: () => ask(asked),
    change,
    /** A record that arrives by itself, such as a new one of a chat. */
    putOnTop: (item: Item) =>
      change((items) => [item, ...items.filter((other) => idOf(other) !== idOf(item))]),
  };
}

/** What a `PagedList` draws. */
export type PagedItems<Item> = Omit<ReturnType<typeof usePagedList<Item>>, 'change' | 'putOnTop'>;
