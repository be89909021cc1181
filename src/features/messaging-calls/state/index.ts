import { addSlice, type RootState } from '@/core/store';
import type {
  AssignedConversation,
  ChatContact,
  ChatConversation,
  ClosedConversation,
  ConversationUser,
} from '../records';
import { CHAT_ACTION_TYPES as TYPES, type ChatAction } from './actions';
import { isSame } from './isSame';

export * from './actions';

type ChatState = {
  conversations: ChatConversation[];
  /** Names of conversations, in the order in which they became unread. */
  unreadConversationIds: string[];
  closedConversations: ClosedConversation[];
  assignedConversations: AssignedConversation[];
  conversationUser: ConversationUser | null;
  contacts: ChatContact[];
  customInboxName: string | null;
  /** Names of conversations with an emergency that nobody has ended yet. */
  emergencyConversationIds: string[];
  isMtPhoneAvailable: boolean;
  isEmergencyEscalation: boolean;
  isMTCallRecordEnabled: boolean;
};

export const chatInitialState: ChatState = {
  conversations: [],
  unreadConversationIds: [],
  closedConversations: [],
  assignedConversations: [],
  conversationUser: null,
  contacts: [],
  customInboxName: null,
  emergencyConversationIds: [],
  isMtPhoneAvailable: false,
  isEmergencyEscalation: false,
  isMTCallRecordEnabled: false,
};

/** Screens redraw with every new state, so a value that is there already changes nothing. */
const put = <Field extends keyof ChatState>(
  state: ChatState,
  field: Field,
  value: ChatState[Field],
): ChatState => (isSame(state[field], value) ? state : { ...state, [field]: value });

/** The first one with an id stays. */
const uniqueById = <Item extends { id: unknown }>(items: Item[]) => {
  const seen = new Set<unknown>();
  return items.filter(({ id }) => !seen.has(id) && seen.add(id));
};

const NOBODY: ConversationUser = { firstName: 'null', lastName: 'null', role: 'null' };

export function chatReducer(state: ChatState = chatInitialState, action: ChatAction): ChatState {
  const { conversations, unreadConversationIds, contacts } = state;
  switch (action.type) {
    case TYPES.ADD_CONVERSATIONS:
      return put(state, 'conversations', uniqueById([...conversations, ...action.data]));
    case TYPES.UPDATE_CONVERSATIONS:
      return put(state, 'conversations', uniqueById([action.data, ...conversations]));
    case TYPES.UPDATE_CONVERSATIONS_BY_MESSAGE: {
      const { conversation, dateCreated } = action.data;
      const updated = conversations.map((held) =>
        held.id === conversation.sid ? { ...held, lastMessageTime: dateCreated } : held,
      );
      return put(state, 'conversations', updated);
    }
    case TYPES.SET_UNREAD_CONVERSATIONS: {
      const unread = new Set([...unreadConversationIds, action.data]);
      return put(state, 'unreadConversationIds', [...unread]);
    }
    case TYPES.REMOVE_UNREAD_CONVERSATIONS: {
      const unread = unreadConversationIds.filter((name) => name !== action.data);
      return put(state, 'unreadConversationIds', unread);
    }
    case TYPES.CLEAR_UNREAD_CONVERSATIONS:
      return put(state, 'unreadConversationIds', []);
    case TYPES.ADD_CLOSED_CONVERSATIONS:
      return put(state, 'closedConversations', action.data);
    case TYPES.CLEAR_CLOSED_CONVERSATIONS:
      return put(state, 'closedConversations', []);
    case TYPES.ADD_ASSIGNED_CONVERSATIONS:
      return put(state, 'assignedConversations', action.data);
    case TYPES.CLEAR_ASSIGNED_CONVERSATIONS:
      return put(state, 'assignedConversations', []);
    case TYPES.SET_CONVERSATION_USER:
      return put(state, 'conversationUser', action.data ?? NOBODY);
    case TYPES.REMOVE_CONVERSATION_USER:
      return put(state, 'conversationUser', null);
    case TYPES.ADD_CHAT_CONTACTS:
      return put(state, 'contacts', uniqueById([...contacts, ...action.chatContacts]));
    case TYPES.SET_MT_PHONE_AVAILABLE:
      return put(state, 'isMtPhoneAvailable', action.isMtPhoneAvailable);
    case TYPES.SET_EMERGENCY_ESCALATION:
      return put(state, 'isEmergencyEscalation', action.isEmergencyEscalation);
    case TYPES.SET_EMERGENCY_CONVERSATIONS: {
      const next = put(state, 'emergencyConversationIds', action.data);
      return next === state ? state : put(next, 'isEmergencyEscalation', action.data.length > 0);
    }
    case TYPES.SET_MT_CALL_RECORD_ENABLED:
      return put(state, 'isMTCallRecordEnabled', action.isMTCallRecordEnabled);
    case TYPES.SET_CUSTOM_INBOX_NAME:
      return put(state, 'customInboxName', action.customInboxName);
    default:
      return state;
  }
}

declare module '@/core/store/rootReducer' {
  interface RootState {
    chat: ChatState;
  }
}
addSlice('chat', chatReducer);

export const selectConversations = (state: RootState) => state.chat.conversations;
export const selectConversationUser = (state: RootState) => state.chat.conversationUser;
export const selectUnreadConversationIds = (state: RootState) => state.chat.unreadConversationIds;
export const selectClosedConversationIds = (state: RootState) => state.chat.closedConversations;
export const selectAssignedConversationIds = (state: RootState) => state.chat.assignedConversations;
export const selectChatContacts = (state: RootState) => state.chat.contacts;
export const selectIsMtPhoneAvailable = (state: RootState) => state.chat.isMtPhoneAvailable;
export const selectIsEmergencyEscalation = (state: RootState) => state.chat.isEmergencyEscalation;
export const selectEmergencyConversationIds = (state: RootState) =>
  state.chat.emergencyConversationIds;
export const selectIsMTCallRecordEnabled = (state: RootState) => state.chat.isMTCallRecordEnabled;
export const selectCustomInboxName = (state: RootState) => state.chat.customInboxName;
