import type {
  AssignedConversation,
  ChatContact,
  ChatConversation,
  ClosedConversation,
  ConversationUser,
  DeliveredMessage,
} from '../records';

export const CHAT_ACTION_TYPES = {
  ADD_CONVERSATIONS: 'ADD_CONVERSATIONS',
  UPDATE_CONVERSATIONS: 'UPDATE_CONVERSATIONS',
  SET_CONVERSATION_USER: 'SET_CONVERSATION_USER',
  REMOVE_CONVERSATION_USER: 'REMOVE_CONVERSATION_USER',
  ADD_CHAT_CONTACTS: 'ADD_CHAT_CONTACTS',
  UPDATE_CONVERSATIONS_BY_MESSAGE: 'UPDATE_CONVERSATIONS_BY_MESSAGE',
  SET_UNREAD_CONVERSATIONS: 'SET_UNREAD_CONVERSATIONS',
  REMOVE_UNREAD_CONVERSATIONS: 'REMOVE_UNREAD_CONVERSATIONS',
  CLEAR_UNREAD_CONVERSATIONS: 'CLEAR_UNREAD_CONVERSATIONS',
  CLEAR_ASSIGNED_CONVERSATIONS: 'CLEAR_ASSIGNED_CONVERSATIONS',
  ADD_ASSIGNED_CONVERSATIONS: 'ADD_ASSIGNED_CONVERSATIONS',
  ADD_CLOSED_CONVERSATIONS: 'ADD_CLOSED_CONVERSATIONS',
  CLEAR_CLOSED_CONVERSATIONS: 'CLEAR_CLOSED_CONVERSATIONS',
  SET_MT_PHONE_AVAILABLE: 'SET_MT_PHONE_AVAILABLE',
  SET_EMERGENCY_ESCALATION: 'SET_EMERGENCY_ESCALATION',
  SET_EMERGENCY_CONVERSATIONS: 'SET_EMERGENCY_CONVERSATIONS',
  SET_MT_CALL_RECORD_ENABLED: 'SET_MT_CALL_RECORD_ENABLED',
  SET_CUSTOM_INBOX_NAME: 'SET_CUSTOM_INBOX_NAME',
} as const;

const TYPES = CHAT_ACTION_TYPES;

export const addConversations = (data: ChatConversation[]) => ({
  type: TYPES.ADD_CONVERSATIONS,
  data,
});
export const updateConversations = (data: ChatConversation) => ({
  type: TYPES.UPDATE_CONVERSATIONS,
  data,
});
export const updateConversationsByMessage = (data: DeliveredMessage) => ({
  type: TYPES.UPDATE_CONVERSATIONS_BY_MESSAGE,
  data,
});
export const setUnreadConversationIds = (data: string) => ({
  type: TYPES.SET_UNREAD_CONVERSATIONS,
  data,
});
export const removeFromUnreadConversationIds = (data: string) => ({
  type: TYPES.REMOVE_UNREAD_CONVERSATIONS,
  data,
});
export const clearUnreadConversations = () => ({ type: TYPES.CLEAR_UNREAD_CONVERSATIONS });
export const addAssignedConversationIds = (data: AssignedConversation[]) => ({
  type: TYPES.ADD_ASSIGNED_CONVERSATIONS,
  data,
});
export const clearAssignedConversationIds = () => ({ type: TYPES.CLEAR_ASSIGNED_CONVERSATIONS });
export const addClosedConversationIds = (data: ClosedConversation[]) => ({
  type: TYPES.ADD_CLOSED_CONVERSATIONS,
  data,
});
export const clearCLosedConversationIds = () => ({ type: TYPES.CLEAR_CLOSED_CONVERSATIONS });
export const setConversationUser = (data?: ConversationUser) => ({
  type: TYPES.SET_CONVERSATION_USER,
  data,
});
export const removeConversationUser = () => ({ type: TYPES.REMOVE_CONVERSATION_USER });
export const setIsMtPhoneAvailable = (isMtPhoneAvailable: boolean) => ({
  type: TYPES.SET_MT_PHONE_AVAILABLE,
  isMtPhoneAvailable,
});
export const setIsEmergencyEscalation = (isEmergencyEscalation: boolean) => ({
  type: TYPES.SET_EMERGENCY_ESCALATION,
  isEmergencyEscalation,
});
/** Once one begins or ends, it also tells whether there is any. */
export const setEmergencyConversationIds = (data: string[]) => ({
  type: TYPES.SET_EMERGENCY_CONVERSATIONS,
  data,
});
export const setIsMTCallRecordEnabled = (isMTCallRecordEnabled: boolean) => ({
  type: TYPES.SET_MT_CALL_RECORD_ENABLED,
  isMTCallRecordEnabled,
});
export const setCustomInboxName = (customInboxName: string | null) => ({
  type: TYPES.SET_CUSTOM_INBOX_NAME,
  customInboxName,
});
export const addChatContacts = (chatContacts: ChatContact[]) => ({
  type: TYPES.ADD_CHAT_CONTACTS,
  chatContacts,
});

export type ChatAction = ReturnType<
  | typeof addConversations
  | typeof updateConversations
  | typeof updateConversationsByMessage
  | typeof setUnreadConversationIds
  | typeof removeFromUnreadConversationIds
  | typeof clearUnreadConversations
  | typeof addAssignedConversationIds
  | typeof clearAssignedConversationIds
  | typeof addClosedConversationIds
  | typeof clearCLosedConversationIds
  | typeof setConversationUser
  | typeof removeConversationUser
  | typeof setIsMtPhoneAvailable
  | typeof setIsEmergencyEscalation
  | typeof setEmergencyConversationIds
  | typeof setIsMTCallRecordEnabled
  | typeof setCustomInboxName
  | typeof addChatContacts
>;
