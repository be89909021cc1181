import { isTurnedDown, type Run } from './vendor';

export type Tokens = { accessToken: string; refreshToken: string };

type Cloud = {
  /** What the store holds. */
  held: (run: Run) => { accessToken: string | null; refreshToken: string | null };
  renew: (refreshToken: string) => Promise<Tokens>;
  /** The action that stores new ones. */
  hold: (accessToken: string, refreshToken: string) => unknown;
};

type Load = (run: Run, accessToken: string) => Promise<unknown>;

/** The tokens of a vendor's cloud, which expire while somebody is signed in. */
export function renewal({ held, renew, hold }: Cloud) {
  /** A refresh token may serve only once, so whoever needs a new one at the same moment shares it. */
  const running = new Map<string, Promise<Tokens>>();

  /** Gives the new access token. */
  async function renewFor(run: Run, refreshToken: string) {
    const answer = running.get(refreshToken) ?? renew(refreshToken);
    running.set(refreshToken, answer);
    try {
      const tokens = await run.wait(answer);
      run.dispatch(hold(tokens.accessToken, tokens.refreshToken));
      await run.keep(tokens.refreshToken);
      return tokens.accessToken;
    } finally {
      running.delete(refreshToken);
    }
  }

  /** Signs in with new tokens, once `load` has given the action that stores the doors. */
  async function enter(run: Run, { accessToken, refreshToken }: Tokens, load: Load) {
    // The kept token has served its turn, whatever comes now.
    if (run.isRestore) await run.keep(refreshToken);
    const doors = await run.wait(load(run, accessToken));
    run.dispatch(hold(accessToken, refreshToken));
    run.dispatch(doors);
    if (!run.isRestore) await run.keep(refreshToken);
  }

  /** Signs in again with the refresh token that the server keeps. */
  const restore = (load: Load) => async (run: Run, refreshToken: string) =>
    enter(run, await run.wait(renew(refreshToken)), load);

  /** Asks for something with the token that is held and, when that is refused, with a new one. */
  async function ask<Answer>(run: Run, request: (accessToken: string) => Promise<Answer>) {
    const { accessToken, refreshToken } = held(run);
    try {
      return await request(accessToken ?? '');
    } catch (failure) {
      // A door that gave no answer may be open, so it isn't asked again.
      if (!refreshToken || !isTurnedDown(failure)) throw failure;
      return request(await renewFor(run, refreshToken));
    }
  }

  return { enter, restore, renewFor, ask };
}
