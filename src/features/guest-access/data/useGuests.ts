import { usePagedList } from '@/core/requests/usePagedList';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { fetchGuests, selectGuests } from '../state/guests';

/** The resident's guests, for each screen that lists them. They come all at once. */
export function useGuests() {
  const dispatch = useAppDispatch();
  const guests = useAppSelector(selectGuests);
  const list = usePagedList(
    async () => ({ items: await dispatch(fetchGuests()), isLast: true }),
    ['guests'],
  );
  return { guests, list };
}
