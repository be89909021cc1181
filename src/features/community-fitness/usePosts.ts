import type { Key } from '@/core/requests/records';
import { usePagedList, type PagedItems } from '@/core/requests/usePagedList';
import { useAppDispatch, type AsyncAction } from '@/core/store';
import { sortByDate } from './state/lists';

type Post = { id: number; createdAt: number };
type Range = { skip: number; limit: number };

/** The most posts that one request asks for, unless a page has more. */
const MOST = 20;

type Options<Kind extends Post> = {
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
export function usePosts<Kind extends Post>({
  key,
  posts,
  size,
  load,
}: Options<Kind>): PagedItems<Kind> {
  const dispatch = useAppDispatch();
  const list = usePagedList<{ id: number }>(
    async (_, skip, { missing, isWanted }) => {
      const limit = Math.max(Math.min(missing, MOST), size);
      const page = await dispatch(load({ skip, limit }, isWanted));
      return { items: page.map(({ id }) => ({ id })), isLast: page.length < limit };
    },
    key,
    { skips: true },
  );
  const listed = new Set(list.items.map(({ id }) => id));
  const hasAnswer = list.isAtEnd || listed.size > 0;
  // What stands above them was written since. Whoever doesn't find their own post sends it again.
  const known = posts.findIndex(({ id }) => listed.has(id));
  const shown = posts.filter(({ id }, at) => listed.has(id) || known === -1 || at < known);
  return { ...list, items: sortByDate(hasAnswer ? shown : posts.slice(0, size)) };
}
