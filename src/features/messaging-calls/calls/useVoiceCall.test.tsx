import { act, renderHook, waitFor } from '@testing-library/react-native';
import { getVoiceClient } from '@/platform/voice';
import { endMessaging, startMessaging } from '@/testing/messaging';
import { useVoiceCall } from './useVoiceCall';

afterEach(endMessaging);

const MAYA = 101;

test('a call rings at the resident, stays muted when it is answered, and ends for both', async () => {
  const { world } = await startMessaging('staff');
  const { lines } = world.messaging.calls;
  const onEnd = jest.fn();
  const { result, unmount } = await renderHook(() => useVoiceCall({ clientId: MAYA, onEnd }));
  await act(() => result.current.toggleMute());
  const ringing = await waitFor(() => {
    const found = lines.callOf(world.messaging.person(1));
    if (!found) throw new Error('It does not ring yet');
    return found;
  });
  await act(() => lines.answer(ringing.id));
  await waitFor(() => expect(result.current.status).toBe('connected'));
  const [call] = (await (await getVoiceClient())?.getCalls())?.values() ?? [];
  expect(call?.isMuted()).toBe(true);

  await act(() => lines.end(ringing.id));
  await waitFor(() => expect(onEnd).toHaveBeenCalledTimes(1));
  await unmount();
});

test('a call that connects after its screen was left is hung up; a failed one says why', async () => {
  const { world, next } = await startMessaging('staff');
  const { lines } = world.messaging.calls;
  const screen = await renderHook(() => useVoiceCall({ clientId: MAYA, onEnd: () => {} }));
  await screen.unmount();
  await waitFor(() => expect(world.messaging.calls.list(1)[0]).toMatchObject({ clientId: MAYA }));
  expect(lines.callOf(world.messaging.person(1))).toBeUndefined();

  next({ path: '/api/twilio-voice', status: 409, message: 'The line is out of order.' });
  const onEnd = jest.fn();
  const { result, unmount } = await renderHook(() => useVoiceCall({ clientId: MAYA, onEnd }));
  await waitFor(() => expect(result.current.error).toBe('The line is out of order.'));
  await act(() => result.current.hangUp());
  expect(onEnd).toHaveBeenCalled();
  await unmount();
});
