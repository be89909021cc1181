import type { AppDispatch, RootState } from '@/core/store';
import { loadAround } from './usePosts';

const POSTS = Array.from({ length: 40 }, (_, index) => ({ id: index, createdAt: 100 - index }));

test.each([
  ['is where it was', 24, 1],
  ['has moved down by a few', 20, 2],
  ['has moved down by many', 1, 3],
  ['has moved up', 28, 2],
  ['was near an end that is gone', 42, 7],
])('a post is found that %s', async (_, skip, requests) => {
  const pages: number[][] = [];
  const dispatch = ((action: (dispatch: unknown) => unknown) => action(dispatch)) as AppDispatch;
  const find = loadAround({ time: 75, skip, limit: 4 }, (range) => async () => {
    const page = POSTS.slice(range.skip, range.skip + range.limit);
    pages.push(page.map(({ id }) => id));
    return page;
  });
  await find(dispatch, () => ({}) as RootState);
  expect(pages.at(-1)).toContain(25);
  expect(pages).toHaveLength(requests);
});
