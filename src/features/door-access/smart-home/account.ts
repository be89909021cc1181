import { showMessage } from '@/core/flashMessage';
import { followUp } from '@/core/requests/followUp';
import { RequestFailure } from '@/core/requests/failures';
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
import { getUnitsCA, loginCA } from './cloud';
import { toUnits } from './codes';

const EXPIRED = 'Your login session has expired. Please try to log in again';
const UNKNOWN = 'No such user found. Please contact your Property Manager to set up your account.';

const isRefusal = (failure: unknown): failure is RequestFailure & { status: number } =>
  failure instanceof RequestFailure &&
  failure.status !== undefined &&
  failure.status >= 400 &&
  failure.status < 500;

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

/** Who is refused begins anew. Whoever got no answer can press again. */
function tell(failure: unknown) {
  if (!isRefusal(failure)) throw new Error('Something went wrong', { cause: failure });
  const message = [401, 403].includes(failure.status) ? EXPIRED : UNKNOWN;
  showMessage({ type: 'warning', message });
}

export const signInToThermostats =
  (email: string, password: string): AsyncAction =>
  async (dispatch) => {
    const isSameSession = watchSession();
    try {
      const token = await loginCA(email, password);
      if (isSameSession()) await dispatch(enter(token));
    } catch (failure) {
      if (isSameSession()) tell(failure);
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
      if (isSameSession()) tell(failure);
    }
  };

export const signOutOfThermostats = (): AsyncAction => async (dispatch) => {
  const isSameSession = watchSession();
  await logoutKeylessRefreshToken('coolautomation');
  dispatch(setCoolAutomationLogged(false));
  if (isSameSession()) showMessage({ type: 'success', message: 'Logout successful' });
};
