import { showMessage } from '@/core/flashMessage';
import { RequestFailure } from '@/core/requests/failures';
import { isTeam } from '@/core/session/roles';
import { onSessionEnd, watchSession, type AsyncAction } from '@/core/store';
import {
  getKeylessAuthSessions,
  getRefreshTokenByProvider,
  logoutKeylessRefreshToken,
} from '../api';
import { closeLoginWindow, loginWindow } from './loginWindow';
import { isInstalled, offeredVendors } from './offers';
import { VENDORS, vendorsBy, type VendorKey } from './registry';
import {
  carryOut,
  isSigningIn,
  LOGGED_IN,
  markSigningIn,
  situationOf,
  watchVendor,
  type Outcome,
} from './runs';
import {
  endedLogin,
  isTurnedDown,
  LoginEnded,
  Refusal,
  textOfFailure,
  type Run,
  type Vendor,
} from './vendor';

/** Whose login is still kept, but couldn't be taken up again. */
const missed = new Set<VendorKey>();
onSessionEnd(() => missed.clear());

/** Somebody has chosen a vendor to sign in to. */
export const signInTo =
  (key: VendorKey): AsyncAction =>
  async (dispatch) => {
    const vendor = VENDORS[key];
    if (!isInstalled(vendor)) {
      dispatch(closeLoginWindow());
      const message = `${vendor.name} is not available in this version of the app.`;
      return showMessage({ type: 'warning', message });
    }
    if (vendor.asks) loginWindow.hold(key);
    else dispatch(closeLoginWindow());

    const isSameSession = watchSession();
    const wasRestoring = isSigningIn(key);
    const { end } = await dispatch(
      carryOut({
        key,
        kind: 'login',
        async step(run) {
          await run.wait(vendor.login(run));
          run.tell('success', LOGGED_IN);
        },
        onFailure: (run, failure) => tellFailedLogin(vendor, run, failure),
      }),
    );
    // The kept login, whose place it took, is as good as before.
    if (end === 'done' || !wasRestoring || !isSameSession()) return;
    missed.add(key);
    await dispatch(restoreMissedLogins({ isQuiet: true }));
  };

const tellFailedLogin = (
  { loginFailure = 'Login failed' }: Vendor,
  run: Run,
  failure: unknown,
  lost?: string,
) => run.tell('warning', textOfFailure(failure, loginFailure, lost));

/** Deletes the login that the server keeps. */
async function forget({ keptAs, staysKept }: Vendor, after: 'logout' | 'refusal', run: Run) {
  if (!keptAs || staysKept?.(after, run.situation())) return;
  await run.wait(logoutKeylessRefreshToken(keptAs)).catch((cause) => {
    if (!(cause instanceof RequestFailure)) throw cause;
    throw new Refusal('Failed to delete token. Please try again.', { cause });
  });
}

/** Among other doors nobody would know whose answer is missing. It is asked for again by itself. */
const lostDoors = ({ name }: Vendor) =>
  `${name} doesn't answer. Its doors come as soon as it does.`;

/** A try that nobody has asked for says nothing when it fails. */
type Manner = { isQuiet?: boolean };

const restoreLogin = (key: VendorKey, refreshToken: string, isQuiet: boolean) => {
  const vendor = VENDORS[key];
  missed.delete(key);
  return carryOut({
    key,
    kind: 'restore',
    isQuiet,
    async step(run) {
      await run.wait(vendor.restore!(run, refreshToken));
      run.tell('success', LOGGED_IN);
    },
    async onFailure(run, failure) {
      const hasEnded = isTurnedDown(failure);
      const isHeard = !isTeam(run.situation().user?.user?.role);
      if (isHeard && hasEnded && (isQuiet || failure instanceof LoginEnded)) {
        run.tell('warning', endedLogin(vendor.name));
      } else if (isHeard && !isQuiet && vendor.tellsFailedRestore) {
        tellFailedLogin(vendor, run, failure, lostDoors(vendor));
      }
      // A vendor that only couldn't answer takes the login later.
      if (hasEnded) await forget(vendor, 'refusal', run).catch(() => {});
      else missed.add(key);
    },
  });
};

const resumeLogin = (key: VendorKey, isQuiet: boolean) => {
  const vendor = VENDORS[key];
  missed.delete(key);
  return carryOut({
    key,
    kind: 'restore',
    isQuiet,
    step: async (run) => vendor.resume?.(run),
    onFailure(run, failure) {
      const lost = lostDoors(vendor);
      if (!isQuiet) run.tell('warning', textOfFailure(failure, lost, lost));
      if (!isTurnedDown(failure)) missed.add(key);
    },
  });
};

/**
 * Signs in again wherever the person has signed in before. The vendors don't wait for each other, and
 * whoever signs in or out meanwhile isn't disturbed.
 */
export const restoreLogins =
  (keys: readonly VendorKey[] = vendorsBy('doors'), manner: Manner = {}): AsyncAction =>
  async (dispatch, getState) => {
    const situation = situationOf(getState());
    const isQuiet = Boolean(manner.isQuiet);
    const vendors = offeredVendors(keys, situation).filter(({ vendor }) => isInstalled(vendor));
    for (const { key, vendor } of vendors) {
      if (vendor.resume && !isSigningIn(key)) void dispatch(resumeLogin(key, isQuiet));
    }

    const kept = vendors.map((one) => ({ ...one, isUntouched: watchVendor(one.key) }));
    const isSameSession = watchSession();
    const reading = getKeylessAuthSessions();
    await markSigningIn(
      reading.catch(() => {}),
      { isQuiet },
    );
    if (!isSameSession()) return;
    try {
      const sessions = await reading;
      for (const { key, vendor, isUntouched } of kept) {
        if (!vendor.keptAs || !isUntouched()) continue;
        const refreshToken = getRefreshTokenByProvider(sessions, vendor.keptAs);
        if (refreshToken) void dispatch(restoreLogin(key, refreshToken, isQuiet));
      }
    } catch {
      kept.forEach(({ key }) => missed.add(key));
      if (isQuiet || isTeam(situation.user?.user?.role)) return;
      showMessage({ type: 'warning', message: 'Error while checking token and logging in' });
    }
  };

export const restoreMissedLogins =
  (manner?: Manner): AsyncAction =>
  async (dispatch) => {
    if (missed.size > 0) await dispatch(restoreLogins([...missed], manner));
  };

export const signOutOf =
  (key: VendorKey): AsyncAction<Outcome<void>> =>
  (dispatch) => {
    const vendor = VENDORS[key];
    dispatch(closeLoginWindow());
    return dispatch(
      carryOut({
        key,
        kind: 'logout',
        async step(run) {
          await forget(vendor, 'logout', run);
          await run.wait(Promise.resolve(vendor.logout(run)));
          run.tell('success', 'Logout successful');
        },
        onFailure: (run, failure) =>
          run.tell('warning', textOfFailure(failure, 'Failed to logout. Please try again.')),
      }),
    );
  };

/** The vendor no longer takes the login: it isn't kept either, and can be made anew. */
export const dropLogin = (key: VendorKey, text: string) => {
  const vendor = VENDORS[key];
  return carryOut({
    key,
    kind: 'logout',
    async step(run) {
      run.tell('warning', text);
      await run.wait(Promise.resolve(vendor.logout(run)));
      await forget(vendor, 'refusal', run);
    },
  });
};

/** Ends what the vendor remembers of somebody else. */
export const leaveQuietly = (key: VendorKey) =>
  carryOut({ key, kind: 'logout', step: async (run) => VENDORS[key].logout(run) });
