import { onSessionEnd, watchSession } from '@/core/store';
import { getKeylessAuthSessions, getRefreshTokenByProvider, type KeylessProviderKey } from '../api';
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
  held: (run: Run) => { accessToken: string | null; refreshToken: string | null };
  renew: (refreshToken: string) => Promise<Tokens>;
  /** The action that stores new ones. */
  hold: (accessToken: string, refreshToken: string) => unknown;
};

type Load = (run: Run, accessToken: string) => Promise<unknown>;

/** The tokens of a vendor's cloud, which expire while somebody is signed in. */
export function renewal({ name, keptAs, held, renew, hold }: Cloud) {
  /**
   * What each refresh token was exchanged for. It serves only once, so whoever else comes with it, now
   * or later, gets the same.
   */
  const exchanged = new Map<string, Promise<Tokens>>();
  onSessionEnd(() => exchanged.clear());

  async function exchangeNow(run: Run, refreshToken: string) {
    const isSameSession = watchSession();
    const tokens = await renew(refreshToken).catch(async (failure) => {
      if (!isTurnedDown(failure) || !isSameSession()) throw failure;
      // The person's other phone may have renewed the login that both share.
      const kept = getRefreshTokenByProvider(await getKeylessAuthSessions(), keptAs);
      if (!kept || kept === refreshToken || !isSameSession()) throw failure;
      return renew(kept);
    });
    void run.keep(tokens.refreshToken).catch(() => {});
    return tokens;
  }

  async function exchange(run: Run, refreshToken: string): Promise<Tokens> {
    const known = exchanged.get(refreshToken);
    if (known) {
      const tokens = await run.wait(known);
      // Those may be spent, too.
      return exchanged.has(tokens.refreshToken) ? exchange(run, tokens.refreshToken) : tokens;
    }
    const answer = exchangeNow(run, refreshToken);
    exchanged.set(refreshToken, answer);
    const forget = () => exchanged.delete(refreshToken);
    // Some vendors leave the refresh token as it is, and it serves again.
    answer.then((tokens) => tokens.refreshToken === refreshToken && forget(), forget);
    return run.wait(answer);
  }

  const store = (run: Run, { accessToken, refreshToken }: Tokens) =>
    run.dispatch(hold(accessToken, refreshToken));

  /** Asks with these tokens and, when they are refused, with new ones. */
  async function askWith<Answer>(
    run: Run,
    tokens: Tokens,
    request: (tokens: Tokens) => Promise<Answer>,
  ) {
    try {
      return await request(tokens);
    } catch (failure) {
      // A door that gave no answer may be open, so it isn't asked again.
      if (!tokens.refreshToken || !isTurnedDown(failure)) throw failure;
      return request(await renewFor(run, tokens.refreshToken));
    }
  }

  /** Gives new tokens, for whoever is signed in. */
  async function renewFor(run: Run, refreshToken: string) {
    const tokens = await exchange(run, refreshToken).catch((cause) => {
      // What the tokens are for hasn't been asked yet.
      if (!isTurnedDown(cause)) throw new Refusal(textOfFailure(cause, NO_ANSWER), { cause });
      throw new LoginEnded(endedLogin(name), { cause });
    });
    store(run, tokens);
    return tokens;
  }

  /** Signs in with new tokens, once `load` has given the action that stores the doors. */
  async function enter(run: Run, tokens: Tokens, load: Load) {
    const doors = await run.wait(load(run, tokens.accessToken));
    store(run, tokens);
    run.dispatch(doors);
  }

  return {
    renewFor,

    /** Signs in with the tokens that a login has given. */
    async enter(run: Run, tokens: Tokens, load: Load) {
      await enter(run, tokens, load);
      await run.keep(tokens.refreshToken);
    },

    /** Signs in again with the refresh token that the server keeps. */
    restore: (load: Load) => async (run: Run, refreshToken: string) =>
      askWith(run, await exchange(run, refreshToken), (tokens) => enter(run, tokens, load)),

    /** Asks for something with the token that is held and, when that is refused, with a new one. */
    ask<Answer>(run: Run, request: (accessToken: string) => Promise<Answer>) {
      const { accessToken, refreshToken } = held(run);
      const tokens = { accessToken: accessToken ?? '', refreshToken: refreshToken ?? '' };
      return askWith(run, tokens, ({ accessToken: token }) => request(token));
    },
  };
}
