import { act, screen, waitFor } from '@testing-library/react-native';
import { NativeModules } from 'react-native';
import { NavigationService } from '@/core/navigation';
import { logout } from '@/core/session/actions';
import { callLine } from '@/platform/callLine';
import { Emitter } from '@/platform/emitter';
import { storage } from '@/platform/storage';
import {
  getVoiceClient,
  type InviteEvents,
  type VoiceCall,
  type VoiceCallInvite,
} from '@/platform/voice';
import { logoutOnUpdate } from '@/shell/start/storedSession';
import { store } from '@/shell/store';
import { endMessaging, startChats } from '@/testing/messaging';
import { openScreen } from '@/testing/openScreen';
import { press, see } from '@/testing/person';
import { signInAs } from '@/testing/signInAs';

afterEach(endMessaging);

async function start() {
  const { world, next } = startChats();
  await openScreen('staff', 'APP_STAFF_HOME_PAGE');
  const { messaging } = world;
  const { calls } = messaging;
  return {
    next,
    calls,
    lines: calls.lines,
    maya: messaging.person(1),
    amara: messaging.person(16),
  };
}
const expectOnTop = (name: string) =>
  waitFor(() => expect(NavigationService.topScreen()).toBe(name));

test('calls of residents open their screens, and each end closes its own', async () => {
  const hide = jest.fn();
  NativeModules.CallWindow = { hide };
  const { lines, maya, amara } = await start();
  const first = lines.start(maya);
  await see('+13125550101');
  await press('Accept');
  await waitFor(() => expect(first.state).toBe('connected'));
  const second = lines.start(amara);
  await see('+17735550116');
  await press('Accept');
  await waitFor(() => expect(second.state).toBe('connected'));

  // The one below ends first.
  await act(() => lines.end(first.id));
  await expectOnTop('APP_CALL_SCREEN');
  expect(second.state).toBe('connected');
  // A notice may open something above it, and from there leads no menu. A locked phone hides it.
  expect(hide).not.toHaveBeenCalled();
  await act(() => NavigationService.push('ChatRooms'));
  expect(hide).toHaveBeenCalledTimes(1);
  await press('Back');
  await press('Hang up');
  await expectOnTop('APP_STAFF_HOME_PAGE');
  await waitFor(() => expect(second.state).toBe('disconnected'));
});

test('a caller who hangs up while the screen opens leaves no ringing behind', async () => {
  startChats();
  const voice = await getVoiceClient();
  if (!voice) throw new Error('There is no voice client');
  const invite = Object.assign(new Emitter<InviteEvents>(), {
    getFrom() {
      queueMicrotask(() => invite.emit('cancelled'));
      return '+13125550101';
    },
    reject: async () => {},
  });
  const invites = new Map([['1', invite as unknown as VoiceCallInvite]]);
  jest.spyOn(voice, 'getCallInvites').mockResolvedValue(invites);
  const push = jest.spyOn(NavigationService, 'push');
  await start();
  await waitFor(() => expect(push).toHaveBeenCalled());
  await expectOnTop('APP_STAFF_HOME_PAGE');
});

test('whoever signs out while it rings has declined', async () => {
  const { calls, lines, maya } = await start();
  const call = lines.start(maya);
  await see('+13125550101');
  await endMessaging();
  await waitFor(() => expect(call.state).toBe('disconnected'));
  expect(calls.canSpeak(maya)).toBe(true);
});

test('a phone that an earlier start has registered stops ringing, also when the start signs out', async () => {
  startChats();
  const voice = await getVoiceClient();
  if (!voice) throw new Error('There is no voice client');
  const unregister = jest.spyOn(voice, 'unregister');
  await signInAs('staff');
  await callLine.open('');
  await storage.setItem('storeVersion', '4.0.0');
  await logoutOnUpdate();
  await waitFor(() => expect(unregister).toHaveBeenCalledTimes(1));
  expect(await callLine.isOpen()).toBe(false);
});

test('a deactivated colleague’s phone leaves the line with its last token, and declines until then', async () => {
  startChats();
  const voice = await getVoiceClient();
  if (!voice) throw new Error('There is no voice client');
  const register = jest.spyOn(voice, 'register');
  const unregister = jest.spyOn(voice, 'unregister').mockRejectedValue(new Error('Too late'));
  const { next, lines, maya } = await start();
  await waitFor(() => expect(register).toHaveBeenCalledTimes(1));

  next({ path: '/api/twilio-voice/maintenance-token', status: 403, message: 'User deactivated' });
  await act(() => store.dispatch(logout()));
  await waitFor(() => expect(unregister).toHaveBeenCalledWith(register.mock.calls[0][0]));
  const call = lines.start(maya);
  await waitFor(() => expect(call.state).toBe('disconnected'));
});

test('a call that was answered on the locked phone opens once, with the caller’s number', async () => {
  const from = '+13125550101';
  const call = {
    getState: () => 'connected',
    getFrom: () => from,
    getTo: () => 'client:staff',
    on: () => {},
    hold: async () => {},
    disconnect: async () => {},
  } as unknown as VoiceCall;
  // An iPhone lists its invite, too, for as long as the call lasts.
  const invite = { getFrom: () => from, on: () => {}, reject: async () => {} };
  const invites = new Map([['1', invite as unknown as VoiceCallInvite]]);
  startChats();
  const voice = await getVoiceClient();
  if (!voice) throw new Error('There is no voice client');
  let tell = (_calls: Map<string, VoiceCall>) => {};
  jest.spyOn(voice, 'getCalls').mockReturnValue(new Promise((resolve) => (tell = resolve)));
  jest.spyOn(voice, 'getCallInvites').mockResolvedValue(invites);

  await start();
  await act(() => tell(new Map([['1', call]])));
  await expectOnTop('APP_CALL_SCREEN');
  expect(await screen.findByTestId('residentPhone')).toHaveTextContent(from);
});
