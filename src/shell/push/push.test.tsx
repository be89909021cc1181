import { NavigationContainer, useRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { Text } from '@/components/Text';
import { config } from '@/core/config';
import { NavigationService } from '@/core/navigation';
import { logout } from '@/core/session/actions';
import { DeviceStorageKeys } from '@/core/session/sessionKeys';
import { endSession } from '@/core/session/signOut';
import { selectUniqUserId, selectUserId } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import type { LocalNotice, LocalNotices } from '@/platform/localNotices';
import { push, type Push, type PushMessage } from '@/platform/push';
import { storage } from '@/platform/storage';
import { startSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { logoutOnUpdate } from '../start/storedSession';
import '../start/signOutSteps';
import { store } from '../store';
import { subscribeChatTopic, unsubscribeChatTopic } from './chatTopic';
import { changeTopics } from './topics';
import { useInitNotifications } from './useInitNotifications';
import { unsubscribeTopics } from './userTopics';

/** The push service as a phone sees it: the topics of the device, and whether it can be reached. */
const mockService = {
  topics: new Set<string>(),
  isReachable: true,
  permission: 'granted' as 'granted' | 'denied',
  launchNotice: null as PushMessage | null,
  onMessage: (_: PushMessage) => {},
  onNoticeOpened: (_: PushMessage) => {},
};
jest.mock('@/platform/push', () => {
  const reach = async () => {
    if (!mockService.isReachable) throw new Error('offline');
  };
  const push: Partial<Push> = {
    getPermission: async () => mockService.permission,
    requestPermission: async () => mockService.permission,
    subscribe: (topic) => reach().then(() => void mockService.topics.add(topic)),
    unsubscribe: (topic) => reach().then(() => void mockService.topics.delete(topic)),
    onMessage: (handler) => ((mockService.onMessage = handler), () => {}),
    onNoticeOpened: (handler) => ((mockService.onNoticeOpened = handler), () => {}),
    getInitialNotice: async () => mockService.launchNotice,
  };
  return { push };
});

/** The notices that the app itself has put up, and the press on one. */
const mockNotices = {
  shown: [] as LocalNotice[],
  press: (_: LocalNotice['data']) => {},
};
jest.mock('@/platform/localNotices', () => {
  const localNotices: LocalNotices = {
    createChannel: async () => {},
    show: async (notice) => void mockNotices.shown.push(notice),
    clear: async () => void mockNotices.shown.splice(0),
    onPress: (handler) => ((mockNotices.press = handler), () => {}),
  };
  return { localNotices };
});

const navigate = jest.fn();

function Stack({ isReady }: { isReady: boolean }) {
  const userId = useAppSelector(selectUserId);
  const accountId = useAppSelector(selectUniqUserId);
  useInitNotifications(navigate, userId, accountId, isReady);
  return null;
}

const Screens = createNativeStackNavigator();
const ScreenName = () => <Text>{useRoute().name}</Text>;

function StackWithScreens({ isReady }: { isReady: boolean }) {
  useInitNotifications(NavigationService.navigate, 101, 1, isReady);
  if (!isReady) return null;
  return (
    <Screens.Navigator screenOptions={{ headerShown: false }}>
      <Screens.Screen name="HOME_PAGE" component={ScreenName} />
      <Screens.Screen name="Calendar" component={ScreenName} />
    </Screens.Navigator>
  );
}

/** A person signs in and the start-up loads end; the result signs them out again. */
async function enter(name: string) {
  await signInAs(name);
  const page = (isReady: boolean) => (
    <Provider store={store}>
      <Stack isReady={isReady} />
    </Provider>
  );
  const { rerender, unmount } = await render(page(false));
  await rerender(page(true));
  await settle();
  return async () => {
    await act(() => store.dispatch(logout()));
    await unmount();
    await settle();
  };
}

/** Until all that was asked of the push service has been done. */
const settle = () =>
  act(async () => {
    await new Promise((resolve) => setTimeout(resolve, 20));
    await changeTopics(async () => {});
  });

const topics = () => [...mockService.topics].sort();

beforeEach(() => {
  startSandbox();
  navigate.mockClear();
  Object.assign(mockService, {
    topics: new Set(),
    isReachable: true,
    permission: 'granted',
    launchNotice: null,
  });
});

test.each([
  ['resident', ['all', 'building1', 'chat1', 'client101']],
  ['staff', ['all', 'building1', 'chat2', 'staff102', 'user2']],
  ['manager', ['all', 'building1', 'chat3', 'staff103', 'user3']],
  ['valet', ['all', 'building1', 'chat5', 'valetsBuilding1']],
  ['trainer', []],
])('%s gets their own topics, and keeps only "all" after the sign-out', async (name, expected) => {
  mockService.permission = 'denied';
  const leave = await enter(name);
  expect(topics()).toEqual(expected);
  await leave();
  expect(topics()).toEqual(expected.slice(0, 1));
});

test.each(['quiet', 'trainer'])(
  'after somebody has signed out offline, %s gets none of their topics',
  async (next) => {
    jest.spyOn(console, 'warn').mockImplementation(() => {});
    const leave = await enter('resident');
    mockService.isReachable = false;
    await leave();
    expect(topics()).toEqual(['all', 'building1', 'chat1', 'client101']);

    // Another one comes and goes before the phone is online again.
    await (
      await enter('valet')
    )();
    mockService.isReachable = true;
    const leaveAgain = await enter(next);
    expect(topics()).toEqual(
      next === 'trainer' ? ['all'] : ['all', 'building2', 'chat7', 'client107'],
    );
    await leaveAgain();
    expect(topics()).toEqual(['all']);
    expect(await storage.getItem('subscribedTopic')).toBeNull();
  },
);

test('a start drops nothing of the person whom it serves', async () => {
  await storage.setItem('subscribedTopic', 'building1,building9');
  const drop = jest.spyOn(push, 'unsubscribe');
  const leave = await enter('resident');
  expect(drop.mock.calls).toEqual([['building9']]);
  await leave();
});

test('topics that the push service refuses at first are asked for again', async () => {
  mockService.isReachable = false;
  const leave = await enter('resident');
  expect(topics()).toEqual([]);
  mockService.isReachable = true;
  await waitFor(() => expect(topics()).toEqual(['all', 'building1', 'chat1', 'client101']));
  await leave();
});

test('with several sign-ins each person keeps their own topics until they leave', async () => {
  config.CUSTOM_LOGIN_FUNCTIONALITY = true;
  const goTo = (type: string) => storage.setItem(DeviceStorageKeys.BUILDING_TYPE, type);
  const ofResident = ['all', 'building1', 'chat1', 'client101'];

  await goTo('WORK');
  await enter('resident');
  await screen.unmount();
  await act(() => store.dispatch(endSession({ keepsKeys: true })));
  await goTo('LIVE');
  const leave = await enter('quiet');
  expect(topics()).toEqual([...ofResident, 'building2', 'chat7', 'client107'].sort());

  await leave();
  expect(topics()).toEqual(ofResident);

  await goTo('LIVE');
  const leaveAgain = await enter('owner');
  expect(topics().filter((topic) => !ofResident.includes(topic))).toEqual([
    expect.stringMatching(/^building/),
    'chat9',
    'client109',
  ]);
  await leaveAgain();
  await act(() => store.dispatch(logout()));
  unsubscribeTopics();
  await settle();
  expect(topics()).toEqual(['all']);
  config.CUSTOM_LOGIN_FUNCTIONALITY = false;
});

test('an open chat needs no chat notices; they return with the way out and end with the session', async () => {
  const leave = await enter('resident');
  unsubscribeChatTopic(1);
  await settle();
  expect(topics()).not.toContain('chat1');

  unsubscribeChatTopic(1);
  subscribeChatTopic(1);
  await settle();
  expect(topics()).toContain('chat1');

  await leave();
  subscribeChatTopic(1);
  await settle();
  expect(topics()).toEqual(['all']);
});

test('a call that never ends holds up nobody for long', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  jest.useFakeTimers();
  const next = jest.fn(async () => {});
  await storage.setItem('subscribedTopic', 'building1');
  jest.spyOn(push, 'unsubscribe').mockImplementationOnce(() => new Promise(() => {}));
  unsubscribeTopics();
  changeTopics(next);
  await jest.advanceTimersByTimeAsync(30_000);
  expect(next).toHaveBeenCalled();
  expect(await storage.getItem('subscribedTopic')).toBe('building1');
  jest.useRealTimers();
});

test('who is signed out before the app has loaded leaves no topics of earlier starts', async () => {
  await signInAs('staff');
  mockService.topics.add('staff102');
  await storage.setItem('subscribedStaffTopic', 'staff102');
  await storage.setItem('storeVersion', '4.0.0');
  await logoutOnUpdate();
  await settle();
  expect(topics()).toEqual([]);
});

test('a message in the foreground shows as a notice, which opens its screen and ends with the session', async () => {
  const leave = await enter('resident');

  mockService.onMessage({ messageId: 'm1', data: { groupId: '3', postId: '8' } });
  await settle();
  const [notice] = mockNotices.shown;
  expect(notice).toMatchObject({ title: 'Notification', body: 'You have a new message' });

  mockNotices.press(notice.data);
  expect(navigate).toHaveBeenCalledTimes(1);
  expect(navigate).toHaveBeenCalledWith('GroupPostView', {
    post: { groupId: 3, id: 8 },
    notificationId: 'm1',
  });
  await leave();
  expect(mockNotices.shown).toEqual([]);
});

test('the notice that started the app opens its screen as soon as there are screens', async () => {
  mockService.launchNotice = { data: { eventId: '5' } };
  await signInAs('resident');
  const page = (isReady: boolean) => (
    <Provider store={store}>
      <NavigationContainer ref={NavigationService.setTopLevelNavigator}>
        <StackWithScreens isReady={isReady} />
      </NavigationContainer>
    </Provider>
  );
  const { rerender } = await render(page(false));
  await rerender(page(true));
  await screen.findByText('Calendar');
});
