import { getBuilding } from '@/core/building/api';
import { config } from '@/core/config';
import type { AsyncAction } from '@/core/store';
import { BuildingType } from '@/core/utils/constants';
import { storage } from '@/platform/storage';
import { getUserData } from './api';
import { openApp } from './openApp';
import type { UserRecord } from './records';
import { canWait } from './roles';
import {
  DeviceStorageKeys,
  getDifferentBuildingType,
  inOrder,
  keys,
  type SessionValues,
} from './sessionKeys';

/**
 * The multi-login edition: one session for each type of building. The plain keys hold the active
 * one, which is always that of the type in "@loggedInBuildingType"; the other type's session is
 * parked under that type's keys. PLAY needs no account.
 */
const { BUILDING_TYPE, LOGGED_IN_BUILDING_TYPE } = DeviceStorageKeys;
const readType = (key: string) => storage.getItem(key) as Promise<BuildingType | null>;

/**
 * The session of a type. Should the app have ended while the sessions changed places, the active
 * one still lies where it was parked.
 */
async function getRecoverData(type: BuildingType) {
  const isActive = type === (await readType(LOGGED_IN_BUILDING_TYPE));
  const active = isActive ? await keys.read() : [];
  return active.length ? active : keys.read(type);
}

/** The active session must lie elsewhere by now: after each step, every session can be found. */
async function makeActive(type: BuildingType | null, session: SessionValues) {
  await keys.remove();
  for (const key of [LOGGED_IN_BUILDING_TYPE, BUILDING_TYPE]) {
    await (type ? storage.setItem(key, type) : storage.removeItem(key));
  }
  if (session.length) await keys.write(session);
}

/** Makes the session of a type the active one, or a new session for it. The one before it waits. */
const saveUserToAsyncStorage = (type: BuildingType, newSession?: SessionValues) =>
  inOrder(async () => {
    const activeType = await readType(LOGGED_IN_BUILDING_TYPE);
    const active = await keys.read();
    if (activeType && active.length) await keys.write(active, activeType);
    await makeActive(type, newSession ?? (await keys.read(type)));
    await keys.remove(type);
  });

/** Forgets the active session. Tells whose takes its place, if another type has one. */
export const logoutMultiLogin = () =>
  inOrder(async () => {
    const other = getDifferentBuildingType(await readType(LOGGED_IN_BUILDING_TYPE));
    const parked = await keys.read(other);
    await makeActive(parked.length ? other : null, parked);
    await keys.remove(other);
    return parked.length ? other : null;
  });

/** PLAY takes no sign-in: whoever comes from there signs in for the type that is offered first. */
export async function getTypeToSignIn() {
  const picked = await readType(BUILDING_TYPE);
  return picked === BuildingType.PLAY ? BuildingType.WORK : (picked ?? undefined);
}

type NewSession = { token: string; role: string; user: UserRecord };

const buildingIdOf = ({ buildingId }: UserRecord) =>
  typeof buildingId === 'object' ? buildingId?.id : buildingId;

export async function storeNewSession({ token, role, user }: NewSession, shown?: BuildingType) {
  const type = shown ?? (await getTypeToSignIn()) ?? BuildingType.WORK;
  const activeType = await readType(LOGGED_IN_BUILDING_TYPE);
  const accountId = String(user.user.id);
  if (activeType && activeType !== type) {
    const [, , , activeAccountId] = await inOrder(() => getRecoverData(activeType));
    if (activeAccountId === accountId) throw new Error('You already logged in with this account.');
  }
  // A session with a gap counts as none, so somebody without a building has the number 0.
  await saveUserToAsyncStorage(type, [token, role, String(buildingIdOf(user) ?? 0), accountId]);
}

async function getUserOf(type: BuildingType): Promise<UserRecord> {
  if (type === BuildingType.PLAY) {
    const { data: buildingId } = await getBuilding(config.PLAY_BUILDING_ID ?? 0);
    return { buildingId } as UserRecord;
  }
  const [token, role] = await inOrder(() => getRecoverData(type));
  if (!canWait(role)) throw new Error('No role found for this user.');
  return (await getUserData(role, token)).data;
}

export const openBuildingType =
  (type: BuildingType, isWanted: () => boolean): AsyncAction =>
  async (dispatch) => {
    const user = await getUserOf(type);
    if (!isWanted()) return;
    await saveUserToAsyncStorage(type);
    await dispatch(openApp(user));
  };
