import { newestLoad } from '@/core/requests/newestLoad';
import type { AsyncAction } from '@/core/store';
import { getNotifications } from '../api';
import type { NotificationRecord } from '../records';
import { setNotifications, setRefreshing } from '../state/portal';

const loadNotices = newestLoad();

export const getNotificationsData = (): AsyncAction<NotificationRecord[]> => async (dispatch) => {
  const { data } = await loadNotices({
    request: getNotifications,
    onAnswer: (answer) => dispatch(setNotifications(answer.data)),
    onLoading: (isLoading) => dispatch(setRefreshing(isLoading)),
  });
  return data;
};
