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
import { findConversation, inTime, isRefusal } from './conversationsClient';
import { ownerOf } from './ownerOf';
import { TwilioService } from './TwilioService';

/** What the mirror and the conversations service know; `enrichConversation` makes a row of it. */
export type ListedConversation = {
  id: string;
  channel: ChatChannel;
  lastMessage: ChatMessage;
  /** The message is still as the mirror has it. */
  isRough?: boolean;
};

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

/** The newest messages that a screen has read. Each counts until the mirror tells of a change. */
export type ReadMessages = Map<string, { updatedAt: string; message: ChatMessage | null }>;

/** Null for a conversation in which nothing has been written yet. */
async function getNewestMessage(channel: ChatChannel, read: ReadMessages) {
  const { id, updatedAt } = channel;
  const held = read.get(id);
  if (held?.updatedAt === updatedAt) return held.message;
  try {
    const message = await inTime(readNewestMessage(id));
    read.set(id, { updatedAt, message });
    return message;
  } catch (failure) {
    console.warn(`Error fetching messages for ${id}:`, textOf(failure));
    const message = toMessage(channel);
    // Such as one that the staff has yet to join.
    if (isRefusal(failure)) read.set(id, { updatedAt, message });
    return message;
  }
}

async function getMessages(
  channels: ChatChannel[],
  read: ReadMessages,
): Promise<ListedConversation[]> {
  const found = await Promise.all(channels.map((channel) => getNewestMessage(channel, read)));
  return channels.flatMap((channel, index) => {
    const lastMessage = found[index];
    return lastMessage ? [{ id: channel.id, channel, lastMessage }] : [];
  });
}

/** Those that were read, and else what the mirror tells. */
const getKnownMessages = (channels: ChatChannel[], read: ReadMessages): ListedConversation[] =>
  channels.flatMap((channel) => {
    const held = read.get(channel.id);
    if (held?.updatedAt !== channel.updatedAt) return { ...toListed(channel), isRough: true };
    return held.message ? { ...toListed(channel), lastMessage: held.message } : [];
  });

/** Reads the messages of rows that showed before. */
export async function completeConversations(rows: ListedConversation[], read: ReadMessages) {
  const complete = await getMessages(
    rows.map(({ channel }) => channel),
    read,
  );
  return new Map(complete.map((row) => [row.id, row]));
}

/** The calls of the maintenance line have a channel of their own, without messages. */
const hasMessages = ({ id }: ChatChannel) => !id.includes('MT_PHONE');

/** A conversation as far as the mirror knows it. */
const toListed = (channel: ChatChannel): ListedConversation => ({
  id: channel.id,
  channel,
  lastMessage: toMessage(channel),
});

/** Where a page begins: what has been found already, then what the mirror holds after the cursor. */
export type Start = { found: ChatChannel[]; after?: Cursor; isAtEnd: boolean };
type Page = { conversations: ListedConversation[]; next: Start; isLast: boolean };

type Wanted = {
  limit: number;
  start?: Start;
  /** A search: it shows at once what this lets through, as far as the mirror knows it. */
  mayShow?: (listed: ListedConversation) => boolean;
  read: ReadMessages;
};

/** The mirror tells of many at once. */
const SEARCHED = 100;

/** A page of the user's conversations, the newest first. A search may need several until one shows. */
export const fetchConversations =
  ({ limit, start = { found: [], isAtEnd: false }, mayShow, read }: Wanted): AsyncAction<Page> =>
  async (dispatch, getState) => {
    const buildingId = selectBuildingIdFromSession(getState());
    const owner = ownerOf(getState());
    if (buildingId === null || !owner) return { conversations: [], next: start, isLast: true };

    let { found, after, isAtEnd } = start;
    let people: Promise<void> | undefined;
    if (found.length < limit && !isAtEnd) {
      const size = mayShow ? SEARCHED : limit;
      const answer = await getConversations(buildingId, owner, { limit: size, after });
      const channels = answer.newConversations;
      dispatch(addConversations(channels));
      people = dispatch(loadContacts(channels.map(({ id }) => id)));
      // They are searched by the names of people.
      if (mayShow) await people;
      const added = channels.filter(hasMessages);
      found = [...found, ...(mayShow ? added.filter((one) => mayShow(toListed(one))) : added)];
      after = answer.lastDoc;
      isAtEnd = channels.length < size;
    }
    const page = found.slice(0, limit);
    const [conversations] = await Promise.all([
      mayShow ? getKnownMessages(page, read) : getMessages(page, read),
      people,
    ]);
    const next = { found: found.slice(limit), after, isAtEnd };
    return { conversations, next, isLast: isAtEnd && next.found.length === 0 };
  };

/** One conversation anew, as after a message in it; null while nothing has been written in it. */
export const getUpdatedConversation =
  (name: string, read: ReadMessages): AsyncAction<ListedConversation | null> =>
  async (dispatch, getState) => {
    const buildingId = selectBuildingIdFromSession(getState());
    if (buildingId === null) return null;
    const channel = await getParticularConversation(buildingId, name);
    dispatch(updateConversations(channel));
    read.delete(name);
    const [[conversation]] = await Promise.all([
      getMessages([channel].filter(hasMessages), read),
      dispatch(loadContacts([name])),
    ]);
    return conversation ?? null;
  };

/** Lets the user into a listed conversation. Nobody waits for it: the room asks again if need be. */
export const createOrJoinConv = (name: string) =>
  void createOrJoinConversation(toConversationRequest(name)).catch(() => {});
