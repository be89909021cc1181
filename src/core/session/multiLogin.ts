import { getBuilding } from '@/core/building/api';
import { config } from '@/core/config';
import { toError } from '@/core/requests/failures';
import { dropPendingAnswers, START_AFRESH, type AppDispatch, type AsyncAction } from '@/core/store';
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
  type SessionValues,
} from './sessionKeys';
import { whileMoving } from './sessionMoves';
import { endSession } from './signOut';
import { setLoggedIn, setSwitchedAccount, setUser } from './state';

/**
 * The multi-login edition: one session for each type of building. The plain keys hold the active
 * one, which is always that of the type in "@loggedInBuildingType"; the other type's session is
 * parked under that type's keys. PLAY needs no account.
 */
type NewSession = { token: string; role: string };

const { BUILDING_TYPE, COMPLETED_ACTIVITIES, LOGGED_IN_BUILDING_TYPE } = DeviceStorageKeys;
const readPickedType = () => storage.getItem(BUILDING_TYPE) as Promise<BuildingType | null>;
const readActiveType = () =>
  storage.getItem(LOGGED_IN_BUILDING_TYPE) as Promise<BuildingType | null>;

/** The session to go back to when a new one comes to nothing. */
export async function getRecoverData(activeType: BuildingType | null) {
  const active = await getBuildingTypeData();
  if (active.length || !activeType) return active;
  return getBuildingTypeData(activeType);
}

/** Whatever was active before must lie elsewhere by now. */
async function makeActive(type: BuildingType | null, session: SessionValues) {
  await (session.length ? setBuildingTypeData(session) : removeBuildingTypeData());
  if (!type) return storage.removeItem(LOGGED_IN_BUILDING_TYPE);
  await storage.setItem(LOGGED_IN_BUILDING_TYPE, type);
  await removeBuildingTypeData(type);
}

async function parkActive() {
  const type = await readActiveType();
  const session = await getBuildingTypeData();
  if (type && session.length) await setBuildingTypeData(session, type);
}

/** Makes the picked type's session the active one, or a new session for that type. */
export async function saveUserToAsyncStorage(session?: NewSession) {
  const picked = await readPickedType();
  if (!picked || (!session && picked === (await readActiveType()))) return;
  await parkActive();
  const next = session ? [session.token, session.role] : await getBuildingTypeData(picked);
  await makeActive(picked, next);
}

export async function switchToPlayType() {
  await parkActive();
  await makeActive(BuildingType.PLAY, []);
}

/** Forgets the active session. Tells whether another type's takes its place. */
export async function logoutMultiLogin() {
  const other = getDifferentBuildingType(await readActiveType());
  const parked = await getBuildingTypeData(other);
  const hasOther = parked.length > 0;
  await makeActive(hasOther ? other : null, parked);
  // What is left of an incomplete session opens nothing, but still shows as one.
  if (!hasOther) await removeBuildingTypeData(other);
  await (hasOther ? storage.setItem(BUILDING_TYPE, other) : storage.removeItem(BUILDING_TYPE));
  return hasOther;
}

/** The app opens with nothing of an earlier session in it. */
function openApp(dispatch: AppDispatch, user: UserRecord) {
  dispatch({ type: START_AFRESH });
  dispatch(setUser(user));
  dispatch(setLoggedIn());
}

const buildingIdOf = ({ buildingId }: UserRecord) =>
  typeof buildingId === 'object' ? buildingId?.id : buildingId;

/** PLAY takes no sign-in: whoever comes from there signs in for the type that is offered first. */
async function pickTypeToSignIn() {
  const picked = await readPickedType();
  if (picked && picked !== BuildingType.PLAY) return picked;
  await storage.setItem(BUILDING_TYPE, BuildingType.WORK);
  return BuildingType.WORK;
}

/** Tells whether the sign-in counts. One that doesn't leaves every session where it was. */
export const signInToBuildingType =
  ({ token, role }: NewSession, isWanted = () => true): AsyncAction<boolean> =>
  (dispatch, getState) =>
    whileMoving(async () => {
      const picked = await pickTypeToSignIn();
      const activeType = await readActiveType();
      const recovery = await getRecoverData(activeType);
      const replaced = picked === activeType ? [] : await getBuildingTypeData(picked);
      const isOpen = () => getState().session.isLoggedIn;
      dispatch(setSwitchedAccount());
      try {
        // Stored first: the next request needs the token.
        await saveUserToAsyncStorage({ token, role });
        const { data: user } = await getUserData(role);
        const accountId = String(user.user.id);
        if (activeType !== picked && recovery.at(-1) === accountId) {
          throw new Error('You already logged in with this account.');
        }
        await setBuildingTypeData([token, role, String(buildingIdOf(user) ?? ''), accountId]);
        if (isWanted()) openApp(dispatch, user);
        return isOpen();
      } finally {
        if (!isOpen()) {
          await makeActive(activeType, recovery).catch(() => {});
          if (replaced.length) await setBuildingTypeData(replaced, picked).catch(() => {});
        }
      }
    });

/** The user of the active session. Only residents and trainers change between types. */
async function getActiveUser() {
  const role = await readRole();
  if (role !== 'Client' && role !== 'Trainer') throw new Error('No role found for this user.');
  return (await getUserData(role)).data;
}

async function openPlayBuilding(): Promise<UserRecord> {
  const { data: buildingId } = await getBuilding(config.PLAY_BUILDING_ID ?? 0);
  await switchToPlayType();
  return { buildingId } as UserRecord;
}

async function openPickedType() {
  await saveUserToAsyncStorage();
  return getActiveUser();
}

export const openBuildingType =
  (type: string): AsyncAction =>
  (dispatch) =>
    whileMoving(async () => {
      try {
        dispatch(setSwitchedAccount());
        const isPlay = type === BuildingType.PLAY;
        openApp(dispatch, await (isPlay ? openPlayBuilding() : openPickedType()));
      } catch (failure) {
        throw toError(failure);
      }
    });

/** The other type's session, if there is one, waits on the welcome screen. */
export const leaveBuildingType = (): AsyncAction => (dispatch) =>
  whileMoving(async () => {
    const forgotten = dispatch(endSession());
    await logoutMultiLogin();
    await forgotten;
  });

/** The app goes on with the other type's session, if there is one. */
export const leaveDeletedAccount = (): AsyncAction => (dispatch) =>
  whileMoving(async () => {
    dispatch(endSession({ keepsKeys: true }));
    storage.removeItem(COMPLETED_ACTIVITIES).catch(() => {});
    // Whatever fails from here on, the account is gone.
    const other = await logoutMultiLogin()
      .then((hasOther) => (hasOther ? getActiveUser() : null))
      .catch(() => null);
    if (other) openApp(dispatch, other);
    // Not before: what this function dispatches would be dropped as well.
    dropPendingAnswers();
  });
