import { act, renderHook, waitFor } from '@testing-library/react-native';
import { getVoiceClient, type VoiceCall } from '@/platform/voice';
import { endMessaging, startMessaging } from '@/testing/messaging';
import { useVoiceCall } from './useVoiceCall';

afterEach(endMessaging);

/** Client records, and the accounts behind them. */
const MAYA = { clientId: 101, account: 1 };
const AMARA = { clientId: 116, account: 16 };

async function startCalls() {
  const { world, next, requests } = await startMessaging('staff');
  const { calls } = world.messaging;
  const { lines } = calls;
  const callOf = ({ account }: typeof MAYA) => lines.callOf(world.messaging.person(account));
  const ringing = (resident: typeof MAYA) =>
    waitFor(() => {
      const call = callOf(resident);
      if (!call) throw new Error('It does not ring yet');
      return call.id;
    });
  const open = (clientId: number, onEnd = () => {}) =>
    renderHook(() => useVoiceCall({ clientId, onEnd }));
  return { next, requests, lines, calls, callOf, ringing, open };
}

const ownCalls = async (): Promise<VoiceCall[]> => [
  ...((await (await getVoiceClient())?.getCalls())?.values() ?? []),
];

test('a call stays muted when it is answered, waits for a second one, and ends for both', async () => {
  const { lines, ringing, open } = await startCalls();
  const onEnd = jest.fn();
  const { result, unmount } = await open(MAYA.clientId, onEnd);
  await act(() => result.current.toggleMute());
  const id = await ringing(MAYA);
  await act(() => lines.answer(id));
  await waitFor(async () => expect((await ownCalls())[0].isMuted()).toBe(true));

  const second = await open(AMARA.clientId);
  await ringing(AMARA);
  const [first] = await ownCalls();
  await waitFor(() => expect(first.isOnHold()).toBe(true));
  await second.unmount();
  expect(first.isOnHold()).toBe(false);

  await act(() => lines.end(id));
  await waitFor(() => expect(onEnd).toHaveBeenCalledTimes(1));
  await unmount();
});

test('whoever leaves while it connects has hung up, or has not even rung', async () => {
  const { next, requests, callOf, calls, open } = await startCalls();
  next({ path: '/api/twilio-voice', delay: 50 });
  await (await open(AMARA.clientId)).unmount();

  next({ path: '/sandbox/messaging/voice/connect', delay: 50 });
  await (await open(MAYA.clientId)).unmount();
  await waitFor(() => expect(calls.list(1)[0]).toMatchObject({ clientId: MAYA.clientId }));
  expect(callOf(MAYA)).toBeUndefined();
  expect(requests.filter(({ url }) => url.endsWith('voice/connect'))).toHaveLength(1);
});

test('a call that fails says why', async () => {
  const { next, open } = await startCalls();
  next({ path: '/api/twilio-voice', status: 409, message: 'The line is out of order.' });
  const { result, unmount } = await open(MAYA.clientId);
  await waitFor(() => expect(result.current.error).toBe('The line is out of order.'));
  await unmount();
});

test('a phone that does not place the call keeps nobody waiting, and places none later', async () => {
  const { open } = await startCalls();
  const voice = await getVoiceClient();
  if (!voice) throw new Error('There is no voice client');
  const late = { disconnect: jest.fn(async () => {}) } as Partial<VoiceCall>;
  let place = (_call: VoiceCall) => {};
  const placing = new Promise<VoiceCall>((resolve) => (place = resolve));
  const connect = jest.spyOn(voice, 'connect').mockReturnValueOnce(placing);

  jest.useFakeTimers({ doNotFake: ['queueMicrotask', 'nextTick', 'setImmediate'] });
  const { result, unmount } = await open(MAYA.clientId);
  await waitFor(() => expect(connect).toHaveBeenCalled());
  await act(() => jest.advanceTimersByTimeAsync(20_000));
  expect(result.current.error).toBe('This took too long.');
  await act(() => place(late as VoiceCall));
  expect(late.disconnect).toHaveBeenCalled();
  await unmount();
  jest.useRealTimers();
});
