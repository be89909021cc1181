import { showMessage } from '@/core/flashMessage';
import { isFinished, markFinished } from '@/core/links/finishedLinks';
import { isValidLink } from '@/core/links/linkSegment';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { DeviceStorageKeys } from '@/core/session/sessionKeys';
import { endSession } from '@/core/session/signOut';
import { storage } from '@/platform/storage';
import { store } from '../store';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    /** Both as they stand in the link. */
    ChangePasswordAuth: { data: { email: string; hash: string } };
  }
}

type LinkParts = { action?: string; email?: string; hash?: string };

export function parseUrl(url: string): LinkParts {
  const [hash, email, action] = url.split('/').reverse();
  return { hash, email, action };
}

const mismatch = () => showMessage({ type: 'warning', message: 'Activation link mismatch.' });

const isSignedIn = () => store.getState().session.isLoggedIn;

/** The reservations open as soon as the app is ready for them; until then the link stays stored. */
async function openAmenities(url: string) {
  if (isSignedIn() && NavigationService.knows(SCREEN_NAMES.APP_RESERVATIONS)) {
    NavigationService.navigate(SCREEN_NAMES.APP_RESERVATIONS, {
      screen: SCREEN_NAMES.APP_AMENITIES,
    });
    return;
  }
  await storage.setItem(DeviceStorageKeys.DEEPLINK, url);
  if (!isSignedIn()) NavigationService.navigate(SCREEN_NAMES.AUTH_SIGN_IN);
}

/** Activates an account or opens the new-password form. Both are for somebody signed out. */
export async function onActivate(url: string) {
  const { action, email = '', hash = '' } = parseUrl(url);
  if (action !== 'activate' && action !== 'change-password') return;
  if (!isValidLink(email, hash)) return mismatch();
  if (await isFinished(hash)) return;

  if (isSignedIn()) store.dispatch(endSession());
  if (action === 'change-password') {
    NavigationService.navigateWhenThere(SCREEN_NAMES.AUTH_CHANGE_PASSWORD, {
      data: { email, hash },
    });
    return;
  }
  const { handleActivation } = await import('./activation');
  if (await handleActivation(email, hash)) await markFinished(hash);
}

const underWay = new Set<string>();

/** The phone may deliver the link that started the app a second time while the first one runs. */
export async function handleLink(url: string) {
  if (underWay.has(url)) return;
  underWay.add(url);
  try {
    await (url.endsWith('/amenities') ? openAmenities(url) : onActivate(url));
  } catch {
    mismatch();
  } finally {
    underWay.delete(url);
  }
}
