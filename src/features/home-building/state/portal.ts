import { createSelector } from 'reselect';
import { addSlice, type RootState } from '@/core/store';
import type { NotificationRecord } from '../records';

type PortalState = {
  notifications: NotificationRecord[] | null;
  loading: boolean;
  refreshing: boolean;
};

export const portalInitialState: PortalState = {
  notifications: null,
  loading: false,
  refreshing: false,
};

export const PORTAL_ACTION_TYPES = {
  SET_NOTIFICATIONS: 'SET_NOTIFICATIONS',
  SET_LOADING_PORTAL: 'SET_LOADING_PORTAL',
  SET_REFRESHING: 'SET_REFRESHING',
  SET_AS_READ: 'SET_AS_READ',
} as const;

const TYPES = PORTAL_ACTION_TYPES;

export const setNotifications = (data: NotificationRecord[]) => ({
  type: TYPES.SET_NOTIFICATIONS,
  data,
});
export const setLoading = (loading: boolean) => ({ type: TYPES.SET_LOADING_PORTAL, loading });
export const setRefreshing = (refreshing: boolean) => ({ type: TYPES.SET_REFRESHING, refreshing });
export const setAsRead = (id: number) => ({ type: TYPES.SET_AS_READ, id });

type PortalAction = ReturnType<
  typeof setNotifications | typeof setLoading | typeof setRefreshing | typeof setAsRead
>;

export const getNotificationById = (list: NotificationRecord[] | null, id: number) =>
  list?.find((notification) => notification.id === id);

export function portalReducer(
  state: PortalState = portalInitialState,
  action: PortalAction,
): PortalState {
  switch (action.type) {
    case TYPES.SET_NOTIFICATIONS:
      return {
        ...state,
        notifications: action.data.map((fresh) => ({
          ...fresh,
          isOpen: getNotificationById(state.notifications, fresh.id)?.isOpen ?? false,
        })),
      };
    case TYPES.SET_AS_READ:
      return {
        ...state,
        notifications:
          state.notifications?.map((notification) =>
            notification.id === action.id ? { ...notification, isOpen: true } : notification,
          ) ?? null,
      };
    case TYPES.SET_REFRESHING:
      return { ...state, refreshing: action.refreshing };
    case TYPES.SET_LOADING_PORTAL:
      return { ...state, loading: action.loading };
    default:
      return state;
  }
}

declare module '@/core/store/rootReducer' {
  interface RootState {
    portal: PortalState;
  }
}
addSlice('portal', portalReducer);

export const selectNotifications = (state: RootState) => state.portal.notifications;
export const selectIsRefreshing = (state: RootState) => state.portal.refreshing;

export const selectNotificationById = createSelector(
  [selectNotifications],
  (list) => (id: number) => getNotificationById(list, id),
);

export const selectUnreadNotifications = createSelector(
  [selectNotifications],
  (list) => list?.filter(({ isOpen }) => !isOpen) ?? null,
);
