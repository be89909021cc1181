import { dropPendingAnswers, START_AFRESH, type AppDispatch } from '@/core/store';
import type { UserRecord } from './records';
import { setLoggedIn, setSwitchedAccount, setUser } from './state';

/** The app opens for this person, with nothing of an earlier session in it. */
export const openApp = (user: UserRecord) => (dispatch: AppDispatch) => {
  dispatch({ type: START_AFRESH });
  dispatch(setSwitchedAccount());
  dispatch(setUser(user));
  dispatch(setLoggedIn());
  dropPendingAnswers();
};
