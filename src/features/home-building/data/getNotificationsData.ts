import { toError } from '@/core/requests/failures';
import type { AsyncAction } from '@/core/store';
import { getNotifications } from '../api';
import { setNotifications, setRefreshing } from '../state/portal';

/** Several loads may overlap: only the newest one's answer counts. */
let newestLoad = 0;

export const getNotificationsData = (): AsyncAction => async (dispatch) => {
  const load = ++newestLoad;
  dispatch(setRefreshing(true));
  try {
    const { data } = await getNotifications();
    if (load === newestLoad) dispatch(setNotifications(data));
  } catch (failure) {
    throw toError(failure);
  } finally {
    if (load === newestLoad) dispatch(setRefreshing(false));
  }
};
