import type { UnknownAction } from 'redux';
import { setLoggedOut } from '@/core/session/state';
import { initialRootState, rootReducer, type RootState } from '@/core/store';
import { configureStore } from '@/core/store/configureStore';
import { startSandbox } from '@/testing/sandbox';
import type { NotificationRecord } from '../records';
import {
  selectIsRefreshing,
  selectUnreadNotifications,
  setAsRead,
  setNotifications,
} from './portal';
import { getSurveyData } from './survey';
import { setTransitData } from './transit';

const after = (...actions: UnknownAction[]) =>
  actions.reduce<RootState | undefined>(rootReducer, undefined) as RootState;

const notice = (id: number, title = '', isOpen = false) =>
  ({ id, title, isOpen }) as NotificationRecord;

test('a reload brings changes and keeps what was read; all that is new is unread', () => {
  const state = after(
    setAsRead(2),
    setNotifications([notice(2, 'Parcel'), notice(4)]),
    setAsRead(2),
    setNotifications([notice(1, '', true), notice(2, 'Two parcels'), notice(3)]),
  );
  expect(state.portal.notifications).toEqual([
    notice(1),
    notice(2, 'Two parcels', true),
    notice(3),
  ]);
  expect(selectUnreadNotifications(state)).toHaveLength(2);
  expect(selectUnreadNotifications(initialRootState())).toBeNull();
});

test('marks that features share reach all of them', () => {
  const state = after(
    { type: 'SET_REFRESHING', refreshing: true },
    { type: 'SET_LOADING', loading: true },
  );
  expect([selectIsRefreshing(state), state.survey.loading, state.transit.loading]).toEqual([
    true,
    true,
    true,
  ]);
});

test("the next person doesn't get the departures of the last one's building", () => {
  expect(after(setTransitData({ boards: [] }), setLoggedOut()).transit.transitData).toBeNull();
});

test('a survey that has ended leaves no loading mark behind', async () => {
  startSandbox();
  const { store } = configureStore();
  await expect(store.dispatch(getSurveyData(9))).rejects.toThrow();
  expect(store.getState().survey).toEqual({ surveyData: null, loading: false });
});
