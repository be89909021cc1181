import { act, waitFor } from '@testing-library/react-native';
import { NavigationService } from '@/core/navigation';
import { endMessaging, startChats } from '@/testing/messaging';
import { openScreen } from '@/testing/openScreen';
import { press, see } from '@/testing/person';

afterEach(endMessaging);

async function start() {
  const { messaging } = startChats().world;
  await openScreen('staff', 'APP_STAFF_HOME_PAGE');
  const { calls } = messaging;
  return { calls, lines: calls.lines, maya: messaging.person(1), amara: messaging.person(16) };
}
const expectOnTop = (name: string) =>
  waitFor(() => expect(NavigationService.topScreen()).toBe(name));

test('calls of residents open their screens, and each end closes its own', async () => {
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
  // A notice may open something above it, and from there leads no menu.
  await act(() => NavigationService.push('ChatRooms'));
  await press('Back');
  await press('Hang up');
  await expectOnTop('APP_STAFF_HOME_PAGE');
  await waitFor(() => expect(second.state).toBe('disconnected'));
});

test('whoever signs out while it rings has declined', async () => {
  const { calls, lines, maya } = await start();
  const call = lines.start(maya);
  await see('+13125550101');
  await endMessaging();
  await waitFor(() => expect(call.state).toBe('disconnected'));
  expect(calls.canSpeak(maya)).toBe(true);
});
