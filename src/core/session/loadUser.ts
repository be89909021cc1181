import { getBuildingData, selectBuildingIdFromSession } from '@/core/building/state';
import { followUp } from '@/core/requests/followUp';
import type { AsyncAction } from '@/core/store';
import { getUserData } from './api';
import { setUser } from './state';

/** Brings the signed-in person's record up to date. */
export const loadUser =
  (role: string): AsyncAction =>
  async (dispatch, getState) => {
    const known = getState();
    const { data } = await getUserData(role);
    // What was saved meanwhile may be newer than this answer.
    if (getState().session.user !== known.session.user) return dispatch(loadUser(role));
    dispatch(setUser(data));
    // Somebody who has moved gets all of the new building.
    const hasMoved = selectBuildingIdFromSession(getState()) !== selectBuildingIdFromSession(known);
    if (hasMoved) {
      await followUp('The new building could not be loaded', () => dispatch(getBuildingData()));
    }
  };
