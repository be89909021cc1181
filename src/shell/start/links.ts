import { Platform } from 'react-native';
import { showMessage } from '@/core/flashMessage';
import { isFinished, markFinished, startLinks } from '@/core/links/finishedLinks';
import { isValidLink } from '@/core/links/linkSegment';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { DeviceStorageKeys } from '@/core/session/sessionKeys';
import { endSession } from '@/core/session/signOut';
import { links } from '@/platform/links';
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

const USED = 'This link has been used already. “Forgot password” sends you a new one.';

const isSignedIn = () => store.getState().session.isLoggedIn;

/** The reservations open as soon as the app is there; for that, the link outlives the sign-in. */
async function openAmenities(url: string) {
  if (isSignedIn()) {
    NavigationService.returnWhenThere(SCREEN_NAMES.APP_RESERVATIONS, {
      screen: SCREEN_NAMES.APP_AMENITIES,
    });
    return;
  }
  await storage.setItem(DeviceStorageKeys.DEEPLINK, url);
  NavigationService.returnTo(SCREEN_NAMES.AUTH_SIGN_IN);
}

/** Asks the person who is signed in. Any page can hold a link, so none signs out by itself. */
export type MayLeave = (question: string) => Promise<boolean>;

/**
 * The form for the new password. A browser that loads the page anew comes back to it, also when its way
 * forward has led there once more.
 */
function openNewPassword(url: string, data: { email: string; hash: string }) {
  const screen = SCREEN_NAMES.AUTH_CHANGE_PASSWORD;
  NavigationService.returnWhenThere(screen, { data });
  let isOpen = false;
  NavigationService.onChange(() => {
    const wasOpen = isOpen;
    isOpen = NavigationService.topScreen() === screen;
    if (isOpen !== wasOpen) links.keepForReload(isOpen ? url : null);
  });
}

/** Activates an account or opens the new-password form. Both are for somebody signed out. */
export async function onActivate(url: string, mayLeave: MayLeave) {
  const { action, email = '', hash = '' } = parseUrl(url);
  if (action !== 'activate' && action !== 'change-password') return;
  if (!isValidLink(email, hash)) return mismatch();
  if (await isFinished(hash)) {
    if (action === 'change-password') showMessage({ type: 'warning', message: USED });
    return;
  }

  if (action === 'change-password') {
    if (isSignedIn() && !(await mayLeave('You will be logged out to choose a new password.'))) {
      return;
    }
    if (isSignedIn()) store.dispatch(endSession({ keepsWork: true }));
    return openNewPassword(url, { email, hash });
  }
  const { handleActivation } = await import('./activation');
  if (!(await handleActivation(email, hash))) return;
  await markFinished(hash);
  if (!isSignedIn()) return NavigationService.returnTo(SCREEN_NAMES.AUTH_SIGN_IN);
  if (await mayLeave('You will be logged out to use the activated account.')) {
    store.dispatch(endSession({ keepsWork: true }));
  }
}

const underWay = new Set<string>();

/** The phone may deliver the link that started the app a second time while the first one runs. */
export async function handleLink(url: string, mayLeave: MayLeave) {
  if (underWay.has(url)) return;
  underWay.add(url);
  try {
    await (url.endsWith('/amenities') ? openAmenities(url) : onActivate(url, mayLeave));
  } catch {
    mismatch();
  } finally {
    underWay.delete(url);
  }
}

/**
 * Android hands over the link that once started the app each time it brings the app back from the
 * list of recent ones. By then somebody may have signed in.
 */
async function isHandedOverAgain(url: string) {
  const { hash } = parseUrl(url);
  if (Platform.OS !== 'android' || url.endsWith('/amenities') || !hash) return false;
  const isKnown = await startLinks.has(hash);
  if (!isKnown) await startLinks.add(hash);
  return isKnown;
}

/** The link that started the app, if any. */
export async function handleStartLink(mayLeave: MayLeave) {
  try {
    const url = await links.getInitialLink();
    if (!url) return;
    const isOld = await isHandedOverAgain(url);
    if (isSignedIn() && isOld) return;
    if (!isSignedIn()) NavigationService.returnTo(SCREEN_NAMES.AUTH_SIGN_IN);
    await handleLink(url, mayLeave);
  } catch {
    mismatch();
  }
}
