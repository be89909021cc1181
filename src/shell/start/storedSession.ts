import { STORE_VERSION } from '@/core/appInfo';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { textOf } from '@/core/requests/failures';
import {
  DeviceStorageKeys,
  isPlaySession,
  readRole,
  readToken,
  removeBuildingTypeData,
} from '@/core/session/sessionKeys';
import { disownWork, endSession } from '@/core/session/signOut';
import { storage } from '@/platform/storage';
import { store } from '../store';

/** Another version of the stored state signs its user out, and only then counts as taken over. */
export async function logoutOnUpdate() {
  try {
    if ((await storage.getItem(DeviceStorageKeys.STORE_VERSION)) === STORE_VERSION) return;
    const { isLoggedIn } = store.getState().session;
    // Somebody who has just installed the app may be on the way to the sign-in already, and what the
    // first screen has asked for still counts. Only a keychain outlives an app that was removed.
    // Unsent work goes, too: a form may not understand what another version has kept for it.
    await disownWork();
    await (isLoggedIn ? store.dispatch(endSession()) : removeBuildingTypeData());
    await storage.setItem(DeviceStorageKeys.STORE_VERSION, STORE_VERSION);
    if (isLoggedIn) NavigationService.returnTo(SCREEN_NAMES.AUTH_MAIN);
  } catch (failure) {
    console.warn('logoutOnUpdate: ', textOf(failure));
  }
}

/**
 * A session that was restored without its token or role can do nothing, so it ends. Storage that
 * can't be read for the moment proves nothing: then the server's answers decide.
 */
export async function logoutWithoutToken() {
  if (!store.getState().session.isLoggedIn) return;
  try {
    if (await isPlaySession()) return;
    const [token, role] = await Promise.all([readToken(), readRole()]);
    if (!token || !role) store.dispatch(endSession({ keepsWork: true }));
  } catch (failure) {
    console.warn('The stored session could not be read:', textOf(failure));
  }
}
