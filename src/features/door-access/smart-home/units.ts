import { showMessage } from '@/core/flashMessage';
import { RequestFailure } from '@/core/requests/failures';
import type { AsyncAction } from '@/core/store';
import type { CoolAutomationUnit } from '../records';
import {
  selectCoolAutomationAccessToken,
  selectCoolAutomationDevices,
  setCoolAutomationLogged,
  setCoolAutomationUnits,
} from '../state/smartHome';
import { getUnitsCA } from './cloud';
import { toUnits } from './codes';

export const EXPIRED = 'Your login session has expired. Please try to log in again';

/** An expired login leads back to the login card. Tells whether it was that. */
export const leaveExpired =
  (failure: unknown): AsyncAction<boolean> =>
  async (dispatch) => {
    if (!(failure instanceof RequestFailure && failure.status === 401)) return false;
    dispatch(setCoolAutomationLogged(false));
    showMessage({ type: 'warning', message: EXPIRED });
    return true;
  };

/** What the units do now. */
export const readUnits = (): AsyncAction<CoolAutomationUnit[]> => async (_, getState) =>
  toUnits(await getUnitsCA(selectCoolAutomationAccessToken(getState()) ?? ''));

/**
 * Shows what the units do now, which others at home may have changed. Each keeps its place, by which
 * the screens know it. What is being changed here meanwhile is newer than the answer.
 */
export const loadUnits =
  (isUnchanged: () => boolean): AsyncAction =>
  async (dispatch, getState) => {
    try {
      const units = await dispatch(readUnits());
      if (!isUnchanged()) return;
      const known = selectCoolAutomationDevices(getState());
      const isNew = ({ id }: CoolAutomationUnit) => !known.some((unit) => unit.id === id);
      dispatch(
        setCoolAutomationUnits([
          ...known.map((unit) => units.find(({ id }) => id === unit.id) ?? unit),
          ...units.filter(isNew),
        ]),
      );
    } catch (failure) {
      await dispatch(leaveExpired(failure));
      throw failure;
    }
  };
