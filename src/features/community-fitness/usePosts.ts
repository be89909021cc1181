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
  /** Those that the store has. */
  posts: Kind[];
  /** How many posts a page has. */
  size: number;
  load: (range: Range, isWanted: () => boolean) => AsyncAction<Kind[]>;
};

/**
 * Posts that the store keeps, for a `PagedList`, newest first. The server may have another order: that
 * only tells how far its pages have come.
 */
export function usePosts<Kind extends Post>({
  key,
  posts,
  size,
  load,
}: Options<Kind>): PagedItems<Kind> {
  const dispatch = useAppDispatch();
  const list = usePagedList<Kind>(
    async (_, skip, { missing, isWanted }) => {
      const limit = Math.max(Math.min(missing, MOST), size);
      const items = await dispatch(load({ skip, limit }, isWanted));
      return { items, isLast: items.length < limit };
    },
    key,
    { skips: true },
  );
  const listed = new Set(list.items.map(({ id }) => id));
  const hasAnswer = list.isAtEnd || listed.size > 0;
  return {
    ...list,
    items: sortByDate(hasAnswer ? posts.filter(({ id }) => listed.has(id)) : posts),
  };
}
