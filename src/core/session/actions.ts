import { config } from '@/core/config';
import { showMessage } from '@/core/flashMessage';
import { askAgain } from '@/core/requests/askAgain';
import { endsWithin } from '@/core/requests/endsWithin';
import {
  isInDoubt,
  isSessionOver,
  unlessDone,
  whenLost,
  whenRefused,
} from '@/core/requests/failures';
import { followUp } from '@/core/requests/followUp';
import { newestLoad } from '@/core/requests/newestLoad';
import { onSessionEnd, watchSession, type AsyncAction } from '@/core/store';
import type { BuildingType } from '@/core/utils/constants';
import { storage } from '@/platform/storage';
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
import { openApp } from './openApp';
import { beginOpening } from './opening';
import type { CardSummary } from './records';
import { checkRoleCompatibility } from './roleCompatibility';
import { DeviceStorageKeys, setBuildingTypeData } from './sessionKeys';
import { endSession } from './signOut';
import { setCreditCardData, setUser } from './state';

/** What only the edition with a session for each type of building needs. */
type Edition = typeof import('./multiLogin');
const loadEdition = async (): Promise<Edition | null> =>
  config.CUSTOM_LOGIN_FUNCTIONALITY ? import('./multiLogin') : null;

/**
 * Tells whether somebody is signed in now. A sign-in that is no longer wanted by the time of an
 * answer, because its screen was left, comes to nothing: another one may have begun. Nothing is
 * stored before all answers are there, so one that fails or ends half way leaves no trace.
 */
export const signIn =
  (credentials: string, isWanted = () => true, type?: BuildingType): AsyncAction<boolean> =>
  async (dispatch) => {
    const isSameSession = watchSession();
    const counts = () => isWanted() && isSameSession();
    try {
      const {
        data: { token, role },
      } = await getSession(credentials);
      if (!counts()) return false;
      if (!checkRoleCompatibility(role)) {
        throw new Error(
          'Access denied. Your role does not have permission to access this application.',
        );
      }
      const { data: user } = await getUserData(role, token);
      const edition = await loadEdition();
      if (!counts()) return false;
      if (edition) await edition.storeNewSession({ token, role, user }, type);
      else await setBuildingTypeData([token, role]);
      await dispatch(openApp(user));
      return true;
    } catch (failure) {
      if (!counts()) return false;
      throw failure;
    }
  };

export const logout = (): AsyncAction => async (dispatch) => {
  try {
    const edition = await loadEdition();
    const forgotten = dispatch(endSession());
    // Another type's session, if there is one, waits on the welcome screen.
    await edition?.logoutMultiLogin();
    await forgotten;
  } catch {
    throw new Error('Cannot logout');
  }
};

const FAILED = 'Cannot delete account';

/** Nobody has seen the answer to a deletion: the account may be gone. */
let mayBeDeleted = false;
onSessionEnd(() => {
  mayBeDeleted = false;
});

/** The welcome screen tells the end: the dialog that has asked may be closed by then. */
export const deleteAccount =
  (id: number): AsyncAction =>
  async (dispatch, getState) => {
    const isSameSession = watchSession();
    const role = getState().session.user?.user.role ?? '';
    // An account that is gone takes its session along.
    const isDeleted = () => getUserData(role).then(() => false, isSessionOver);
    const edition = await loadEdition().catch(whenRefused(FAILED));
    await deleteUser(id)
      .catch(unlessDone(isDeleted))
      .catch((failure) => {
        if (mayBeDeleted && isSessionOver(failure)) return;
        mayBeDeleted = isInDoubt(failure);
        throw failure;
      })
      .catch(whenLost("We don't know whether your account was deleted. Please try again."))
      .catch(whenRefused(FAILED));

    const isStillHere = isSameSession();
    // The account is gone, whatever the device still manages to do.
    await dispatch(edition ? goOnWithOtherSession(edition) : endSession()).catch(() => {});
    // Somebody else may have signed in meanwhile.
    if (!isStillHere && getState().session.isLoggedIn) return;
    showMessage({ type: 'success', message: 'Your account has been deleted.' });
  };

/** After a deletion the app stays open when another type of building has a session. */
const goOnWithOtherSession =
  (edition: Edition): AsyncAction =>
  async (dispatch) => {
    dispatch(endSession({ keepsKeys: true }));
    storage.removeItem(DeviceStorageKeys.COMPLETED_ACTIVITIES).catch(() => {});
    const other = await edition.logoutMultiLogin();
    if (other) await dispatch(switchBuildingType(other));
  };

/** Goes on with the session that waits for this type of building. PLAY needs none. */
export const switchBuildingType =
  (type: BuildingType): AsyncAction =>
  async (dispatch) => {
    const opening = beginOpening(type);
    try {
      const edition = await loadEdition();
      if (edition) await dispatch(edition.openBuildingType(type, opening.isWanted));
    } catch (failure) {
      if (!opening.isWanted()) return;
      opening.refuse();
      throw failure;
    } finally {
      opening.end();
    }
  };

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
    const { data } = await update(edit instanceof FormData ? edit : { ...edit }, user.id);
    // It changes none of these, and the answer may have no more of them than their ids.
    const { buildingId, buildingIds, householdMembers } = getState().session.user ?? user;
    dispatch(setUser({ ...data, buildingId, buildingIds, householdMembers }));
  };

const loadCard = newestLoad();
/** An answer from before the last change still tells of the former card, which is no longer charged. */
let cardChanges = 0;
/** For so long people wait for a card that can't be read. */
const READING_BACK = 10_000;
const unknown = () => undefined;

export const getUserCreditCard = (): AsyncAction<CardSummary | null> => (dispatch) =>
  loadCard({
    request: getCreditCard,
    onAnswer: (card) => dispatch(setCreditCardData(card)),
    question: String(cardChanges),
  });

export const updateUserCreditCardWithToken =
  (token: string): AsyncAction =>
  async (dispatch, getState) => {
    // After a lost answer, only whoever knows the former card, or that there was none, can tell.
    const former =
      getState().session.creditCardData ??
      (await endsWithin(READING_BACK, getCreditCard()).catch(unknown));
    const isSaved = async () => {
      const card = await getCreditCard();
      return former !== undefined && card !== null && card.id !== former?.id;
    };
    try {
      await postCreditCard({ token }).catch(unlessDone(isSaved));
    } catch (failure) {
      // If it is there all the same, it shows.
      void followUp('The saved card could not be read back', () => dispatch(getUserCreditCard()));
      throw failure;
    }
    cardChanges += 1;
    const readBack = () => dispatch(getUserCreditCard());
    await readBack().catch(async () => {
      dispatch(setCreditCardData(null));
      // The card is saved, and shows as soon as it can be read back.
      await endsWithin(READING_BACK, askAgain(readBack)).catch(() => {});
    });
  };
