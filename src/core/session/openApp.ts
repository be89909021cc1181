import { recallDrafts } from '@/core/forms/drafts';
import { dropPendingAnswers, START_AFRESH, type AsyncAction } from '@/core/store';
import type { UserRecord } from './records';
import { takeOverWork } from './signOut';
import { setLoggedIn, setSwitchedAccount, setUser } from './state';

/** The app opens for this person, with nothing of an earlier session in it but their own unsent work. */
export const openApp =
  (user: UserRecord): AsyncAction =>
  async (dispatch) => {
    const hasWork = await takeOverWork(user);
    dispatch({ type: START_AFRESH });
    dispatch(setSwitchedAccount());
    dispatch(setUser(user));
    dispatch(setLoggedIn());
    dropPendingAnswers();
    if (hasWork) recallDrafts();
  };
