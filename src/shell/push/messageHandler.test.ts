import { act } from '@testing-library/react-native';
import { NavigationService } from '@/core/navigation';
import { guardUnsaved } from '@/core/navigation/unsaved';
import { leaveApp, openScreen } from '@/testing/openScreen';
import { startSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { store } from '../store';
import { messageHandler } from './messageHandler';

const navigate = jest.fn();
const tap = async (data?: Record<string, string>) => {
  navigate.mockClear();
  await messageHandler({ messageId: 'm1', data }, { navigate, dispatch: store.dispatch });
  return navigate.mock.calls;
};

beforeAll(async () => {
  startSandbox();
  await signInAs('resident');
});

test.each<[Record<string, string> | undefined, unknown[]]>([
  [{ conversationSid: 'c1' }, [['ChatRooms'], ['ChatRoom', { conversationUniqueName: 'c1' }]]],
  [
    { maintenanceId: '4', groupId: '3', postId: '8' },
    [['GroupPostView', { post: { groupId: 3, id: 8 }, notificationId: 'm1' }]],
  ],
  [{ groupId: 'x', postId: '8' }, [['Portal']]],
  [{ checklistId: '1' }, [['Tasks']]],
  [{ isValet: 'false' }, [['APP_VALET_REQUESTS']]],
  [{ maintenanceId: '4' }, [['RequestMaintenance', { viewMode: 'default', maintenanceId: '4' }]]],
  [{ packageId: '6' }, [['PreviewPackage', { packageId: '6' }]]],
  [
    { licensePlate: 'AB 12' },
    [['APP_VALET_VEHICLE_PROFILE', { vehicleLicensePlate: 'AB 12', isParkingMode: true }]],
  ],
  [{ isPackages: 'true' }, [['APP_PACKAGES_PENDING']]],
  [{ eventId: '2', checklistId: '' }, [['Calendar']]],
  [{ unheardOf: '1' }, [['Portal']]],
  [undefined, [['Portal']]],
])('a tap on a notice with %j leads to its screen', async (data, expected) => {
  expect(await tap(data)).toEqual(expected);
});

test('a survey comes into the store, where the app finds it', async () => {
  expect(await tap({ surveyId: '1' })).toEqual([]);
  expect(store.getState().survey.surveyData).toMatchObject({ id: 1 });
});

test("a parked guest's vehicle leads back by the guest to the home page", async () => {
  const [[name, { onReturn, ...vehicle }]] = await tap({ licensePlate: 'AB 12', guestId: '2' });
  expect([name, vehicle]).toEqual([
    'APP_VALET_VEHICLE_PROFILE',
    { vehicleLicensePlate: 'AB 12', isParkingMode: true },
  ]);
  onReturn();
  const [, guest] = navigate.mock.lastCall;
  expect(guest.guestData).toMatchObject({ id: 2, name: 'Benedikt Wolf' });
  const goBackTo = jest.spyOn(NavigationService, 'returnTo').mockImplementation();
  guest.onReturn();
  expect(goBackTo).toHaveBeenCalledWith('HOME_PAGE');
});

test("from a parked guest's vehicle one comes back to what one was writing", async () => {
  const stopWriting = guardUnsaved('a request', () => {});
  const [[, { onReturn }]] = await tap({ licensePlate: 'AB 12', guestId: '2' });
  // The form isn't in front any more.
  stopWriting();
  onReturn();
  const goBack = jest.spyOn(NavigationService, 'goBack').mockImplementation();
  navigate.mock.lastCall[1].onReturn();
  expect(goBack).toHaveBeenCalledTimes(2);
});

test('a request opens as a work order for the staff', async () => {
  await signInAs('staff');
  expect(await tap({ maintenanceId: '4' })).toEqual([
    ['StaffRequestMaintenance', { maintenanceId: '4' }],
  ]);
});

test('an inbox that is open lies there once, however many chats call', async () => {
  jest.restoreAllMocks();
  await openScreen('staff', 'ChatRooms');
  const tools = { navigate: NavigationService.push, dispatch: store.dispatch };
  const open = (data: Record<string, string>) => act(() => messageHandler({ data }, tools));
  await open({ maintenanceId: '901' });
  await open({ conversationSid: 'c' });
  for (const below of ['StaffRequestMaintenance', 'ChatRooms', 'APP_STAFF_HOME_PAGE']) {
    await act(() => NavigationService.goBack());
    expect(NavigationService.topScreen()).toBe(below);
  }
  await leaveApp();
});
