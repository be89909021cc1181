import type { Key } from '@/core/requests/records';
import { usePagedList, type PagedItems } from '@/core/requests/usePagedList';
import { selectProfileData } from '@/core/session/state';
import { useAppDispatch, useAppSelector, type AsyncAction } from '@/core/store';
import { useNow } from '@/core/time/clock';
import { hasWrittenSince, type Written } from './data/sending';
import { sortByDate, withoutThose } from './state/lists';

type Range = { skip: number; limit: number };

/** The most posts that one request asks for, unless a page has more. */
const MOST = 20;
const RECENT = 10 * 60_000;

type Options<Kind extends Written> = {
  key: Key | null;
  /** Those that the store has, in its order. */
  posts: Kind[];
  /** How many posts a page has. */
  size: number;
  load: (range: Range, isWanted: () => boolean) => AsyncAction<Kind[]>;
};

/**
 * Posts for a `PagedList`, newest first. The store is their only owner. The list knows which of them the
 * server's pages have brought so far, whatever order these have.
 */
export function usePosts<Kind extends Written>({
  key,
  posts,
  size,
  load,
}: Options<Kind>): PagedItems<Kind> {
  const dispatch = useAppDispatch();
  const email = useAppSelector((state) => selectProfileData(state).email);
  const now = useNow();
  const list = usePagedList<{ id: number }>(
    async (_, skip, { missing, isWanted }) => {
      const limit = Math.max(Math.min(missing, MOST), size);
      const page = await dispatch(load({ skip, limit }, isWanted));
      return { items: page.map(({ id }) => ({ id })), isLast: page.length < limit };
    },
    key,
    { skips: true },
  );
  const hasAnswer = list.isAtEnd || list.items.length > 0;
  const listed = new Set(list.items.map(({ id }) => id));
  const known = posts.filter(({ id }) => listed.has(id));

  // Whoever doesn't find their own post sends it again. It stands above the others until the first page
  // has it, or has it no more. A server that begins with the oldest posts brings it much later.
  const [first, last] = [known.at(0), known.at(-1)];
  const beginsWithOldest = first && last && first.createdAt < last.createdAt;
  const added = beginsWithOldest
    ? posts.filter((post) => hasWrittenSince(now - RECENT, email, post))
    : posts.slice(0, first && posts.indexOf(first));

  const shown = hasAnswer ? [...withoutThose(added, known), ...known] : posts.slice(0, size);
  return { ...list, items: sortByDate(shown) };
}
