import { act, screen } from '@testing-library/react-native';
import { store } from '@/shell/store';
import { leaveApp, openScreen } from '@/testing/openScreen';
import { press, see } from '@/testing/person';
import { startSandbox } from '@/testing/sandbox';
import {
  setButterflymxAccessDoors,
  setButterflymxAccesses,
  setButterflymxCalls,
} from '../state/keylessAccess';

beforeEach(() => void startSandbox());
afterEach(leaveApp);

/** In Chicago it is still the evening of the fourth. */
const NIGHT = '2024-03-05T02:00:00Z';

test('calls and door releases are told by the clock of the building', async () => {
  await openScreen('resident', 'KeylessActivityHistory');
  await see("You don't have any calls yet");

  const seconds = Date.parse(NIGHT) / 1000;
  const release = { release_method: 'qr', door_release_type: 'front_door', logged_at: NIGHT };
  await act(() => {
    store.dispatch(
      setButterflymxCalls([
        { doorName: 'Gate', action: 'missedCall', date: seconds },
        { doorName: 'Garage', action: 'hungUp', date: String(seconds) },
      ]),
    );
    store.dispatch(
      setButterflymxAccessDoors([{ id: '7', type: 'panels', attributes: { name: 'Lobby' } }]),
    );
    store.dispatch(
      setButterflymxAccesses([
        { id: '1', attributes: release, relationships: { device: { data: { id: '7' } } } },
        { id: '2', attributes: {} },
      ]),
    );
  });
  await see('Missed Call');
  expect(screen.getAllByText('Mar 4, 2024')).toHaveLength(2);

  await press('Access', 'tab');
  await press(/Lobby/);
  await see('Open method: QR Code');
  await see('Logged at: Mar 4, 2024 08:00 PM');
});
