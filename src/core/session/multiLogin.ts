import { getBuilding } from '@/core/building/api';
import { config } from '@/core/config';
import { toError } from '@/core/requests/failures';
import type { AsyncAction } from '@/core/store';
import { BuildingType } from '@/core/utils/constants';
import { storage } from '@/platform/storage';
import { getUserData } from './api';
import type { UserRecord } from './records';
import {
  DeviceStorageKeys,
  getBuildingTypeData,
  getDifferentBuildingType,
  readRole,
  removeBuildingTypeData,
  setBuildingTypeData,
} from './sessionKeys';
import { endSession } from './signOut';
import { setLoggedIn, setSwitchedAccount, setUser } from './state';

/**
 * The multi-login edition: one session per building type. The active one lies under the plain keys;
 * another type's session is parked under that type's. PLAY needs no account.
 */
type NewSession = { token: string; role: string };

const { BUILDING_TYPE, LOGGED_IN_BUILDING_TYPE } = DeviceStorageKeys;
const readPickedType = () => storage.getItem(BUILDING_TYPE) as Promise<BuildingType | null>;
const readActiveType = () =>
  storage.getItem(LOGGED_IN_BUILDING_TYPE) as Promise<BuildingType | null>;

const isPersonal = (role: string | null): role is string => role === 'Client' || role === 'Trainer';

/** The session to go back to when the new one turns out to be the same account. */
export async function getRecoverData(activeType: BuildingType | null) {
  const active = await getBuildingTypeData();
  if (active.length || !activeType) return active;
  return getBuildingTypeData(activeType);
}

/** Makes the picked type's session the active one and parks the one that was. */
export async function saveUserToAsyncStorage(session?: NewSession) {
  const picked = await readPickedType();
  if (!picked || picked === (await readActiveType())) return;
  const active = await getBuildingTypeData();
  const parked = await getBuildingTypeData(picked);
  await removeBuildingTypeData(picked);
  if (session) await setBuildingTypeData([session.token, session.role]);
  else if (parked.length) await setBuildingTypeData(parked);
  if (active.length) await setBuildingTypeData(active, getDifferentBuildingType(picked));
}

export async function switchToPlayType() {
  const active = await getBuildingTypeData();
  const activeType = await readActiveType();
  if (active.length && activeType) {
    await setBuildingTypeData(active, activeType);
    await removeBuildingTypeData();
  }
  await storage.setItem(LOGGED_IN_BUILDING_TYPE, BuildingType.PLAY);
}

/** Whether another type's session takes the place of the one that ends. */
export async function logoutMultiLogin() {
  const other = getDifferentBuildingType(await readActiveType());
  const parked = await getBuildingTypeData(other);
  if (parked.length) {
    await setBuildingTypeData(parked);
    await storage.setItem(LOGGED_IN_BUILDING_TYPE, other);
    await storage.setItem(BUILDING_TYPE, other);
  } else {
    await storage.removeItem(LOGGED_IN_BUILDING_TYPE);
    await storage.removeItem(BUILDING_TYPE);
    await removeBuildingTypeData();
  }
  await removeBuildingTypeData(other);
  return parked.length > 0;
}

const buildingIdOf = ({ buildingId }: UserRecord) =>
  typeof buildingId === 'object' ? buildingId?.id : buildingId;

export const signInToBuildingType =
  (session: NewSession): AsyncAction =>
  async (dispatch) => {
    const picked = await readPickedType();
    const activeType = await readActiveType();
    const recovery = await getRecoverData(activeType);
    dispatch(setSwitchedAccount());
    await saveUserToAsyncStorage(session);
    // Without a picked type nothing has been stored yet, and the next request needs the token.
    if (!picked || picked === activeType) await setBuildingTypeData([session.token, session.role]);
    const { data: user } = await getUserData(session.role);
    const accountId = String(user.user.id);

    const isSameAccount = recovery.length > 0 && recovery.at(-1) === accountId;
    if (isSameAccount && activeType && activeType !== BuildingType.PLAY) {
      await setBuildingTypeData(recovery);
      await removeBuildingTypeData(activeType);
      throw new Error('You already logged in with this account.');
    }
    if (picked) await storage.setItem(LOGGED_IN_BUILDING_TYPE, picked);
    await setBuildingTypeData([
      session.token,
      session.role,
      String(buildingIdOf(user) ?? ''),
      accountId,
    ]);
    dispatch(setUser(user));
    dispatch(setLoggedIn());
  };

/** The user of the session that is now under the plain keys, when it is a person's own. */
async function getActiveUser() {
  const role = await readRole();
  return isPersonal(role) ? (await getUserData(role)).data : null;
}

export const leaveBuildingType = (): AsyncAction => async (dispatch) => {
  const hasOther = await logoutMultiLogin();
  if (!hasOther) {
    await dispatch(endSession());
    return;
  }
  dispatch(setSwitchedAccount());
  const user = await getActiveUser();
  dispatch(endSession({ keepsKeys: true }));
  if (user) dispatch(setUser(user));
};

export const leaveDeletedAccount = (): AsyncAction => async (dispatch) => {
  const hasOther = await logoutMultiLogin();
  if (!hasOther) {
    await dispatch(endSession());
    return;
  }
  dispatch(setSwitchedAccount());
  const user = await getActiveUser();
  if (!user) return;
  dispatch(setUser(user));
  dispatch(setLoggedIn());
};

export const openBuildingType =
  (type: string): AsyncAction =>
  async (dispatch) => {
    try {
      dispatch(setSwitchedAccount());
      if (type === BuildingType.PLAY) {
        const { data: building } = await getBuilding(config.PLAY_BUILDING_ID ?? 0);
        await switchToPlayType();
        dispatch(setUser({ buildingId: building } as UserRecord));
        dispatch(setLoggedIn());
        return;
      }
      const picked = await readPickedType();
      await saveUserToAsyncStorage();
      if (picked) await storage.setItem(LOGGED_IN_BUILDING_TYPE, picked);
      const user = await getActiveUser();
      if (!user) throw new Error('No role found for this user.');
      dispatch(setUser(user));
      dispatch(setLoggedIn());
    } catch (failure) {
      throw toError(failure);
    }
  };
