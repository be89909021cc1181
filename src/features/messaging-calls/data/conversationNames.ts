import type { ConversationRequest } from '../api';
import type { TeamType } from '../records';

/** Names of conversations read "RESIDENT_TEAM" or, about a maintenance request, "RESIDENT_MTRQ_ID". */

export function getChatTypeFromConversation(name: string | null | undefined) {
  if (!name) return '';
  return name.includes('MTRQ') ? 'MTRQ' : name.slice(name.indexOf('_') + 1);
}

/** The resident's account id, as text. */
export const getClientIdFromConversation = (name: string) => name.split('_')[0];

export const isChatTypeMRTQ = (name: string) => getChatTypeFromConversation(name) === 'MTRQ';

/** Null for other conversations, and where the server knew no request: such names end in "undefined". */
export function getRequestIdFromConversation(name: string) {
  const id = Number(name.split('_')[2]);
  return Number.isInteger(id) && id > 0 ? id : null;
}

/** What the server is asked for, so that the user takes part in the conversation. */
export function toConversationRequest(name: string): ConversationRequest {
  const teamType = getChatTypeFromConversation(name) as TeamType;
  return {
    teamType,
    conversationUserId: Number(getClientIdFromConversation(name)),
    ...(teamType === 'MTRQ' ? { requestId: getRequestIdFromConversation(name) } : {}),
  };
}
