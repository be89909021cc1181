import { ApiService } from '@/core/api/ApiService';
import { listOf, withLists } from '@/core/api/lists';
import { config } from '@/core/config';
import { path, query } from '@/core/links/paths';
import { changes } from '@/core/requests/answers';
import { unlessDone } from '@/core/requests/failures';
import type {
  BuildingStaffMember,
  ChatContact,
  ChatInbox,
  ListedContact,
  NewConversation,
  RecentCallRecord,
  TeamType,
} from './records';

// Conversations

/** Lets a client of the conversations service in, for a while. */
export async function getToken() {
  const { data } = await ApiService.get<{ token: string }>('/twilio-chat/token');
  return data.token;
}

export type ConversationRequest = {
  teamType: TeamType;
  /** The resident's account. */
  conversationUserId: number;
  /** For "MTRQ": the maintenance request, or null when the conversation's name has lost it. */
  requestId?: number | null;
};

/** Whoever is in it already joins it once more, so after a lost answer it is just asked for again. */
export function createOrJoinConversation(body: ConversationRequest) {
  const join = () =>
    ApiService.post<NewConversation>('/twilio-chat/create-or-join-conversation', body);
  return join().catch(unlessDone(join));
}

type SmsRequest = {
  message: string;
  /** The conversation's name. */
  conversation: string;
  /** The failed message that this one takes the place of. */
  resendMessageSid?: string;
};

export const createSMSmessage = (body: SmsRequest) =>
  changes(null, ApiService.post('/twilio-chat/send-sms', body));

/** Ends the emergency that a voicemail has raised. */
export const deescalateMessage = (messageId: string) =>
  changes(null, ApiService.delete(path`/twilio-chat/escalation/${messageId}`));

// People and inboxes

/** A record of somebody's role outlives the account. */
async function withAccounts<Listed extends ListedContact | BuildingStaffMember>(
  request: Promise<{ data: Listed[]; status: number }>,
) {
  const answer = await withLists(request);
  return { ...answer, data: answer.data.filter((one) => !('user' in one) || one.user) };
}

export const getChatContacts = () =>
  withAccounts(ApiService.get<ListedContact[]>('/twilio-chat/contacts'));
export const getHighManagementUsers = () =>
  withAccounts(ApiService.get<ListedContact[]>('/management'));

/** Residents by their account ids. */
export const getChatClients = (ids: number[]) =>
  withLists(ApiService.post<ChatContact[]>('client/multipleids', { ids: ids.join(', ') }));

export const getStaff = (buildingId: number) =>
  withAccounts(ApiService.get<BuildingStaffMember[]>(path`/building/${buildingId}/staff`));

/** Those of the building's teams. */
export async function getChatInboxes(buildingId: number) {
  const { data } = await withLists(
    ApiService.get<{ inboxes: ChatInbox[] }>(`/chat-inbox${query({ buildingId })}`),
    'inboxes',
  );
  return data.inboxes
    .filter(({ name }) => name)
    .map((inbox) => ({ ...inbox, customReplies: listOf(inbox.customReplies) }));
}

/** Nothing when the building has no inbox of its own making. */
export const getCustomInbox = (buildingId: number) =>
  ApiService.get<{ inbox?: { name: string } }>(`/chat-inbox/custom${query({ buildingId })}`);

type WriterRequest = {
  buildingId: number | null;
  inputText: string;
  instruction: string;
  charactersLimit: number;
  chatRole: string | null;
  /** What the text answers; may be empty. */
  residentMessage: string;
};

export const improveTextByAI = (body: WriterRequest) =>
  ApiService.post<{ updated: string; suggestionsLeft: number }>('/ai/writer', body);

// Calls

/**
 * The access token of the building's maintenance line: with the platform for a device that takes
 * calls, without it for placing one. After a sign-out the request needs the token of that session.
 */
export async function getMaintenanceToken(
  platform?: 'Android' | 'iOS',
  sessionToken?: string | null,
) {
  const { data } = await ApiService.get<{ token: string }>(
    `twilio-voice/maintenance-token${query({ platform })}`,
    sessionToken ? { headers: { token: sessionToken } } : undefined,
  );
  return data.token;
}

/** The calls over the maintenance line, the newest first. */
export const getRecentCalls = (skip: number, limit: number, status?: string) =>
  withLists(
    ApiService.get<RecentCallRecord[]>(
      `/twilio-voice/recent-calls${query({ skip, limit, status })}`,
    ),
  );

/**
 * All that was said in a call or a voicemail. The address comes with its message, where the sender
 * can write any: only our server's own transcripts are asked for.
 */
export async function getFullTranscription(url: string) {
  const address = /^https?:/i.test(url) ? url : url.replace(/^\/+/, '');
  const { href } = new URL(address, config.API_URL);
  const api = new URL(config.API_URL).href;
  const place = href.startsWith(api) ? href.slice(api.length) : '';
  const isTranscript = /^twilio-voice\/|^[^?#]*transcri/i.test(place);
  if (!isTranscript || /%2f|%5c/i.test(href)) throw new Error('This transcript cannot be shown.');
  const { data } = await ApiService.get<unknown>(href);
  return typeof data === 'string' ? data : JSON.stringify(data);
}
