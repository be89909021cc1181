import { getBuildingData, selectBuildingIdFromSession } from '@/core/building/state';
import { showMessage } from '@/core/flashMessage';
import { failureText, isSessionOver } from '@/core/requests/failures';
import { followUp } from '@/core/requests/followUp';
import { watchSession, type AsyncAction } from '@/core/store';
import { getUserData } from './api';
import { readToken } from './sessionKeys';
import { endSession } from './signOut';
import { setUser } from './state';

/**
 * Brings the signed-in person's record up to date. Whom the server no longer knows has to log in
 * again: until then nothing would load.
 */
export const loadUser =
  (role: string): AsyncAction =>
  async (dispatch, getState) => {
    const known = getState();
    const isSameSession = watchSession();
    // A device that can't read it for a moment ends no session.
    const token = (await readToken().catch(() => null)) ?? undefined;
    const { data } = await getUserData(role, token).catch((failure) => {
      if (token && isSessionOver(failure) && isSameSession()) {
        dispatch(endSession({ keepsWork: true }));
        showMessage({ type: 'warning', message: failureText(failure, 'Please log in again.') });
      }
      throw failure;
    });
    // What was saved meanwhile may be newer than this answer.
    if (getState().session.user !== known.session.user) return dispatch(loadUser(role));
    dispatch(setUser(data));
    // Somebody who has moved gets all of the new building.
    const hasMoved = selectBuildingIdFromSession(getState()) !== selectBuildingIdFromSession(known);
    if (hasMoved) {
      await followUp('The new building could not be loaded', () => dispatch(getBuildingData()));
    }
  };

/**
 * The building of the signed-in person, whatever their role. Where the server refuses it, their own record
 * shows whether the session is over.
 */
export const loadBuilding =
  (role: string): AsyncAction =>
  async (dispatch) => {
    try {
      await dispatch(getBuildingData());
    } catch (failure) {
      if (isSessionOver(failure)) await dispatch(loadUser(role));
      throw failure;
    }
  };
