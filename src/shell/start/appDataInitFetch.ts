import { getBuildingData } from '@/core/building/state';
import { config } from '@/core/config';
import { askAgain } from '@/core/requests/askAgain';
import { failureText, textOf } from '@/core/requests/failures';
import { followUp } from '@/core/requests/followUp';
import { loadBuilding, loadUser } from '@/core/session/loadUser';
import { isPlaySession, readRole } from '@/core/session/sessionKeys';
import { watchSession } from '@/core/store';
import { store } from '../store';

/**
 * How the start goes. 0: the first screen has all that it needs. 30000: something is missing, for
 * which the app waits that many milliseconds at most. A text: the app shows without it and says so,
 * or signs out somebody who was deactivated.
 */
export type StartReport = number | string;

const LOADED: StartReport = 0;
const INCOMPLETE: StartReport = 30_000;

export const NOT_ALL = 'Failed to retrieve all data. Please try again later.';
const NO_SERVER = 'Could not connect to the server. Please try again later.';

export const isUserDeactivatedFromBuilding = (reason: unknown): reason is string =>
  typeof reason === 'string' && reason.includes('User deactivated');

const loads = {
  user: (role: string) => store.dispatch(loadUser(role)),
  building: (role: string) => store.dispatch(loadBuilding(role)),
};
type Part = keyof typeof loads;

/** What the first screen of each role needs. The managers' record is that of their sign-in. */
const NEEDED: Partial<Record<string, Part[]>> = {
  Client: ['user', 'building'],
  Staff: ['user', 'building'],
  Trainer: ['user'],
  Valet: ['user'],
  PropertyManager: ['building'],
  ShiftManager: ['building'],
};

/**
 * Loads what the role needs before its first screen. Whatever fails is asked for again until it is
 * there, so a later report may better an earlier one. Whoever was signed out meanwhile gets none.
 */
export async function appDataInitFetch(
  report: (result: StartReport) => void,
  isWanted = () => true,
) {
  const isSameSession = watchSession();
  const isCurrent = () => isSameSession() && isWanted();
  const tell = (result: StartReport) => isCurrent() && report(result);

  /** Ends when all is there. What is missing after the first try is told. */
  async function load(role: string, parts: Part[], onMissing: (missing: Part[]) => void) {
    const missing: Part[] = [];
    const ask = async (part: Part) => {
      try {
        await loads[part](role);
      } catch (failure) {
        const reason = textOf(failure);
        if (isUserDeactivatedFromBuilding(reason)) tell(reason);
        throw failure;
      }
    };
    await Promise.all(parts.map((part) => ask(part).catch(() => missing.push(part))));
    if (missing.length === 0) return;
    onMissing(missing);
    await Promise.all(missing.map((part) => askAgain(() => ask(part), isCurrent)));
  }

  try {
    if (await isPlaySession()) {
      followUp('The leisure building could not be loaded', () => store.dispatch(getBuildingData()));
      return tell(LOADED);
    }
    if (!config.CUSTOM_LOGIN_FUNCTIONALITY && config.VISITORS_APP_SALTO_SPACE) return tell(LOADED);

    const role = await readRole();
    if (!role) throw new Error('No role');
    await load(role, NEEDED[role] ?? [], (missing) => {
      if (!missing.includes('user')) tell(INCOMPLETE);
      else tell(role === 'Client' ? NOT_ALL : NO_SERVER);
    });
    tell(LOADED);
  } catch (failure) {
    tell(failureText(failure, NO_SERVER));
  }
}
