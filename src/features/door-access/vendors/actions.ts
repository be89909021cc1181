import { showMessage } from '@/core/flashMessage';
import { RequestFailure } from '@/core/requests/failures';
import { isTeam } from '@/core/session/roles';
import { watchSession, type AsyncAction } from '@/core/store';
import {
  getKeylessAuthSessions,
  getRefreshTokenByProvider,
  logoutKeylessRefreshToken,
} from '../api';
import { closeLoginWindow, loginWindow } from './loginWindow';
import { VENDORS, type VendorKey } from './registry';
import { carryOut, markSigningIn, situationOf, watchVendor } from './runs';
import { isTurnedDown, Refusal, type Door, type Run, type Situation, type Vendor } from './vendor';

const DELETE_FAILURE = 'Failed to delete token. Please try again.';
const OPEN_FAILURE = 'The operation failed. Please contact the Administrator.';

const textOfFailure = (failure: unknown, fallback = '') =>
  failure instanceof Refusal ? failure.message : fallback;

const isInstalled = (vendor: Vendor | undefined) => vendor?.isInstalled?.() ?? Boolean(vendor);

/** The team has one vendor only. */
const mayUse = (key: VendorKey, { user }: Situation) =>
  key === 'saltoSpace' || !isTeam(user?.user?.role);

/** The vendors that this person can use in this building, in the order of the keys. */
export const offeredVendors = (keys: readonly VendorKey[], situation: Situation) =>
  keys.flatMap((key) => {
    const vendor = VENDORS[key];
    return vendor && mayUse(key, situation) && vendor.isOffered(situation) ? [{ key, vendor }] : [];
  });

/** Those among which the login window lets choose. */
export const listedVendors = (keys: readonly VendorKey[], situation: Situation) =>
  keys.flatMap((key) => {
    const vendor = VENDORS[key];
    const isListed = vendor?.isListed ?? vendor?.isOffered;
    return vendor && mayUse(key, situation) && isListed?.(situation) ? [{ key, vendor }] : [];
  });

/** Somebody has chosen a vendor to sign in to. */
export const signInTo =
  (key: VendorKey): AsyncAction =>
  async (dispatch, getState) => {
    const vendor = VENDORS[key];
    if (!vendor || !isInstalled(vendor)) {
      dispatch(closeLoginWindow());
      const message = `${vendor?.name ?? key} is not available in this version of the app.`;
      return showMessage({ type: 'warning', message });
    }
    if (vendor.asks) loginWindow.hold(key);
    else dispatch(closeLoginWindow());

    await carryOut(
      key,
      'login',
      { dispatch, getState },
      {
        async step(run) {
          await run.wait(vendor.login(run));
          run.tell('success', 'Login successful');
        },
        onFailure: (run, failure) =>
          run.tell('warning', textOfFailure(failure, vendor.loginFailure ?? 'Login failed')),
      },
    );
  };

/** Deletes the login that the server keeps. */
async function forget({ keptAs, staysKept }: Vendor, after: 'logout' | 'refusal', run: Run) {
  if (!keptAs || staysKept?.(after, run.situation())) return;
  await run.wait(logoutKeylessRefreshToken(keptAs)).catch((cause) => {
    throw cause instanceof RequestFailure ? new Refusal(DELETE_FAILURE, { cause }) : cause;
  });
}

const restoreLogin =
  (key: VendorKey, vendor: Vendor, refreshToken: string): AsyncAction<unknown> =>
  (dispatch, getState) =>
    carryOut(
      key,
      'restore',
      { dispatch, getState },
      {
        async step(run) {
          await run.wait(vendor.restore!(run, refreshToken));
          run.tell('success', 'Login successful');
        },
        async onFailure(run, failure) {
          if (vendor.tellsFailedRestore) {
            run.tell('warning', textOfFailure(failure, vendor.loginFailure ?? 'Login failed'));
          }
          if (isTurnedDown(failure)) await forget(vendor, 'refusal', run);
        },
      },
    );

const resumeLogin =
  (key: VendorKey, vendor: Vendor): AsyncAction<unknown> =>
  (dispatch, getState) =>
    carryOut(
      key,
      'restore',
      { dispatch, getState },
      {
        step: async (run) => vendor.resume?.(run),
        onFailure: (run, failure) => run.tell('warning', textOfFailure(failure)),
      },
    );

/**
 * Signs in again wherever the person has signed in before. The vendors don't wait for each other, and
 * whoever signs in or out meanwhile isn't disturbed.
 */
export const restoreLogins =
  (keys: readonly VendorKey[]): AsyncAction =>
  async (dispatch, getState) => {
    const situation = situationOf(getState());
    const vendors = offeredVendors(keys, situation).filter(({ vendor }) => isInstalled(vendor));
    for (const { key, vendor } of vendors)
      if (vendor.resume) void dispatch(resumeLogin(key, vendor));

    const kept = vendors
      .filter(({ vendor }) => vendor.keptAs && vendor.restore)
      .map((one) => ({ ...one, isUntouched: watchVendor(one.key) }));
    const isSameSession = watchSession();
    const reading = getKeylessAuthSessions();
    await markSigningIn(reading.catch(() => {}));
    if (!isSameSession()) return;
    try {
      const sessions = await reading;
      for (const { key, vendor, isUntouched } of kept) {
        const refreshToken = getRefreshTokenByProvider(sessions, vendor.keptAs!);
        if (refreshToken && isUntouched()) void dispatch(restoreLogin(key, vendor, refreshToken));
      }
    } catch {
      if (isTeam(situation.user?.user?.role)) return;
      showMessage({ type: 'warning', message: 'Error while checking token and logging in' });
    }
  };

export const signOutOf =
  (key: VendorKey): AsyncAction =>
  async (dispatch, getState) => {
    const vendor = VENDORS[key];
    dispatch(closeLoginWindow());
    if (!vendor) return;
    await carryOut(
      key,
      'logout',
      { dispatch, getState },
      {
        async step(run) {
          await forget(vendor, 'logout', run);
          await run.wait(Promise.resolve(vendor.logout(run)));
          run.tell('success', 'Logout successful');
        },
        onFailure: (run, failure) =>
          run.tell('warning', textOfFailure(failure, 'Failed to logout. Please try again.')),
      },
    );
  };

/** Ends what the vendor remembers of somebody else. */
export const leaveQuietly =
  (key: VendorKey): AsyncAction<unknown> =>
  (dispatch, getState) =>
    carryOut(
      key,
      'logout',
      { dispatch, getState },
      { step: async (run) => VENDORS[key]?.logout(run), onFailure: () => {} },
    );

export const openDoor =
  (key: VendorKey, id: Door['id']): AsyncAction =>
  async (dispatch, getState) => {
    const vendor = VENDORS[key];
    await carryOut(
      key,
      'use',
      { dispatch, getState },
      {
        step: async (run) => run.tell('success', (await vendor?.open?.(run, id)) ?? ''),
        onFailure: (run, failure) =>
          run.tell('warning', textOfFailure(failure, vendor?.openFailure ?? OPEN_FAILURE)),
      },
    );
  };

/**
 * Opens a door with the key on the phone, or makes that ready. Tells whether it was done; rejects with
 * what the vendor's module says.
 */
export const unlockByPhone =
  (key: VendorKey, id: Door['id']): AsyncAction<boolean> =>
  async (dispatch, getState) => {
    let isDone = false;
    let failure: unknown;
    await carryOut(
      key,
      'use',
      { dispatch, getState },
      {
        async step(run) {
          const { phoneKey } = VENDORS[key] ?? {};
          if (!phoneKey) return;
          await run.wait(phoneKey.unlock(run, id));
          isDone = true;
        },
        onFailure: (_, cause) => {
          failure = cause;
        },
      },
    );
    if (failure) throw failure;
    return isDone;
  };

/** Ends when every vendor has answered. */
export const refreshDoors =
  (keys: readonly VendorKey[]): AsyncAction =>
  async (dispatch, getState) => {
    const situation = situationOf(getState());
    await Promise.all(
      offeredVendors(keys, situation).map(({ key, vendor }) =>
        carryOut(
          key,
          'use',
          { dispatch, getState },
          {
            step: async (run) => vendor.marker(situation) && vendor.refresh?.(run),
            onFailure: (run, failure) =>
              run.tell('warning', textOfFailure(failure, vendor.refreshFailure)),
          },
        ),
      ),
    );
  };
