import { useAppDispatch, useAppSelector, type AsyncAction, type RootState } from '@/core/store';
import type { Key } from './records';
import { usePagedList, type PagedItems } from './usePagedList';

/**
 * A list that lies in a slice of the store, because several features select from it, with the load
 * that brings it all at once. The slice is its only owner: a change of it goes through its actions.
 *
 *   const list = useStoredList(selectGuests, fetchGuests, ['guests']);
 *   return <PagedList list={list} … />;
 */
export function useStoredList<Item extends { id: string | number }>(
  select: (state: RootState) => Item[],
  load: () => AsyncAction<unknown>,
  key: Key | null,
): PagedItems<Item> {
  const dispatch = useAppDispatch();
  const items = useAppSelector(select);
  const list = usePagedList<Item>(async () => {
    await dispatch(load());
    return { items: [], isLast: true };
  }, key);
  return { ...list, items };
}
