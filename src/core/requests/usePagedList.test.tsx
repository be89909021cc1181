import { act, renderHook } from '@testing-library/react-native';
import { network } from '@/platform/network';
import { outdated } from './answers';
import { RequestFailure } from './failures';
import { usePagedList } from './usePagedList';

test('starts a new search at its first page, even when that failed before', async () => {
  const asked: string[] = [];
  let isDown = false;
  const { result, rerender } = await renderHook(
    ({ key }: { key: string }) =>
      usePagedList(async (page) => {
        asked.push(`${key}${page}`);
        if (isDown) throw new Error('Down');
        return { items: [{ id: `${key}${page}` }], isLast: false };
      }, key),
    { initialProps: { key: 'a' } },
  );
  await act(() => result.current.loadMore());
  isDown = true;
  await rerender({ key: 'b' });
  expect(result.current).toMatchObject({ items: [], error: 'Down' });
  isDown = false;
  await act(() => result.current.retry());
  expect(asked).toEqual(['a0', 'a1', 'b0', 'b0']);
  expect(result.current.items).toEqual([{ id: 'b0' }]);
});

test('tries again what has failed: a refresh of a whole list, or its next page', async () => {
  let isDown = false;
  const asked: number[] = [];
  const { result } = await renderHook(() =>
    usePagedList(async (page) => {
      asked.push(page);
      if (isDown) throw new Error('Down');
      return { items: [{ id: page }], isLast: page === 1 };
    }),
  );
  for (const load of ['loadMore', 'refresh'] as const) {
    isDown = true;
    await act(() => result.current[load]());
    expect(result.current.error).toBe('Down');
    // The end of the list comes into sight again, with the note that it has failed.
    if (load === 'loadMore') await act(() => result.current.loadMore());
    isDown = false;
    await act(() => result.current.retry());
    expect(result.current.error).toBe('');
  }
  expect(asked).toEqual([0, 1, 1, 0, 0]);
});

test('reads on while a page adds nothing that is drawn, up to the end', async () => {
  const pages = [[1, 3], [2], [5], [7], [4]];
  const { result } = await renderHook(() =>
    usePagedList(
      async (page) => ({
        items: pages[page].map((number) => ({ number })),
        isLast: page === pages.length - 1,
      }),
      '',
      { idOf: ({ number }) => number, isShown: ({ number }) => number % 2 === 0 },
    ),
  );
  expect(result.current).toMatchObject({ loading: null, isAtEnd: false });
  expect(result.current.items.map(({ number }) => number)).toEqual([2]);
  await act(() => result.current.loadMore());
  expect(result.current.items.map(({ number }) => number)).toEqual([2, 4]);
  expect(result.current.isAtEnd).toBe(true);
});

test('keeps what arrives by itself on top, also while the first page is on its way', async () => {
  let answer!: (page: { items: { id: number; text: string }[]; isLast: boolean }) => void;
  const { result, rerender } = await renderHook(
    ({ search }: { search: string | null }) =>
      usePagedList(
        () => new Promise<Parameters<typeof answer>[0]>((resolve) => (answer = resolve)),
        search,
      ),
    { initialProps: { search: null } as { search: string | null } },
  );
  await act(() => result.current.refresh());
  expect(answer).toBeUndefined();
  expect(result.current).toMatchObject({ items: [], loading: null });
  await rerender({ search: '' });
  expect(result.current.loading).toBe('first');
  await act(async () => result.current.putOnTop({ id: 9, text: 'new' }));
  await act(async () => answer({ items: [{ id: 1, text: 'old' }], isLast: true }));
  expect(result.current.items.map(({ id }) => id)).toEqual([9, 1]);
  await act(async () => result.current.putOnTop({ id: 1, text: 'changed' }));
  expect(result.current.items).toEqual([
    { id: 1, text: 'changed' },
    { id: 9, text: 'new' },
  ]);
});

test('takes a change in, also when somebody scrolls on before it has loaded', async () => {
  const pages = [['Maya'], ['Noah'], ['Ines']];
  const { result } = await renderHook(() =>
    usePagedList(
      async (page) => ({
        items: pages[page].map((name) => ({ id: page, name })),
        isLast: page === 2,
      }),
      ['guests'],
      { atLeast: 2 },
    ),
  );
  pages[1] = ['Changed'];
  await act(async () => {
    outdated('guests');
    await result.current.loadMore();
  });
  expect(result.current.items.map(({ name }) => name)).toEqual(['Maya', 'Changed', 'Ines']);
});

test('reads on when somebody comes to its end while it loads anew', async () => {
  const answers: (() => void)[] = [];
  const { result } = await renderHook(() =>
    usePagedList(async (page) => {
      await new Promise<void>((resolve) => answers.push(resolve));
      return { items: [{ id: page }], isLast: page === 1 };
    }),
  );
  const answer = () => act(async () => answers.shift()!());
  await answer();
  await act(async () => void result.current.refresh());
  await act(() => result.current.loadMore());
  await answer();
  await answer();
  expect(result.current.items).toEqual([{ id: 0 }, { id: 1 }]);
});

test('reads on by itself once the connection is back', async () => {
  let comeOnline = () => {};
  const onReturn = jest.spyOn(network, 'onReturn');
  onReturn.mockImplementation((listener) => ((comeOnline = listener), () => {}));
  const load = jest.fn(async (page: number) => ({ items: [{ id: page }], isLast: page === 1 }));
  const { result } = await renderHook(() => usePagedList(load));
  load.mockRejectedValueOnce(new RequestFailure('unanswered'));
  await act(() => result.current.loadMore());
  expect(result.current.error).not.toBe('');
  await act(() => comeOnline());
  expect(result.current).toMatchObject({ items: [{ id: 0 }, { id: 1 }], error: '' });
  onReturn.mockRestore();
});

test('ends with a server that hands out its first page for ever', async () => {
  const load = jest.fn(async () => ({ items: [{ id: 1, isDone: true }], isLast: false }));
  const options = { isShown: ({ isDone }: { isDone: boolean }) => !isDone };
  const { result } = await renderHook(() => usePagedList(load, 'orders', options));
  expect(result.current.isAtEnd).toBe(true);
  expect(load).toHaveBeenCalledTimes(2);
});
