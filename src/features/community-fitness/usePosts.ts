import { useState } from 'react';
import type { Key } from '@/core/requests/records';
import type { PagedItems } from '@/core/requests/usePagedList';
import type { AsyncAction } from '@/core/store';
import { inOnePiece, isWhole, type Stretch } from './state/pages';
import { useStored } from './useStored';

type Post = { id: number; createdAt: number };
type Range = { skip: number; limit: number };
type Load<Kind> = (range: Range, isWanted: () => boolean) => AsyncAction<Kind[]>;

/**
 * How many posts load anew on a return, unless a page has more: enough for what is in sight, and for
 * what came meanwhile.
 */
const ANEW = 20;

type Options<Kind extends Post> = {
  key: Key | null;
  held: { posts: Kind[]; stretch?: Stretch };
  /** How many posts a page has. */
  size: number;
  load: Load<Kind>;
};

/**
 * Posts that the store keeps, for a `PagedList`. Whoever returns to them loads the newest ones: what is
 * older stays as it is.
 */
export function usePosts<Kind extends Post>({
  key,
  held,
  size,
  load,
}: Options<Kind>): PagedItems<Kind> {
  const posts = inOnePiece(held);
  const shown = Math.max(posts.length, size);
  const first = useStored(
    (isWanted) => load({ skip: 0, limit: Math.min(shown, Math.max(ANEW, size)) }, isWanted),
    key,
  );

  /** The post after which the list goes on. */
  const [lastId, setLastId] = useState<number>();
  const isEnd = isWhole(held.stretch);
  const goesOn = !isEnd && posts.some(({ id }) => id === lastId);
  const next = useStored(
    (isWanted) =>
      loadAround(
        { time: posts[posts.length - 1].createdAt, skip: posts.length - 1, limit: size },
        (range) => load(range, isWanted),
      ),
    goesOn && lastId !== undefined ? lastId : null,
  );

  return {
    items: posts,
    idOf: ({ id }) => id,
    error: first.error || next.error,
    loading: first.isLoading ? 'first' : next.isLoading ? 'more' : null,
    hasFailedAnew: first.error !== '',
    isAtEnd: isEnd,
    // Whoever pulls wants all of them as they are now.
    refresh: () => first.reloadBy((isWanted) => load({ skip: 0, limit: shown }, isWanted)),
    loadMore: async () => {
      const newLast = posts.at(-1)?.id;
      if (!isEnd && newLast !== lastId) setLastId(newLast);
      // What came after it has been deleted.
      else if (goesOn && !next.isLoading && !next.error) await next.reload();
    },
    retry: first.error ? first.reload : next.reload,
  };
}

type Place = { time: number; skip: number; limit: number };

/**
 * The page with the post of that time, and with what follows it. `skip` is where it was last: newer ones
 * may have come or gone meanwhile.
 */
export const loadAround =
  ({ time, skip, limit }: Place, load: (range: Range) => AsyncAction<Post[]>): AsyncAction =>
  async (dispatch) => {
    for (;;) {
      const page = await dispatch(load({ skip, limit }));
      const isTooFar = skip > 0 && !(page.length > 0 && page[0].createdAt >= time);
      const isTooNear = page.length === limit && page[limit - 1].createdAt >= time;
      if (!isTooFar && !isTooNear) return;
      if (isTooFar) skip = Math.max(0, skip - limit + 1);
      else {
        skip += limit - 1;
        // After a busy day, the way there would be long in small steps.
        limit *= 2;
      }
    }
  };
