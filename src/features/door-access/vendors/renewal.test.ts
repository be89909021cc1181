import { RequestFailure } from '@/core/requests/failures';
import { startDoors } from '@/testing/doors';
import { signInAs } from '@/testing/signInAs';
import { saveKeylessRefreshToken } from '../api';
import { holdToken, newestToken } from './keptLogins';
import { renewal } from './renewal';
import type { Run } from './vendor';

const refusal = new RequestFailure('refused', { status: 401 });

/** A vendor whose access tokens serve once. It may leave the refresh token as it is. */
function startVendor(isLasting: boolean) {
  let [issued, used] = [0, 0];
  const refreshToken = () => `refresh-${isLasting ? 0 : issued}`;
  let held: { accessToken?: string } = {};
  holdToken('rently', refreshToken());
  const run = {
    wait: (answer: Promise<unknown>) => answer,
    dispatch: (token: typeof held) => (held = token),
    keep: async (token: string) => holdToken('rently', token),
  } as unknown as Run;
  const renew = jest.fn(async (given: string) => {
    if (given !== refreshToken()) throw refusal;
    issued += 1;
    return { accessToken: `${issued}`, refreshToken: refreshToken() };
  });
  const { ask } = renewal({
    name: 'Demo',
    keptAs: 'rently',
    held: () => ({ accessToken: held.accessToken ?? null }),
    renew,
    hold: (accessToken) => ({ accessToken }),
  });
  const open = () =>
    ask(run, async (accessToken) => {
      if (Number(accessToken) <= used) throw refusal;
      used = Number(accessToken);
    });
  return { open, renew };
}

test.each([
  ['stays', true],
  ['changes', false],
])('a login lasts when its refresh token %s', async (_, isLasting) => {
  const { open } = startVendor(isLasting);
  await open();
  await open();
  await open();
});

test('a login that is made while a refused one is being looked after stays', async () => {
  const sandbox = startDoors();
  await signInAs('resident');
  await saveKeylessRefreshToken('rently', 'older');
  const { open, renew } = startVendor(false);
  renew.mockRejectedValueOnce(refusal);
  sandbox.next({ path: '/api/keyless/auth', delay: 100 });
  const opening = expect(open()).rejects.toBe(refusal);
  await new Promise((resolve) => setTimeout(resolve, 50));
  holdToken('rently', 'new');
  await opening;
  expect(newestToken('rently')).toBe('new');
});

test.each([
  ['a slow vendor is asked once', 15, 11, 1],
  ['an answer that nobody waits for any more still opens the door', 28, 21, 2],
  ['a renewal that is lost keeps the door shut for 21 seconds at most', Infinity, 21, 2],
])('%s', async (_, seconds, secondPress, count) => {
  startDoors();
  jest.useFakeTimers();
  const { open, renew } = startVendor(false);
  const answer = renew.getMockImplementation()!;
  renew.mockImplementationOnce(async (given) => {
    if (seconds === Infinity) return new Promise<never>(() => {});
    const tokens = await answer(given);
    await new Promise((resolve) => setTimeout(resolve, seconds * 1000));
    return tokens;
  });
  const first = expect(open()).rejects.toThrow('There was no answer.');
  await jest.advanceTimersByTimeAsync(secondPress * 1000);
  await first;
  const second = open();
  await jest.advanceTimersByTimeAsync(8000);
  await second;
  expect(renew).toHaveBeenCalledTimes(count);
  expect(newestToken('rently')).toBe('refresh-1');
  jest.useRealTimers();
});
