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

export type ConversationClient = Pick<ChatContact, 'id' | 'firstName' | 'lastName'> &
  Partial<ChatContact> & { userId?: number };

/** The other party of the open conversation: the team's code and the resident. */
export type ConversationUser = {
  name?: string;
  clientData?: ConversationClient;
  firstName?: string;
  lastName?: string;
  role?: string;
};

export type ClosedConversation = { name: string; closedAt: string };
export type AssignedConversation = { name: string; assignee: string };

/** What the app reads of a message as the conversations service delivers it. */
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
