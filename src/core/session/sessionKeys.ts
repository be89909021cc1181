import { secrets } from '@/platform/secrets';
import { storage } from '@/platform/storage';
import { config } from '../config';
import { endsWithin } from '../requests/endsWithin';
import { BuildingType } from '../utils/constants';

const STORAGE_LIMIT = 5000;

export const DeviceStorageKeys = {
  DEEPLINK: 'deeplink',
  STORE_VERSION: 'storeVersion',
  COMPLETED_ACTIVITIES: 'CompletedActivities',
  CAMERA_SCREEN: 'cameraScreen',
  READY_KEY: 'readyKey',
  PAYMENT_UNDER_WAY: 'paymentUnderWay',
  DOOR_LOGINS: 'doorLogins',
  VISITOR_ADDRESS: 'visitorAddress',
  BUILDING_TYPE: '@buildingType',
  LOGGED_IN_BUILDING_TYPE: '@loggedInBuildingType',
} as const;

/** Token, role, building id and client id: the four always travel together, in this order. */
export type SessionValues = (string | undefined | null)[];

const keysOf = (type: BuildingType | '' = '') =>
  ['token', 'role', 'buildingId', 'clientId'].map((name) => `@session${type}_${name}`);

/** The session token is a secret; the other three are not. */
const placeOf = (key: string) => (key.endsWith('_token') ? secrets : storage);

/**
 * Reads and writes happen in the order in which they are asked for, so a slow removal never takes
 * the next person's token.
 */
let last: Promise<unknown> = Promise.resolve();
export function inOrder<Result>(step: () => Promise<Result>): Promise<Result> {
  const result = last.then(() => endsWithin(STORAGE_LIMIT, step()));
  last = result.catch(() => {});
  return result;
}

export const readToken = () => inOrder(() => secrets.getItem(keysOf()[0]));
export const readRole = (type?: BuildingType) => inOrder(() => storage.getItem(keysOf(type)[1]));

/** What several steps do in one go, as one call of `inOrder`. */
export const keys = {
  async read(type?: BuildingType): Promise<string[]> {
    const values = await Promise.all(keysOf(type).map((key) => placeOf(key).getItem(key)));
    return values.every((value) => value) ? (values as string[]) : [];
  },

  /** Stores all four or, when the device refuses one, none. */
  async write(values: SessionValues, type?: BuildingType) {
    try {
      for (const [index, key] of keysOf(type).entries()) {
        await placeOf(key).setItem(key, values[index] ?? '');
      }
    } catch (failure) {
      await keys.remove(type).catch(() => {});
      throw failure;
    }
  },

  /** Removes what it can: one key that refuses doesn't keep the others. */
  async remove(type?: BuildingType) {
    const removals = keysOf(type).map((key) => placeOf(key).removeItem(key));
    const failed = (await Promise.allSettled(removals)).find(({ status }) => status === 'rejected');
    if (failed) throw (failed as PromiseRejectedResult).reason;
  },
};

export const setBuildingTypeData = (values: SessionValues, type?: BuildingType) =>
  inOrder(() => keys.write(values, type));

/** The four values, or an empty list when one of them is missing. */
export const getBuildingTypeData = (type?: BuildingType) => inOrder(() => keys.read(type));

export const removeBuildingTypeData = (type?: BuildingType) => inOrder(() => keys.remove(type));

/** The leisure building of the multi-login edition: it needs no account, so it has no token either. */
export const isPlaySession = async () =>
  config.CUSTOM_LOGIN_FUNCTIONALITY &&
  (await storage.getItem(DeviceStorageKeys.LOGGED_IN_BUILDING_TYPE)) === BuildingType.PLAY;

export function getDifferentBuildingType(type?: string | null): BuildingType {
  if (type === BuildingType.LIVE) return BuildingType.WORK;
  if (type === BuildingType.WORK) return BuildingType.LIVE;
  return BuildingType.PLAY;
}
