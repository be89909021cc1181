import { config } from '@/core/config';
import { textOf, toError } from '@/core/requests/failures';
import { START_AFRESH, type AsyncAction } from '@/core/store';
import {
  deleteUser,
  getCreditCard,
  getSession,
  getUserData,
  postCreditCard,
  updatePropertyManager,
  updateShiftManager,
  updateStaff,
  updateUserData,
  type ProfileEdit,
} from './api';
import { checkRoleCompatibility } from './roleCompatibility';
import { forgetSession, setBuildingTypeData } from './sessionKeys';
import { endSession } from './signOut';
import { setCreditCardData, setLoggedIn, setUser } from './state';

const multiLogin = () => import('./multiLogin');

/**
 * Tells whether somebody is signed in now. A sign-in that is no longer wanted by the time of an
 * answer, because its screen was left, comes to nothing: another one may have begun.
 */
export const signIn =
  (credentials: string, isWanted = () => true): AsyncAction<boolean> =>
  async (dispatch) => {
    try {
      const { data: session } = await getSession(credentials);
      if (!isWanted()) return false;
      if (!checkRoleCompatibility(session.role)) {
        throw new Error(
          'Access denied. Your role does not have permission to access this application.',
        );
      }
      if (config.CUSTOM_LOGIN_FUNCTIONALITY) {
        return await dispatch((await multiLogin()).signInToBuildingType(session, isWanted));
      }
      return await dispatch(openSession(session, isWanted));
    } catch (failure) {
      if (!isWanted()) return false;
      throw toError(failure);
    }
  };

type NewSession = { token: string; role: string };

const openSession =
  ({ token, role }: NewSession, isWanted: () => boolean): AsyncAction<boolean> =>
  async (dispatch, getState) => {
    const isOpen = () => getState().session.isLoggedIn;
    dispatch({ type: START_AFRESH });
    try {
      // The token is stored first: the next request needs it.
      await setBuildingTypeData([token, role]);
      const { data: user } = await getUserData(role);
      if (!isWanted()) return false;
      dispatch(setUser(user));
      dispatch(setLoggedIn());
      return isOpen();
    } finally {
      if (!isOpen()) forgetSession(token).catch(() => {});
    }
  };

export const logout = (): AsyncAction => async (dispatch) => {
  try {
    if (config.CUSTOM_LOGIN_FUNCTIONALITY) {
      await dispatch((await multiLogin()).leaveBuildingType());
    } else {
      await dispatch(endSession());
    }
  } catch {
    throw new Error('Cannot logout');
  }
};

export const deleteAccount =
  (id: number): AsyncAction =>
  async (dispatch) => {
    try {
      await deleteUser(id);
    } catch {
      throw new Error('Cannot delete account');
    }
    if (config.CUSTOM_LOGIN_FUNCTIONALITY) {
      await dispatch((await multiLogin()).leaveDeletedAccount());
    } else {
      // The account is gone, whatever the device still manages to forget.
      await dispatch(endSession()).catch(() => {});
    }
  };

export const switchBuildingType =
  (type: string): AsyncAction =>
  async (dispatch) =>
    dispatch((await multiLogin()).openBuildingType(type));

const UPDATE_BY_ROLE: Partial<Record<string, typeof updateUserData>> = {
  Client: updateUserData,
  PropertyManager: updatePropertyManager,
  ShiftManager: updateShiftManager,
  Staff: updateStaff,
};

export const saveEditedProfile =
  (edit: ProfileEdit): AsyncAction =>
  async (dispatch, getState) => {
    const { user } = getState().session;
    const update = user && UPDATE_BY_ROLE[user.user.role];
    if (!update) throw new Error('Your profile cannot be changed here.');
    try {
      const { data } = await update(edit instanceof FormData ? edit : { ...edit }, user.id);
      dispatch(setUser(data));
    } catch (failure) {
      throw toError(failure);
    }
  };

export const getUserCreditCard = (): AsyncAction => async (dispatch) => {
  try {
    const { data } = await getCreditCard();
    dispatch(setCreditCardData(data || null));
  } catch (failure) {
    throw toError(failure);
  }
};

export const updateUserCreditCardWithToken =
  (token: string): AsyncAction =>
  async (dispatch) => {
    try {
      await postCreditCard({ token });
    } catch (failure) {
      throw toError(failure);
    }
    // The card is saved; a summary that can't be read back now comes with the next start.
    await dispatch(getUserCreditCard()).catch((failure) =>
      console.warn('The saved card could not be read back:', textOf(failure)),
    );
  };
