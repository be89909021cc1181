import { Platform } from 'react-native';
import { appInfo } from '@/core/appInfo';
import { config } from '@/core/config';
import { path } from '@/core/links/paths';
import { readToken } from '@/core/session/sessionKeys';
import { serverNow } from '@/core/time/clock';
import {
  openRealtimeDatabase,
  type Cursor,
  type DocumentChange,
  type Fields,
  type Filter,
  type ListQuery,
} from '@/platform/realtimeDatabase';
import { hasStandIn } from '@/platform/standIn';
import type { ChatChannel, TeamType } from '../records';

/*
 * Beside each hosted conversation a realtime database keeps what the service doesn't: team, last
 * message, read mark, assignee and closing. The server creates these documents, the app changes them.
 */

/** Everywhere but beside the staging server, the chats lie in the production database. */
function whichDatabase() {
  const isStaging = config.API_URL === config.STAGING_API_URL || appInfo.name === 'CorvaneHub';
  const platform = Platform.OS === 'ios' ? 'FIREBASE_IOS' : 'FIREBASE_ANDROID';
  const setting = isStaging ? 'FIREBASE_STAGING' : platform;
  return { name: isStaging ? '[DEFAULT]' : 'SECONDARY_APP', setting, options: config[setting] };
}

/** Without its settings the app does everything but chat. What runs by itself asks first. */
export const isChatSetUp = () => hasStandIn() || whichDatabase().options !== null;

/** The database that holds the collection "chats". */
export async function getChats() {
  const { name, setting, options } = whichDatabase();
  if (!isChatSetUp()) throw new Error(`The chat is not set up: ${setting} is missing.`);
  return openRealtimeDatabase({ name, options: options ?? {}, getSessionToken: readToken });
}

const channelsOf = (buildingId: number) => path`chats/${buildingId}/channelsWithLastMessage`;
const channelPath = (buildingId: number, name: string) =>
  path`chats/${buildingId}/channelsWithLastMessage/${name}`;
const toChannel = ({ id, fields }: { id: string; fields: Fields }) =>
  ({ ...fields, id }) as ChatChannel;

// Reading

/** Undefined when there is no such conversation. */
export async function getConversationData(buildingId: number, name: string) {
  const fields = await (await getChats()).getDocument(channelPath(buildingId, name));
  return fields && toChannel({ id: name, fields });
}

export async function getParticularConversation(buildingId: number, name: string) {
  const channel = await getConversationData(buildingId, name);
  if (!channel) throw new Error(`Conversation with id "${name}" not found`);
  return channel;
}

/** Whose conversations: a resident's own ones, or those of a role's teams. */
export type Owner = { clientId: number } | { teamTypes: TeamType[] };

const toFilter = (owner: Owner): Filter =>
  'clientId' in owner
    ? { field: 'clientId', equals: String(owner.clientId) }
    : { field: 'teamType', isOneOf: owner.teamTypes };

/** The newest first. */
export async function getConversations(
  buildingId: number,
  owner: Owner,
  { limit, after }: { limit: number; after?: Cursor },
) {
  const { documents, last } = await (
    await getChats()
  ).getDocuments({
    collection: channelsOf(buildingId),
    filter: toFilter(owner),
    newestBy: 'updatedAt',
    limit,
    after,
  });
  return { newConversations: documents.map(toChannel), lastDoc: last };
}

/** The names of the conversations with an emergency that nobody has ended yet. */
export async function getConversationEmergencyData(buildingId: number): Promise<string[]> {
  const { documents } = await (
    await getChats()
  ).getDocuments({
    collection: channelsOf(buildingId),
    filter: { field: 'isEmergency', equals: true },
  });
  return documents.map(({ id }) => id);
}

/** The SMS that the building may still send; undefined when it keeps no count. */
export async function getSMScounter(buildingId: number) {
  const fields = await (await getChats()).getDocument(path`chats/${buildingId}`);
  return fields?.SMSCounter as number | undefined;
}

export type ChannelChange = { type: DocumentChange['type']; channel: ChatChannel };

const NEWEST = 50;

/**
 * A building may have thousands of conversations, and most are over for good. So its teams follow the
 * newest, as whatever is done with a conversation renews it, and those that still wait for somebody.
 */
function toFollow(collection: string, owner: Owner): Omit<ListQuery, 'after'>[] {
  const filter = toFilter(owner);
  if ('clientId' in owner) return [{ collection, filter }];
  return [
    { collection, filter, newestBy: 'updatedAt', limit: NEWEST },
    // Together with the teams, these would need an index of their own.
    { collection, filter: { field: 'isRead', equals: false } },
    { collection, filter: { field: 'isEmergency', equals: true } },
  ];
}

/**
 * Tells of every change until the returned function is called; at first all conversations are new.
 * "removed" is one that nobody needs to follow any more.
 */
export function listenToChannels(
  buildingId: number,
  owner: Owner,
  onChanges: (changes: ChannelChange[]) => void,
) {
  let hasEnded = false;
  let stops: (() => void)[] = [];
  const report = (failure: Error) => console.warn('Chats are not followed:', failure.message);
  const isOwn = ({ teamType }: Fields) =>
    'clientId' in owner || owner.teamTypes.some((own) => own === teamType);

  const queries = toFollow(channelsOf(buildingId), owner);
  const found = queries.map(() => new Set<string>());
  const take = (names: Set<string>, changes: DocumentChange[]) => {
    const news = changes.filter(({ type, id, fields }) =>
      type === 'removed'
        ? names.delete(id) && !found.some((others) => others.has(id))
        : isOwn(fields) && names.add(id),
    );
    if (news.length === 0) return;
    onChanges(news.map(({ type, ...document }) => ({ type, channel: toChannel(document) })));
  };

  getChats()
    .then((chats) => {
      if (hasEnded) return;
      stops = queries.map((query, index) =>
        chats.listen(query, (changes) => take(found[index], changes), report),
      );
    })
    .catch(report);
  return () => {
    hasEnded = true;
    stops.forEach((stop) => stop());
  };
}

// Writing. A change made offline goes out later, and its promise stays open until then: nobody waits
// for these, and only a rejection is a failure.

const now = () => new Date(serverNow()).toISOString();

const update = async (buildingId: number, name: string, fields: Partial<ChatChannel>) =>
  (await getChats()).update(channelPath(buildingId, name), fields);

/** After each message. Without a text, as after a photo, the last one stays. */
export const updateChatRoomFirebase = (
  buildingId: number,
  name: string,
  responder: number | string,
  lastMessageSenderIDfromTeam: number,
  lastMessage?: string,
) =>
  update(buildingId, name, {
    updatedAt: now(),
    responder,
    isRead: false,
    lastMessageSenderIDfromTeam,
    closedAt: null,
    ...(lastMessage === undefined ? {} : { lastMessage }),
  });

export const readLastMessageAtRoomFirebase = (buildingId: number, name: string) =>
  update(buildingId, name, { isRead: true });

/** The assignee is an account's id, as text. */
export const updateChatAssigneeFirebase = (buildingId: number, name: string, assignee: string) =>
  update(buildingId, name, { updatedAt: now(), assignee });

export const updateChatClosedAtFirebase = (
  buildingId: number,
  name: string,
  closedAt: string | null,
) => update(buildingId, name, { updatedAt: now(), closedAt });
