import { endsWithin } from '@/core/requests/endsWithin';
import { LOOK_LIMIT } from '@/core/requests/patience';
import { onSessionEnd } from '@/core/store';
import type { KeylessProviderKey } from '../api';
import { DOORS_LIMIT } from './cloud';
import { findAccessToken, findNewerToken, holdToken, newestToken } from './keptLogins';
import {
  endedLogin,
  isTurnedDown,
  LoginEnded,
  NO_ANSWER,
  Refusal,
  textOfFailure,
  type Run,
} from './vendor';

export type Tokens = { accessToken: string; refreshToken: string };

type Cloud = {
  /** The vendor, as people know it. */
  name: string;
  keptAs: KeylessProviderKey;
  /** What the store holds. */
  held: (run: Run) => { accessToken: string | null };
  renew: (refreshToken: string) => Promise<Tokens>;
  /** The action that stores a new one. */
  hold: (accessToken: string) => unknown;
};

type Load = (run: Run, accessToken: string) => Promise<unknown>;

/** The tokens of a vendor's cloud. Only here a refresh token is spent, and only when it has to be. */
export function renewal({ name, keptAs, held, renew, hold }: Cloud) {
  /**
   * The renewal under way: whoever comes meanwhile waits for it, too. Some vendors take a token that
   * comes twice for a stolen one, and end the login.
   */
  let current: Promise<Tokens> | null = null;
  /** The newest one, also when nobody waits for it any more. Its answer may hold the only good token. */
  let unanswered: Promise<Tokens> | null = null;
  onSessionEnd(() => {
    current = null;
    unanswered = null;
  });

  const newest = () => newestToken(keptAs) ?? '';

  async function renewNow(run: Run, earlier?: Promise<Tokens> | null): Promise<Tokens> {
    const refreshToken = newest();
    try {
      const tokens = await renew(refreshToken);
      const { accessToken } = tokens;
      await run.keep(tokens.refreshToken, { accessToken, spent: refreshToken });
      run.dispatch(hold(accessToken));
      return tokens;
    } catch (cause) {
      if (!isTurnedDown(cause)) throw cause;
      // The one before may have spent it.
      const late = await earlier?.catch(() => null);
      if (late) return late;
      const newer = await findNewerToken(keptAs, refreshToken);
      // Meanwhile there is a new login, or the next person's.
      if (newest() !== refreshToken) throw cause;
      if (!newer) throw new LoginEnded(endedLogin(name), { cause });
      holdToken(keptAs, newer);
      return renewNow(run);
    }
  }

  /** Keeps the doors shut no longer than a door takes to answer. Then the next press tries again. */
  function begin(run: Run) {
    const renewing = renewNow(run, unanswered);
    const end = () => {
      if (unanswered === renewing) unanswered = null;
    };
    unanswered = renewing;
    renewing.then(end, end);
    const awaited: Promise<Tokens> = endsWithin(DOORS_LIMIT, renewing).finally(() => {
      if (current === awaited) current = null;
    });
    return awaited;
  }

  /** Gives an access token in place of one that is missing or was refused. */
  async function renewed(run: Run, refused: string | null) {
    const { accessToken } = held(run);
    if (accessToken && accessToken !== refused) return accessToken;
    current ??= begin(run);
    // What comes too late for this press serves the next one.
    const taken = current.then((tokens) => {
      run.dispatch(hold(tokens.accessToken));
      return tokens.accessToken;
    });
    return run.wait(endsWithin(LOOK_LIMIT, taken)).catch((cause) => {
      // What the token is for hasn't been asked yet.
      throw isTurnedDown(cause) ? cause : new Refusal(textOfFailure(cause, NO_ANSWER), { cause });
    });
  }

  /** At a start of the app the last one may still be good. */
  const findKept = async (run: Run) =>
    run.isRestore ? run.wait(findAccessToken(run.situation().user?.user?.id, keptAs)) : null;

  /** Asks for something with the token that is held and, when that is refused, with a new one. */
  async function ask<Answer>(run: Run, request: (accessToken: string) => Promise<Answer>) {
    const accessToken = held(run).accessToken ?? (await findKept(run)) ?? null;
    if (accessToken) {
      try {
        const answer = await request(accessToken);
        if (!held(run).accessToken) run.dispatch(hold(accessToken));
        return answer;
      } catch (failure) {
        // A door that gave no answer may be open, so it isn't asked again.
        if (!isTurnedDown(failure)) throw failure;
      }
    }
    return request(await renewed(run, accessToken));
  }

  return {
    ask,
    renewed,

    /** Signs in with the tokens that a login has given, once the doors are there. */
    async enter(run: Run, { accessToken, refreshToken }: Tokens, load: Load) {
      const doors = await run.wait(load(run, accessToken));
      run.dispatch(hold(accessToken));
      run.dispatch(doors);
      await run.keep(refreshToken, { accessToken });
    },

    /** Loads the doors of somebody whose login is kept. */
    restore: (load: Load) => (run: Run) =>
      ask(run, async (accessToken) => run.dispatch(await run.wait(load(run, accessToken)))),
  };
}
