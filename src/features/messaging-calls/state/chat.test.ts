import type { ChatContact } from '../records';
import {
  addChatContacts,
  addConversations,
  chatInitialState,
  chatReducer,
  removeFromUnreadConversationIds,
  setConversationUser,
  setIsMtPhoneAvailable,
  setUnreadConversationIds,
  updateConversations,
  updateConversationsByMessage,
} from './index';

const theo = { id: 41, firstName: 'Theo', lastName: 'Okafor' } as ChatContact;
const message = (sid: string, time: number) =>
  updateConversationsByMessage({ conversation: { sid }, dateCreated: new Date(time) });

/** One conversation of the hosted service, one of the realtime database. */
const held = [
  addConversations([{ id: 'CH1', name: '57_PMT', lastMessageTime: new Date(5) }, { id: '57_MT' }]),
  setUnreadConversationIds('57_PMT'),
  setConversationUser({ name: 'PMT', clientData: { ...theo } }),
  addChatContacts([theo]),
].reduce(chatReducer, chatInitialState);

test.each([
  ['a conversation that is there', addConversations([{ id: 'CH1', name: 'Other' }])],
  ['a contact that is there', addChatContacts([{ ...theo, firstName: 'Teo' }])],
  ['a conversation that is unread already', setUnreadConversationIds('57_PMT')],
  ['a conversation that was not unread', removeFromUnreadConversationIds('57_FDC')],
  ['the same other party', setConversationUser({ name: 'PMT', clientData: { ...theo } })],
  ['a message at the known time', message('CH1', 5)],
  ['a message elsewhere', message('57_MT_', 9)],
  ['a flag as it stands', setIsMtPhoneAvailable(false)],
])('%s redraws no screen', (_, action) => {
  expect(chatReducer(held, action)).toBe(held);
});

test('a new message moves the time, a fresh copy moves to the front', () => {
  const state = [message('CH1', 9), updateConversations({ id: '57_MT', isRead: true })].reduce(
    chatReducer,
    held,
  );
  expect(state.conversations).toEqual([
    { id: '57_MT', isRead: true },
    { id: 'CH1', name: '57_PMT', lastMessageTime: new Date(9) },
  ]);
});
