import { RequestFailure } from '@/core/requests/failures';
import { renewal, type Tokens } from './renewal';
import type { Run } from './vendor';

const refusal = new RequestFailure('refused', { status: 401 });

/** A vendor whose access tokens serve once. It may leave the refresh token as it is. */
function startVendor(isLasting: boolean) {
  let [issued, used] = [0, 0];
  const refreshToken = () => `refresh-${isLasting ? 0 : issued}`;
  let held: Tokens = { accessToken: '0', refreshToken: refreshToken() };
  const run = {
    wait: (answer: Promise<unknown>) => answer,
    dispatch: (tokens: Tokens | null) => (held = tokens ?? held),
    keep: async () => {},
  } as unknown as Run;
  const use = async (accessToken: string) => {
    if (Number(accessToken) <= used) throw refusal;
    used = Number(accessToken);
    return null;
  };
  const { ask, restore } = renewal({
    name: 'Demo',
    keptAs: 'rently',
    held: () => held,
    renew: async (given) => {
      if (given !== refreshToken()) throw refusal;
      issued += 1;
      return { accessToken: `${issued}`, refreshToken: refreshToken() };
    },
    hold: (accessToken, refresh) => ({ accessToken, refreshToken: refresh }),
  });
  return {
    open: () => ask(run, use),
    restore: () => restore((_, accessToken) => use(accessToken))(run, 'refresh-0'),
  };
}

test.each([
  ['stays', true],
  ['changes', false],
])('a login lasts when its refresh token %s', async (_, isLasting) => {
  const { open, restore } = startVendor(isLasting);
  await open();
  await open();
  await open();
  // The server may still keep the first one.
  await restore();
  await open();
});
