import { act, renderHook } from '@testing-library/react-native';
import { usePagedList } from './usePagedList';

it('starts a new search at its first page, even when that failed before', async () => {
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
  await act(() => result.current.loadMore());
  expect(asked).toEqual(['a0', 'a1', 'b0', 'b0']);
  expect(result.current.items).toEqual([{ id: 'b0' }]);
});
