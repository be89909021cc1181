import { newestLoad } from '@/core/requests/newestLoad';
import type { AsyncAction } from '@/core/store';
import { getNotifications } from '../api';
import { setNotifications, setRefreshing } from '../state/portal';

const loadNotices = newestLoad();

export const getNotificationsData = (): AsyncAction => async (dispatch) => {
  await loadNotices({
    request: getNotifications,
    onAnswer: ({ data }) => dispatch(setNotifications(data)),
    onLoading: (isLoading) => dispatch(setRefreshing(isLoading)),
  });
};
