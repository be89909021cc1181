import { act, screen, waitFor } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { getDraft } from '@/core/forms/drafts';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { store } from '@/shell/store';
import { endMessaging, startChats } from '@/testing/messaging';
import { openScreen } from '@/testing/openScreen';
import { button, press, see, type } from '@/testing/person';
import { textOf } from '../data/unsent';
import { setUnreadConversationIds } from '../state';

afterEach(endMessaging);

const write = async (text: string) => {
  await type('Type a message', text);
  await press('Send');
};

async function open(person: string, name: string) {
  const sandbox = startChats();
  await openScreen(person, 'ChatRoom', { conversationUniqueName: name });
  const { messaging } = sandbox.world;
  const room = messaging.conversations.byName(name);
  if (!room) throw new Error('There is no such conversation');
  return { ...sandbox, messaging, room, texts: () => room.messages.map(({ body }) => body) };
}

test('what came while the connection was lost is read once it is back', async () => {
  const { next, messaging, room } = await open('resident', '1_CUST');
  await see('Ten are left.');
  const missed = { ...room.messages[0], sid: 'IM9', index: 9, body: 'Water runs out of the wall!' };
  room.messages.push({ ...missed, dateCreated: new Date().toISOString() });
  next({ path: '/sandbox/messaging/news', status: 500 });
  // The page hears of other things, and asks for more.
  const other = messaging.conversations.byName('1_FDC');
  const hearOf = () => void (other && messaging.conversations.add(other, { author: '4' }));
  await waitFor(
    async () => {
      await act(hearOf);
      expect(screen.getByText('Water runs out of the wall!')).toBeOnTheScreen();
    },
    { interval: 500 },
  );
});

test('a slow first text arrives before the second; what the service has taken twice shows once', async () => {
  const { next, messaging, room, texts } = await open('resident', '1_CUST');
  await see('Ten are left.');
  next({ path: '/sandbox/messaging/conversations/send', delay: 300 });
  await write('Turn off the main valve');
  await write('Open the tap');
  await waitFor(() =>
    expect(texts().slice(2)).toEqual(['Turn off the main valve', 'Open the tap']),
  );

  const [{ attributes }] = room.messages.slice(-1);
  await act(() => {
    messaging.conversations.add(room, { author: '1', body: 'Open the tap', attributes });
    messaging.conversations.add(room, { author: '1', body: 'Thank you' });
  });
  await see('Thank you');
  expect(screen.getAllByText('Open the tap')).toHaveLength(1);
});

test('an SMS is answered as one, also while nobody knows the inbox', async () => {
  const { next, world } = startChats();
  next({ path: '/api/chat-inbox', status: 503, times: 9 });
  await openScreen('staff', 'ChatRoom', { conversationUniqueName: '17_MT' });
  await see('Great, see you then');
  await write('At the front door');
  const newest = () => world.messaging.conversations.byName('17_MT')?.messages.at(-1);
  await waitFor(() =>
    expect(newest()).toMatchObject({ body: 'At the front door', attributes: { isSMS: true } }),
  );
});

test('an SMS whose answer is lost is found, and not called a failure', async () => {
  const { next, texts } = await open('staff', '17_MT');
  await press('SMS', 'radio');
  next({ path: '/api/twilio-chat/send-sms', lose: true });
  await write('I am at your door');
  await waitFor(() => expect(screen.getByLabelText('Type a message')).toHaveProp('value', ''));
  expect(texts().filter((text) => text === 'I am at your door')).toHaveLength(1);
  expect(screen.queryByText(/went wrong|don't know/)).toBeNull();
});

test('an SMS that goes out after somebody has left doesn’t wait there to be sent again', async () => {
  const { next } = await open('staff', '17_MT');
  await press('SMS', 'radio');
  next({ path: '/api/twilio-chat/send-sms', delay: 1000 });
  await type('Type a message', 'I am at your door');
  const sending = press('Send');
  await press('Back');
  expect(getDraft(textOf('17_MT'))).toBe('I am at your door');
  await sending;
  await waitFor(() => expect(getDraft(textOf('17_MT'))).toBeUndefined());
});

test('an own text that goes out late leaves new what the resident has written meanwhile', async () => {
  const { next, messaging } = await open('staff', '17_MT');
  const channel = () => messaging.mirror.get(messaging.pathOf('17_MT'));
  const isUnread = () => store.getState().chat.unreadConversationIds.includes('17_MT');
  await press('CHAT', 'radio');
  next({ path: '/sandbox/messaging/conversations/send', delay: 1500 });
  await write('I am at your door');
  await press('Back');
  await act(() => {
    messaging.enter({ name: '17_MT', author: '17', text: 'I am at work', attributes: {} });
  });
  await waitFor(() => expect(channel()?.lastMessage).toBe('I am at your door'));
  // Whoever knows of this has heard of the late text, too.
  await act(() => messaging.mirror.set(messaging.pathOf('17_MT'), { isEmergency: true }));
  await waitFor(() => expect(store.getState().chat.emergencyConversationIds).toContain('17_MT'));
  expect(isUnread()).toBe(true);

  await act(() =>
    NavigationService.push(SCREEN_NAMES.APP_CHAT_ROOM, { conversationUniqueName: '17_MT' }),
  );
  await see('I am at work');
  await waitFor(() => expect(isUnread()).toBe(false));
  // The resident has yet to read the late one.
  expect(channel()?.isRead).toBe(false);
});

test('a colleague’s message stays new to the resident; an emergency ends for all who look at it', async () => {
  const { messaging, room } = await open('staff', '10_MT');
  const channel = () => messaging.mirror.get(messaging.pathOf('10_MT'));
  await waitFor(() => expect(channel()?.isRead).toBe(true));
  await act(() => {
    messaging.conversations.add(room, { author: '10', body: 'Please hurry' });
    messaging.mirror.set(messaging.pathOf('10_MT'), {
      isRead: false,
      lastMessageSenderIDfromTeam: 11,
    });
    store.dispatch(setUnreadConversationIds('10_MT'));
  });
  await see('Please hurry');
  expect(AccessibilityInfo.announceForAccessibilityWithOptions).toHaveBeenCalledWith(
    'Please hurry',
    { queue: true },
  );
  await waitFor(() => expect(store.getState().chat.unreadConversationIds).not.toContain('10_MT'));
  expect(channel()?.isRead).toBe(false);

  expect(await button('Set as Non-Emergency')).toBeOnTheScreen();
  const voicemail = room.messages.find(({ attributes }) => attributes.emergency);
  await act(() => messaging.deescalate(messaging.person(11), voicemail?.sid ?? ''));
  await waitFor(() => expect(screen.queryByText('Set as Non-Emergency')).toBeNull());
});
