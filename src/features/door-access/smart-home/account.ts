import { showMessage } from '@/core/flashMessage';
import { followUp } from '@/core/requests/followUp';
import type { RequestFailure } from '@/core/requests/failures';
import { watchSession, type AsyncAction } from '@/core/store';
import {
  getKeylessAuthSessions,
  getRefreshTokenByProvider,
  logoutKeylessRefreshToken,
  saveKeylessRefreshToken,
} from '../api';
import {
  setCoolAutomationAccessToken,
  setCoolAutomationLogged,
  setCoolAutomationUnits,
} from '../state/smartHome';
import { isTurnedDown } from '../vendors/vendor';
import { getUnitsCA, loginCA } from './cloud';
import { toUnits } from './codes';

const EXPIRED = 'Your login session has expired. Please try to log in again';
const UNKNOWN = 'No such user found. Please contact your Property Manager to set up your account.';

/** Whoever only couldn't answer may take the login again later. */
const isRefusal = (failure: unknown): failure is RequestFailure & { status: number } =>
  isTurnedDown(failure);

/** With the token of the thermostat account the units come, and the server keeps it. */
const enter =
  (token: string): AsyncAction =>
  async (dispatch) => {
    const isSameSession = watchSession();
    dispatch(setCoolAutomationAccessToken(token));
    const kept = followUp('The thermostat account is not kept', () =>
      saveKeylessRefreshToken('coolautomation', token),
    );
    try {
      const units = toUnits(await getUnitsCA(token));
      if (!isSameSession()) return;
      dispatch(setCoolAutomationUnits(units));
      dispatch(setCoolAutomationLogged(true));
      showMessage({ type: 'success', message: 'Login successful' });
    } catch (failure) {
      await kept;
      // Only what the cloud refuses is useless: it may just be out of reach.
      if (isSameSession() && isRefusal(failure)) {
        void followUp('The thermostat account is still kept', () =>
          logoutKeylessRefreshToken('coolautomation'),
        );
      }
      throw failure;
    }
  };

const textOf = (failure: unknown) => {
  if (!isRefusal(failure)) return 'Something went wrong';
  return [401, 403].includes(failure.status) ? EXPIRED : UNKNOWN;
};

/** Rejects when no answer came, so that nobody has to type everything again. */
export const signInToThermostats =
  (email: string, password: string): AsyncAction =>
  async (dispatch) => {
    const isSameSession = watchSession();
    try {
      const token = await loginCA(email, password);
      if (isSameSession()) await dispatch(enter(token));
    } catch (failure) {
      if (!isRefusal(failure)) throw new Error(textOf(failure), { cause: failure });
      if (isSameSession()) showMessage({ type: 'warning', message: textOf(failure) });
    }
  };

/** Takes up the login that the server keeps, if there is one. */
export const restoreThermostats =
  (onFound: () => void): AsyncAction =>
  async (dispatch) => {
    const isSameSession = watchSession();
    const sessions = await getKeylessAuthSessions().catch(() => []);
    const token = getRefreshTokenByProvider(sessions, 'coolautomation');
    if (!token || !isSameSession()) return;
    onFound();
    try {
      await dispatch(enter(token));
    } catch (failure) {
      if (isSameSession()) showMessage({ type: 'warning', message: textOf(failure) });
    }
  };

export const signOutOfThermostats = (): AsyncAction => async (dispatch) => {
  const isSameSession = watchSession();
  await logoutKeylessRefreshToken('coolautomation');
  dispatch(setCoolAutomationLogged(false));
  if (isSameSession()) showMessage({ type: 'success', message: 'Logout successful' });
};
