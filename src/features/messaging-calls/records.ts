import type { HostedMedia } from '@/platform/conversations';
import type { Picture } from '@/platform/photos';

/** A team of the building, as its code stands in the names of conversations. */
export type TeamType = 'PMT' | 'FDC' | 'MT' | 'MTRQ' | 'CUST';

type Moment = Date | string | null;

/** What the realtime database holds about a conversation. */
export type ChatChannel = {
  id: string;
  teamType: TeamType;
  clientId: string;
  updatedAt: string;
  responder: number | string;
  isRead: boolean;
  lastMessageSenderIDfromTeam: number | null;
  closedAt: string | null;
  lastMessage: string;
  isEmergency: boolean;
  assignee: string;
};

/**
 * From the conversations service, with its own id and the conversation's name as `name`; or from the
 * realtime database, with the name as `id` and the fields of the channel.
 */
export type ChatConversation = Partial<Omit<ChatChannel, 'id' | 'updatedAt'>> & {
  id: string;
  name?: string;
  createdAt?: Moment;
  updatedAt?: Moment;
  lastMessageTime?: Moment;
};

export type ChatContact = {
  /** The account's id, by which messages name their author. */
  id: number;
  firstName: string;
  lastName: string;
  avatar?: string | null;
  email?: string;
  phone?: number | string | null;
  role?: string;
  buildingId?: number;
  clientId?: number;
  street?: string;
  apartment?: string;
};

/** Some lists hold the person, others a record of the person's role with the account inside. */
export type ListedContact = ChatContact | { user: ChatContact };

/** The conversations service's own record, as the server passes it on. */
export type NewConversation = {
  sid: string;
  /** The conversation's name. */
  friendlyName: string;
  dateCreated: string;
  dateUpdated: string | null;
  lastMessage?: { dateCreated: string } | null;
};

export type BuildingStaffMember = {
  /** Of the staff record; the account has its own. */
  id: number;
  user: Pick<ChatContact, 'id' | 'firstName' | 'lastName' | 'avatar'>;
};

/** Whom a staff call is for. */
export type CallClientData = {
  /** The resident's client record. */
  clientId: number;
  clientName: string;
  clientAvatar?: string;
  clientPhone?: string;
  buildingName?: string;
};

/** An entry of the maintenance line's call log. Callers whom nobody knows have hardly any fields. */
export type RecentCallRecord = {
  createdAt: string;
  clientId?: number | null;
  clientPhone?: number | string | null;
  clientName?: string | null;
  clientAvatar?: string | null;
  clientApartment?: string | null;
  displayStatus?: string;
};

type ConversationClient = Pick<ChatContact, 'id' | 'firstName' | 'lastName'> &
  Partial<ChatContact> & { userId?: number };

/** The other party of the open conversation: the team's code and the resident. */
export type ConversationUser = {
  name?: string;
  /** Tells rooms of the same resident apart. */
  conversationName?: string;
  clientData?: ConversationClient;
  firstName?: string;
  lastName?: string;
  role?: string;
};

/** How the conversations service's messages reach the screens. */
export type ChatMessage = {
  _id: string;
  text: string;
  createdAt: Date | string;
  /** An account's id as text, or "system" for automatic replies. */
  user: { _id: string; name?: string; avatar?: string };
  received: true;
  type: 'text' | 'media';
  media?: HostedMedia | null;
  /** An address of the media that works for a while. */
  image?: string;
  isSMS?: boolean;
  /** What became of a call; "error" after an SMS that could not be delivered. */
  messageStatus?: string;
  transcriptionUrl?: string;
  transcriptionBegin?: string;
  /** In seconds. */
  audioDuration?: number;
  audio?: string;
  emergency?: boolean;
  /** Of an own message: the id of the copy that was shown at once, and gives way to this one. */
  giftedId?: string;
  /** Only of such a copy: the service hasn't taken it yet. */
  isPending?: boolean;
  /** Only of such a copy. */
  picture?: Picture;
};

/** What the senders of messages store with them. */
export type ChatMessageAttributes = Partial<{
  isSMS: boolean;
  status: string;
  transcriptionUrl: string;
  transcriptionBegin: string;
  duration: number;
  recordingUrl: string;
  emergency: boolean;
  /** The id of the sender's own copy, which this message takes the place of. */
  giftedId: string;
}>;

/** A row of a list of conversations. */
export type EnrichedConversation = Omit<ChatChannel, 'lastMessage' | 'closedAt' | 'assignee'> & {
  conversationName: string;
  /** An address; empty when there is no picture. */
  avatar: string;
  /** Whose picture it is. */
  picturedName: string;
  /** Of the team. */
  name?: string;
  lastMessagePersonName: string;
  closedAt?: string;
  assignee?: string;
  /** Only of a conversation about a maintenance request. */
  maintenanceRequestResident?: ChatContact;
  resident?: ChatContact;
  lastMessage: ChatMessage & { isRead: boolean };
  /** A search has just found it: its details follow. */
  isRough?: boolean;
};

export type ClosedConversation = { name: string; closedAt: string };
export type AssignedConversation = { name: string; assignee: string };

/** What the state reads of a message as the conversations service delivers it. */
export type DeliveredMessage = { conversation: { sid: string }; dateCreated: Date | null };

export type ChatInbox = {
  type: TeamType;
  name: string;
  /** Digits only; 0 when the inbox has no phone line. */
  phone: number;
  enableSMS: boolean;
  recordCalls: boolean;
  customReplies: { id: number; title: string; message: string }[];
};

declare module '@/core/requests/records' {
  interface Records {
    calls: true;
    'chat-inbox': true;
  }
}
