import { useState } from 'react';
import type { Key } from '@/core/requests/records';
import type { PagedItems } from '@/core/requests/usePagedList';
import { useRequest } from '@/core/requests/useRequest';
import { inOnePiece, isWhole, type Stretch } from './state/pages';

type Post = { id: number; createdAt: number };

type Options<Kind extends Post> = {
  /** That of the posts, as for `useRequest`. */
  key: Key | null;
  held: { posts: Kind[]; stretch?: Stretch };
  /** How many posts `load` brings at most. */
  size: number;
  /** Asks for a page and puts it into the store. */
  load: (skip: number) => Promise<Kind[]>;
};

/**
 * Posts that the store keeps, for a `PagedList`. Whoever returns to them loads the first page only:
 * what is older stays as it is.
 */
export function usePosts<Kind extends Post>({ key, held, size, load }: Options<Kind>) {
  const posts = inOnePiece(held);
  const first = useRequest(() => load(0), key);

  /** The post after which the list goes on. */
  const [lastId, setLastId] = useState<number>();
  const isHere = posts.some(({ id }) => id === lastId);
  const next = useRequest(() => loadNext(posts, size, load), isHere ? lastId : null);

  const list: PagedItems<Kind> = {
    items: posts,
    idOf: ({ id }) => id,
    error: first.error || next.error,
    loading: first.isLoading ? 'first' : next.isLoading ? 'more' : null,
    hasFailedAnew: first.error !== '',
    isAtEnd: isWhole(held.stretch),
    refresh: first.reload,
    loadMore: async () => {
      if (!isWhole(held.stretch)) setLastId(posts.at(-1)?.id);
    },
    retry: first.error ? first.reload : next.reload,
  };
  return { posts, list };
}

/** The page that follows the last post, also when newer ones have come or gone meanwhile. */
async function loadNext(posts: Post[], size: number, load: (skip: number) => Promise<Post[]>) {
  const last = posts[posts.length - 1].createdAt;
  let skip = posts.length - 1;
  for (;;) {
    const page = await load(skip);
    const isTooFar = skip > 0 && !(page.length > 0 && page[0].createdAt >= last);
    const isTooNear = page.length === size && page[size - 1].createdAt >= last;
    if (!isTooFar && !isTooNear) return;
    skip = isTooFar ? Math.max(0, skip - size + 1) : skip + size - 1;
  }
}
