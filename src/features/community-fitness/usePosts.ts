import { useState } from 'react';
import type { Key } from '@/core/requests/records';
import type { PagedItems } from '@/core/requests/usePagedList';
import type { AsyncAction } from '@/core/store';
import { inOnePiece, isWhole, type Stretch } from './state/pages';
import { useStored } from './useStored';

type Post = { id: number; createdAt: number };
type Range = { skip: number; limit: number };
type Load<Kind> = (range: Range, isWanted: () => boolean) => AsyncAction<Kind[]>;

/** How many posts load anew on a return: enough for what is in sight, and for what came meanwhile. */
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
export function usePosts<Kind extends Post>({ key, held, size, load }: Options<Kind>) {
  const posts = inOnePiece(held);
  const shown = Math.max(posts.length, size);
  const first = useStored(
    (isWanted) => load({ skip: 0, limit: Math.min(shown, ANEW) }, isWanted),
    key,
  );

  /** The post after which the list goes on. */
  const [lastId, setLastId] = useState<number>();
  const isEnd = isWhole(held.stretch);
  const goesOn = !isEnd && posts.some(({ id }) => id === lastId);
  const next = useStored(
    (isWanted) => loadNext(posts, size, (skip) => load({ skip, limit: size }, isWanted)),
    goesOn && lastId !== undefined ? lastId : null,
  );

  const list: PagedItems<Kind> = {
    items: posts,
    idOf: ({ id }) => id,
    error: first.error || next.error,
    loading: first.isLoading ? 'first' : next.isLoading ? 'more' : null,
    hasFailedAnew: first.error !== '',
    isAtEnd: isEnd,
    // Whoever pulls wants all of them as they are now.
    refresh: () => first.reloadBy((isWanted) => load({ skip: 0, limit: shown }, isWanted)),
    loadMore: async () => {
      if (!isEnd) setLastId(posts.at(-1)?.id);
    },
    retry: first.error ? first.reload : next.reload,
  };
  return { posts, list };
}

/** The page that follows the last post, also when newer ones have come or gone meanwhile. */
const loadNext =
  (posts: Post[], size: number, load: (skip: number) => AsyncAction<Post[]>): AsyncAction =>
  async (dispatch) => {
    const last = posts[posts.length - 1].createdAt;
    let skip = posts.length - 1;
    for (;;) {
      const page = await dispatch(load(skip));
      const isTooFar = skip > 0 && !(page.length > 0 && page[0].createdAt >= last);
      const isTooNear = page.length === size && page[size - 1].createdAt >= last;
      if (!isTooFar && !isTooNear) return;
      skip = isTooFar ? Math.max(0, skip - size + 1) : skip + size - 1;
    }
  };
