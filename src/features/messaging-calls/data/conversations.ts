import { selectBuildingIdFromSession } from '@/core/building/state';
import { textOf } from '@/core/requests/failures';
import type { AsyncAction } from '@/core/store';
import type { HostedMedia } from '@/platform/conversations';
import type { Cursor } from '@/platform/realtimeDatabase';
import { createOrJoinConversation } from '../api';
import type { ChatChannel, ChatMessage } from '../records';
import { addConversations, updateConversations } from '../state';
import { getConversations, getParticularConversation } from './chatMirror';
import { loadContacts } from './contacts';
import { toConversationRequest } from './conversationNames';
import { findConversation, inTime } from './conversationsClient';
import { ownerOf } from './ownerOf';
import { TwilioService } from './TwilioService';

/** What the mirror and the conversations service know; `enrichConversation` makes a row of it. */
export type ListedConversation = { id: string; channel: ChatChannel; lastMessage: ChatMessage };

/** An address that works for a while; nothing when the message has no media. */
export const getMediaUrl = async (media: HostedMedia | null | undefined) =>
  (await media?.getContentTemporaryUrl()) ?? undefined;

/** The newest message as the mirror has it, for want of the message itself. */
const toMessage = ({ id, lastMessage, updatedAt, ...channel }: ChatChannel): ChatMessage => ({
  _id: id,
  text: lastMessage ?? '',
  createdAt: updatedAt,
  user: { _id: String(channel.lastMessageSenderIDfromTeam ?? 'system') },
  received: true,
  type: 'text',
});

async function readNewestMessage(name: string): Promise<ChatMessage | null> {
  const conversation = await findConversation(name);
  const { items } = await conversation.getMessages(1);
  const [message] = TwilioService.getInstance().parseMessages(items);
  return message ? { ...message, image: await getMediaUrl(message.media) } : null;
}

/** Null for a conversation in which nothing has been written yet. */
async function getNewestMessage(channel: ChatChannel): Promise<ChatMessage | null> {
  try {
    return await inTime(readNewestMessage(channel.id));
  } catch (failure) {
    // Such as one that the staff has yet to join.
    console.warn(`Error fetching messages for ${channel.id}:`, textOf(failure));
    return toMessage(channel);
  }
}

async function getMessages(channels: ChatChannel[]): Promise<ListedConversation[]> {
  // The calls of the maintenance line have a channel of their own, without messages.
  const withMessages = channels.filter(({ id }) => !id.includes('MT_PHONE'));
  const found = await Promise.all(withMessages.map(getNewestMessage));
  return withMessages.flatMap((channel, index) => {
    const lastMessage = found[index];
    return lastMessage ? [{ id: channel.id, channel, lastMessage }] : [];
  });
}

type Page = { conversations: ListedConversation[]; last?: Cursor; isLast: boolean };

/** The user's conversations, the newest first: all of them, or a page. */
export const fetchConversations =
  ({ limit, after }: { limit?: number; after?: Cursor } = {}): AsyncAction<Page> =>
  async (dispatch, getState) => {
    const buildingId = selectBuildingIdFromSession(getState());
    const owner = ownerOf(getState());
    if (buildingId === null || !owner) return { conversations: [], isLast: true };

    const { newConversations, lastDoc } = await getConversations(buildingId, owner, {
      limit,
      after,
    });
    dispatch(addConversations(newConversations));
    const [conversations] = await Promise.all([
      getMessages(newConversations),
      dispatch(loadContacts(newConversations.map(({ id }) => id))),
    ]);
    return { conversations, last: lastDoc, isLast: !limit || newConversations.length < limit };
  };

/** One conversation anew, as after a message in it; null while nothing has been written in it. */
export const getUpdatedConversation =
  (name: string): AsyncAction<ListedConversation | null> =>
  async (dispatch, getState) => {
    const buildingId = selectBuildingIdFromSession(getState());
    if (buildingId === null) return null;
    const channel = await getParticularConversation(buildingId, name);
    dispatch(updateConversations(channel));
    const [[conversation]] = await Promise.all([
      getMessages([channel]),
      dispatch(loadContacts([name])),
    ]);
    return conversation ?? null;
  };

/** Lets the user into a listed conversation. Nobody waits for it: the room asks again if need be. */
export const createOrJoinConv = (name: string) =>
  void createOrJoinConversation(toConversationRequest(name)).catch(() => {});
