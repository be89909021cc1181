import type { Key } from '@/core/requests/records';
import { useStoredList } from '@/core/requests/useStoredList';
import { useAppSelector, type AsyncAction, type RootState } from '@/core/store';
import { selectKeylessAccessButterflymx } from './state/keylessAccess';
import { askIntercom } from './vendors/butterflymx/askIntercom';

const FAILURE = 'Something went wrong';

/** What the intercom keeps for the resident. Whoever isn't signed in there has nothing. */
export function useIntercomList<Item, Shown extends { id: string | number }>(
  select: (state: RootState) => Shown[],
  fetch: (accessToken: string) => Promise<Item[]>,
  store: (items: Item[]) => unknown,
  key: Key,
) {
  const { accessToken } = useAppSelector(selectKeylessAccessButterflymx);
  const load = (): AsyncAction => async (dispatch) =>
    void dispatch(store(await dispatch(askIntercom(fetch, FAILURE))));
  return useStoredList(select, load, accessToken ? key : null);
}
