import { endsWithin } from '@/core/requests/endsWithin';
import { dropPendingAnswers, type AppDispatch, type RootState } from '@/core/store';
import { secrets } from '@/platform/secrets';
import { storage } from '@/platform/storage';
import type { UserRecord } from './records';
import { DeviceStorageKeys, inOrder, readToken, removeBuildingTypeData } from './sessionKeys';
import { selectUniqUserId, setLoggedOut } from './state';

/**
 * What a feature gives up when its user leaves. Features register their step where they keep what
 * has to go; a feature that was never used has nothing to give up.
 */
type SignOutStep = {
  /** Gets the token of the session that ends, for a last request: the device forgets it meanwhile. */
  withLastToken?: (token: string | null) => unknown;
  clear?: (dispatch: AppDispatch) => unknown;
  /** For what waits to be sent. It stays for its author when the server or a link has ended the session. */
  clearWork?: () => unknown;
};

const steps = new Map<string, SignOutStep>();

/** Returns what takes the step back, for a feature that has nothing left to give up. */
export const onSignOut = (name: string, step: SignOutStep) => {
  steps.set(name, step);
  return () => {
    if (steps.get(name) === step) steps.delete(name);
  };
};

async function attempt(step: () => unknown) {
  try {
    await step();
  } catch (error) {
    console.warn('A step of the sign-out failed:', error instanceof Error ? error.name : 'refused');
  }
}

/** The account whose work waits on this device for its next session. */
const WORK_OF = 'workOf';

/** Nobody waits for longer to get in, whatever the device still clears. */
const LONGEST_WAIT = 3000;

/** Nobody's then, it goes with the next sign-in. */
export const disownWork = () => storage.removeItem(WORK_OF);

const clearWork = () =>
  Promise.all([...steps.values()].map((step) => step.clearWork && attempt(step.clearWork)));

/** Before the app opens for somebody: tells whether their own work waits here. Anybody else's goes. */
export async function takeOverWork({ user }: Partial<UserRecord>) {
  const isTheirs = (await storage.getItem(WORK_OF).catch(() => null)) === String(user?.id);
  // Also after a sign-out: the app may have ended in the middle of it.
  if (!isTheirs) await endsWithin(LONGEST_WAIT, clearWork()).catch(() => {});
  await disownWork().catch(() => {});
  return isTheirs;
}

const forgetStoredSession = () =>
  Promise.all([
    removeBuildingTypeData(),
    storage.removeItem(DeviceStorageKeys.COMPLETED_ACTIVITIES),
    storage.removeItem(DeviceStorageKeys.CAMERA_SCREEN),
    storage.removeItem(DeviceStorageKeys.VISITOR_ADDRESS),
    // One may be on its way there.
    inOrder(() => secrets.removeItem(DeviceStorageKeys.DOOR_LOGINS)),
  ]);

/**
 * The way out of every session: logout, deactivation, a new version, a link, a deleted account.
 * Nothing here waits for anything else, so the sign-in screen shows at once. The result tells
 * whether the device has really forgotten the session.
 *
 * Only the multi-login edition keeps the keys: there, another building type's session already lies
 * under them. `onSessionEnd` is then left to `openApp`. Whoever deletes an account goes on to the other
 * session within one action, and after the end of its session all that an action dispatches is dropped.
 */
export const endSession =
  ({ keepsKeys = false, keepsWork = false } = {}) =>
  (dispatch: AppDispatch, getState: () => RootState): Promise<unknown> => {
    const lastToken = readToken();
    steps.forEach(
      ({ withLastToken }) => withLastToken && attempt(async () => withLastToken(await lastToken)),
    );
    lastToken.catch(() => {});
    const author = String(selectUniqUserId(getState()));
    const forgotten = keepsKeys ? Promise.resolve() : forgetStoredSession();
    forgotten.catch(() => {});
    dispatch(setLoggedOut());
    steps.forEach(({ clear }) => clear && attempt(() => clear(dispatch)));
    // Where nobody can tell later whose it was, it goes.
    if (keepsWork) storage.setItem(WORK_OF, author).catch(clearWork);
    else void clearWork();
    if (!keepsKeys) dropPendingAnswers();
    return forgotten;
  };
