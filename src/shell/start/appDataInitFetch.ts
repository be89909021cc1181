import { getBuildingData } from '@/core/building/state';
import { config } from '@/core/config';
import { showMessage } from '@/core/flashMessage';
import { textOf } from '@/core/requests/failures';
import { followUp } from '@/core/requests/followUp';
import { getUserData } from '@/core/session/api';
import { isPlaySession, readRole } from '@/core/session/sessionKeys';
import { setUser } from '@/core/session/state';
import { watchSession } from '@/core/store';
import { getNotificationsData } from '@/features/home-building/data/getNotificationsData';
import { loadRewards } from '@/features/loyalty-rewards/state/rewards';
import { store } from '../store';

/**
 * How the start went: 0 shows the app now; 30000 shows it after so many milliseconds, with a
 * warning; a text shows it now, with a warning, or signs out somebody who was deactivated.
 */
export type StartReport = number | string;

const LOADED: StartReport = 0;
const INCOMPLETE: StartReport = 30_000;

export const isUserDeactivatedFromBuilding = (reason: unknown): reason is string =>
  typeof reason === 'string' && reason.includes('User deactivated');

/** A failure must not pass for the report that everything is there. */
const reasonOf = (failure: unknown) => textOf(failure) || 'Something went wrong.';

const reasonsOf = (outcomes: PromiseSettledResult<unknown>[]) =>
  outcomes.flatMap((outcome) => (outcome.status === 'rejected' ? [reasonOf(outcome.reason)] : []));

async function loadUser(role: string) {
  const isCurrent = watchSession();
  const { data } = await getUserData(role);
  if (isCurrent()) store.dispatch(setUser(data));
}

async function loadForResident(): Promise<StartReport> {
  const outcomes = await Promise.allSettled([
    store.dispatch(getNotificationsData()),
    store.dispatch(getBuildingData()),
    loadUser('Client'),
    store.dispatch(loadRewards()),
  ]);
  const reasons = reasonsOf(outcomes);
  const deactivation = reasons.find(isUserDeactivatedFromBuilding);
  if (deactivation) return deactivation;
  const [, , user, rewards] = outcomes;
  // Without these two the wait would bring nothing more.
  if (user.status === 'rejected') return reasonOf(user.reason);
  if (rewards.status === 'rejected') return reasonOf(rewards.reason);
  return reasons.length ? INCOMPLETE : LOADED;
}

async function loadBuilding(): Promise<StartReport> {
  const [reason] = reasonsOf(await Promise.allSettled([store.dispatch(getBuildingData())]));
  if (!reason) return LOADED;
  return isUserDeactivatedFromBuilding(reason) ? reason : INCOMPLETE;
}

async function loadForRole(role: string): Promise<StartReport> {
  switch (role) {
    case 'Client':
      return loadForResident();
    case 'Staff':
      await loadUser(role);
      return loadBuilding();
    case 'Trainer':
    case 'Valet':
      await loadUser(role);
      return LOADED;
    case 'PropertyManager':
    case 'ShiftManager':
      return loadBuilding();
    default:
      throw new Error('Unknown role');
  }
}

/** Loads what the role needs before its first screen. It always reports to whoever is still signed in, and never throws. */
export async function appDataInitFetch(report: (result: StartReport) => void) {
  const isCurrent = watchSession();
  try {
    if (await isPlaySession()) {
      followUp('The leisure building could not be loaded', () => store.dispatch(getBuildingData()));
      return report(LOADED);
    }
    if (!config.CUSTOM_LOGIN_FUNCTIONALITY && config.VISITORS_APP_SALTO_SPACE) {
      return report(LOADED);
    }
    const role = await readRole();
    if (!role) throw new Error('No role');
    report(await loadForRole(role));
  } catch (failure) {
    // Whoever was signed out meanwhile has been told why.
    if (!isCurrent()) return;
    const message =
      failure instanceof Error && failure.message
        ? failure.message
        : 'Could not connect to the server. Please try again later.';
    showMessage({ type: 'warning', message });
    report(reasonOf(failure));
  }
}
