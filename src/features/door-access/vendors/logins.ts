import { showMessage } from '@/core/flashMessage';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { askAgain } from '@/core/requests/askAgain';
import { RequestFailure } from '@/core/requests/failures';
import type { AsyncAction } from '@/core/store';
import { ENDED, findToken, holdToken, newestToken } from './keptLogins';
import { closeLoginWindow, loginWindow } from './loginWindow';
import { isInstalled, offeredVendors } from './offers';
import { VENDORS, vendorsBy, type VendorKey } from './registry';
import { forgetLogin, situationOf, takeTurn, type Outcome } from './runs';
import { changeStanding, standingOf } from './standings';
import { endedLogin, isTurnedDown, LoginEnded, Refusal, textOfFailure, type Run } from './vendor';

const LOGGED_IN = 'Login successful';
/** Somebody may stand at a door, and not every phone tells when its reception is back. */
const longestPause = () =>
  NavigationService.topScreen() === SCREEN_NAMES.APP_KEYLESS_ACCESS ? 5000 : 60_000;

/** Somebody has chosen a vendor to sign in to. */
export const signInTo =
  (key: VendorKey): AsyncAction =>
  async (dispatch, getState) => {
    const vendor = VENDORS[key];
    if (!isInstalled(vendor)) {
      dispatch(closeLoginWindow());
      const message = `${vendor.name} is not available in this version of the app.`;
      return showMessage({ type: 'warning', message });
    }
    if (vendor.asks) loginWindow.hold(key);
    else dispatch(closeLoginWindow());

    const { isComing, trouble } = standingOf(key);
    const isIn = () => Boolean(vendor.marker(situationOf(getState())));
    const { end } = await dispatch(
      takeTurn(key, 'login', {
        async step(run) {
          await run.wait(vendor.login(run));
          run.tell('success', LOGGED_IN);
        },
        onFailure(run, failure) {
          // Whoever is in all the same only misses the doors.
          const refusal = isIn() ? '' : (vendor.loginFailure ?? 'Login failed');
          run.tell('warning', textOfFailure(failure, refusal));
        },
      }),
    );
    // The kept login, whose place it took, is as good as before.
    const isKept = end !== 'done' && Boolean(isComing || trouble);
    if (isKept || (end === 'failed' && isIn())) await dispatch(restoreLogins([key]));
  };

/** Takes up the login that is kept, or what the vendor needs in place of one. */
async function takeUp(key: VendorKey, run: Run) {
  const { name, keptAs, marker, restore, resume } = VENDORS[key];
  const isIn = () => Boolean(marker(run.situation()));
  const wasIn = isIn();
  try {
    if (!keptAs || !restore) return await resume?.(run);
    const token = await run.wait(findToken(run.situation().user?.user?.id, keptAs));
    if (token === ENDED) throw new LoginEnded(endedLogin(name));
    if (!token) return;
    holdToken(keptAs, token);
    await restore(run, token);
    if (!wasIn) run.tell('success', LOGGED_IN);
  } catch (cause) {
    if (isTurnedDown(cause) && !isIn()) throw new LoginEnded(endedLogin(name), { cause });
    throw cause;
  }
}

/** Ends with the first try. Without an answer it goes on by itself, until somebody signs in or out. */
const restoreLogin =
  (key: VendorKey): AsyncAction =>
  async (dispatch) => {
    const { keptAs } = VENDORS[key];
    const tellTrouble = () => {
      const isKnown = !keptAs || newestToken(keptAs);
      changeStanding(key, { trouble: isKnown ? 'missed' : 'unknown' });
    };
    let turn: object | undefined;
    const attempt = async () => {
      const outcome = await dispatch(
        takeTurn(key, 'restore', {
          step: (run) => takeUp(key, run),
          onFailure: tellTrouble,
        }),
      );
      if (outcome.end !== 'failed' || outcome.failure instanceof LoginEnded) return;
      ({ turn } = standingOf(key));
      throw outcome.failure;
    };
    const isWanted = () => standingOf(key).turn === turn;
    await attempt().catch(() => void askAgain(attempt, isWanted, longestPause));
  };

/**
 * Signs in again wherever the person has signed in before, and loads the doors. The vendors don't wait
 * for each other, and whoever signs in or out meanwhile isn't disturbed.
 */
export const restoreLogins =
  (keys: readonly VendorKey[] = vendorsBy('doors')): AsyncAction =>
  async (dispatch, getState) => {
    const vendors = offeredVendors(keys, situationOf(getState())).filter(
      ({ key, vendor }) => isInstalled(vendor) && !standingOf(key).isComing,
    );
    await Promise.all(vendors.map(({ key }) => dispatch(restoreLogin(key))));
  };

/**
 * Asks those vendors again whose doors are missing. Where a login has ended, another of the person's
 * phones may have kept a newer one meanwhile. A key that opens without asking may have been taken back.
 */
export const restoreMissing = (): AsyncAction => async (dispatch, getState) => {
  const hasKey = VENDORS.saltoSpace.marker(situationOf(getState()));
  const isDue = (key: VendorKey) => standingOf(key).trouble || (key === 'saltoSpace' && hasKey);
  await dispatch(restoreLogins(vendorsBy('doors').filter(isDue)));
};

export const signOutOf =
  (key: VendorKey): AsyncAction<Outcome<void>> =>
  (dispatch) => {
    const vendor = VENDORS[key];
    loginWindow.hold(key, 'Logging out…');
    return dispatch(
      takeTurn(key, 'logout', {
        async step(run) {
          await run.wait(forgetLogin(key, 'logout', run)).catch((cause) => {
            if (!(cause instanceof RequestFailure)) throw cause;
            throw new Refusal('Failed to delete token. Please try again.', { cause });
          });
          await run.wait(Promise.resolve(vendor.logout(run)));
          run.tell('success', 'Logout successful');
        },
        onFailure: (run, failure) =>
          run.tell('warning', textOfFailure(failure, 'Failed to logout. Please try again.')),
      }),
    );
  };

/** Ends what the vendor remembers of somebody else. */
export const leaveQuietly = (key: VendorKey) =>
  takeTurn(key, 'logout', { step: async (run) => VENDORS[key].logout(run) });
