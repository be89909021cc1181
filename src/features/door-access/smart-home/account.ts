import { showMessage } from '@/core/flashMessage';
import { RequestFailure } from '@/core/requests/failures';
import { followUp } from '@/core/requests/followUp';
import { watchSession, type AsyncAction } from '@/core/store';
import {
  getKeylessAuthSessions,
  getRefreshTokenByProvider,
  logoutKeylessRefreshToken,
  saveKeylessRefreshToken,
} from '../api';
import {
  selectCoolAutomationLogged,
  setCoolAutomationAccessToken,
  setCoolAutomationLogged,
  setCoolAutomationUnits,
} from '../state/smartHome';
import { isTurnedDown, textOfFailure } from '../vendors/vendor';
import { getUnitsCA, loginCA } from './cloud';
import { toUnits } from './codes';
import { EXPIRED } from './units';

const UNKNOWN = 'No such user found. Please contact your Property Manager to set up your account.';

/** Whoever only couldn't answer may take the login again later. */
const isRefusal = (failure: unknown): failure is RequestFailure =>
  failure instanceof RequestFailure && isTurnedDown(failure);

const enter =
  (token: string): AsyncAction =>
  async (dispatch) => {
    dispatch(setCoolAutomationAccessToken(token));
    const isSameSession = watchSession();
    const units = toUnits(await getUnitsCA(token));
    dispatch(setCoolAutomationUnits(units));
    dispatch(setCoolAutomationLogged(true));
    if (isSameSession()) showMessage({ type: 'success', message: 'Login successful' });
  };

const tellRefusal = ({ status = 0 }: RequestFailure) =>
  showMessage({ type: 'warning', message: [401, 403].includes(status) ? EXPIRED : UNKNOWN });

/** Rejects when no answer came, so that nobody has to type everything again. */
export const signInToThermostats =
  (email: string, password: string): AsyncAction =>
  async (dispatch) => {
    const isSameSession = watchSession();
    try {
      const token = await loginCA(email, password);
      await dispatch(enter(token));
      if (!isSameSession()) return;
      void followUp('The thermostat account is not kept', () =>
        saveKeylessRefreshToken('coolautomation', token),
      );
    } catch (failure) {
      if (!isRefusal(failure))
        throw new Error(textOfFailure(failure, 'Something went wrong'), { cause: failure });
      if (isSameSession()) tellRefusal(failure);
    }
  };

/** Takes up the login that the server keeps, if there is one. Rejects when no answer came. */
export const restoreThermostats =
  (onFound: () => void): AsyncAction =>
  async (dispatch, getState) => {
    const isSameSession = watchSession();
    const token = getRefreshTokenByProvider(await getKeylessAuthSessions(), 'coolautomation');
    if (!token || !isSameSession() || selectCoolAutomationLogged(getState())) return;
    onFound();
    try {
      await dispatch(enter(token));
    } catch (failure) {
      if (!isRefusal(failure)) throw failure;
      if (!isSameSession()) return;
      tellRefusal(failure);
      void followUp('The thermostat account is still kept', () =>
        logoutKeylessRefreshToken('coolautomation'),
      );
    }
  };

export const signOutOfThermostats = (): AsyncAction => async (dispatch) => {
  const isSameSession = watchSession();
  await logoutKeylessRefreshToken('coolautomation');
  dispatch(setCoolAutomationLogged(false));
  if (isSameSession()) showMessage({ type: 'success', message: 'Logout successful' });
};
