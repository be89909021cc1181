import { NavigationContainer, type NavigationContainerRef } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen, waitFor } from '@testing-library/react-native';
import { createRef } from 'react';
import { Provider } from 'react-redux';
import { LayerHost } from '@/components/overlay/LayerHost';
import { config } from '@/core/config';
import type { ParamList } from '@/core/navigation';
import { storage } from '@/platform/storage';
import { store } from '@/shell/store';
import { endMessaging, startChats, startMessaging } from '@/testing/messaging';
import { press, see, type } from '@/testing/person';
import { getFullTranscription } from '../api';
import { setUnreadConversationIds } from '../state';
import { ChatRoom } from './ChatRoom';

const Stack = createNativeStackNavigator<ParamList>();
const SEND = '/sandbox/messaging/conversations/send';

async function open(person: string, ...names: string[]) {
  const sandbox = await startMessaging(person);
  const navigation = createRef<NavigationContainerRef<ParamList>>();
  const [first, ...others] = names;
  const page = (
    <Provider store={store}>
      <LayerHost>
        <NavigationContainer ref={navigation}>
          <Stack.Navigator screenOptions={{ headerShown: false }}>
            <Stack.Screen
              name="ChatRoom"
              component={ChatRoom}
              initialParams={{ conversationUniqueName: first }}
            />
          </Stack.Navigator>
        </NavigationContainer>
      </LayerHost>
    </Provider>
  );
  const { unmount } = await render(page);
  for (const name of others) {
    await act(() => navigation.current?.dispatch(push(name)));
  }
  const { mirror, conversations, pathOf } = sandbox.world.messaging;
  return {
    ...sandbox,
    navigation,
    channel: (name: string) => mirror.get(sandbox.world.messaging.pathOf(name)),
    texts: (name: string) => conversations.byName(name)?.messages.map(({ body }) => body),
    unmount,
    openAgain: () => render(page),
    pathOf,
  };
}
const push = (conversationUniqueName: string) => ({
  type: 'PUSH',
  payload: { name: 'ChatRoom', params: { conversationUniqueName } },
});

afterEach(endMessaging);

const write = async (text: string) => {
  await type('Type a message', text);
  await press('Send');
};

test('a message whose receipt is lost is neither doubled nor called a failure; a refused one stays', async () => {
  const { next, world, texts, channel, unmount } = await open('resident', '1_CUST');
  await see('Ten are left.');

  next({ path: SEND, lose: true });
  await write('Where are they?');
  await waitFor(() => expect(channel('1_CUST')?.lastMessage).toBe('Where are they?'));
  expect(screen.getAllByText('Where are they?')).toHaveLength(1);
  expect(screen.queryByText('Error sending.')).toBeNull();

  next({ path: SEND, status: 500, message: 'The service is busy.' });
  await write('Never mind.');
  await see('Error sending.');
  expect(channel('1_CUST')?.lastMessage).toBe('Where are they?');
  // Meanwhile the access to the service has run out, and the next one isn't had at once.
  world.messaging.chatTokens.expire();
  next({ path: '/api/twilio-chat/token', status: 500 });
  await press('Resend');
  await waitFor(() => expect(channel('1_CUST')?.lastMessage).toBe('Never mind.'));
  expect(screen.queryByText('Error sending.')).toBeNull();
  expect(texts('1_CUST')?.slice(2)).toEqual(['Where are they?', 'Never mind.']);
  await unmount();
});

test('a draft and a failed message outlive the room, but not the session', async () => {
  const { next, channel, ...first } = await open('resident', '1_CUST');
  await see('Ten are left.');
  next({ path: SEND, status: 500 });
  await write('Where are they?');
  await see('Error sending.');
  await type('Type a message', 'Half a sente');
  const drafts = async () => (await storage.getKeys()).filter((key) => key.startsWith('draft'));
  await waitFor(async () => expect(await drafts()).toHaveLength(2));
  await first.unmount();

  const { unmount } = await first.openAgain();
  expect(await screen.findByDisplayValue('Half a sente')).toBeOnTheScreen();
  await press('Resend');
  await waitFor(() => expect(channel('1_CUST')?.lastMessage).toBe('Where are they?'));
  await unmount();
  expect(await drafts()).not.toEqual([]);
  await endMessaging();
  expect(await drafts()).toEqual([]);
});

test('staff join a conversation by opening it; only the room in front reads and has its resident', async () => {
  const { world, channel, navigation, unmount } = await open('staff', '17_MT', '16_MT');
  await see('Hello, is anybody there?');
  const resident = () => store.getState().chat.conversationUser?.clientData;
  await waitFor(() => expect(resident()).toMatchObject({ id: 116, userId: 16, apartment: '201' }));

  for (const name of ['16_MT', '17_MT']) {
    await act(() => {
      world.messaging.mirror.set(world.messaging.pathOf(name), { isRead: false });
      store.dispatch(setUnreadConversationIds(name));
    });
  }
  await waitFor(() => expect(channel('16_MT')?.isRead).toBe(true));
  expect(channel('17_MT')?.isRead).toBe(false);

  await act(() => navigation.current?.goBack());
  await waitFor(() => expect(resident()?.id).toBe(117));
  await unmount();
  expect(store.getState().chat.conversationUser).toBeNull();
});

test('what a sender stores with a message hides nobody else’s', async () => {
  const { world, unmount } = await open('staff', '16_MT');
  await see('Hello, is anybody there?');
  const { conversations } = world.messaging;
  const room = conversations.byName('16_MT');
  if (!room) throw new Error('There is no such conversation');
  const attributes = { giftedId: room.messages[0].sid, transcriptionBegin: { a: 1 } };
  await act(() => void conversations.add(room, { author: '16', body: 'Look here', attributes }));
  await see('Look here');
  expect(screen.getByText('Hello, is anybody there?')).toBeOnTheScreen();
  await unmount();
});

test.each([
  ['/twilio-voice/transcription/IM1', true],
  [`${config.API_URL}twilio-voice/transcription/IM1`, true],
  ['/voicemail/transcript/IM1', true],
  ['/password/16', false],
  ['/twilio-voice/../password/16', false],
  ['/twilio-voice/..%2fpassword/16', false],
  ['//elsewhere.example/twilio-voice/', false],
  ['https://elsewhere.example/api/twilio-voice/', false],
])('a transcript at %s is asked for: %s', async (address, isAsked) => {
  const { requests } = startChats();
  await getFullTranscription(address).catch(() => {});
  expect(requests).toHaveLength(isAsked ? 1 : 0);
});
