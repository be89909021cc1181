import { selectBuildingIdFromSession } from '@/core/building/state';
import { selectUserRole } from '@/core/session/state';
import { onSessionEnd, type AsyncAction, type RootState } from '@/core/store';
import type { ChatChannel } from '../records';
import { removeFromUnreadConversationIds, selectConversationUser } from '../state';
import {
  getConversationData,
  getParticularConversation,
  readLastMessageAtRoomFirebase,
} from './chatMirror';

/** Whether the resident has written last, and is the user; or the team. Automatic replies name nobody. */
function isFromOwnSide(state: RootState, { lastMessageSenderIDfromTeam, clientId }: ChatChannel) {
  const isResident = selectUserRole(state) === 'Client';
  const isByResident = String(lastMessageSenderIDfromTeam) === clientId;
  return Boolean(lastMessageSenderIDfromTeam) && isByResident === isResident;
}

/** Conversations in which an own late text stands above what is still new. */
const covered = new Set<string>();
onSessionEnd(() => covered.clear());
export const isCovered = (name: string) => covered.has(name);

/**
 * All who take part share one read mark. What one side has written last is still new to the other:
 * whoever else of that side sees it gives up the own dot only.
 */
export const markAsRead =
  (name: string): AsyncAction =>
  async (dispatch, getState) => {
    const buildingId = selectBuildingIdFromSession(getState());
    if (buildingId === null) return;
    covered.delete(name);
    const channel = await getParticularConversation(buildingId, name);
    if (isFromOwnSide(getState(), channel)) dispatch(removeFromUnreadConversationIds(name));
    else await readLastMessageAtRoomFirebase(buildingId, name);
  };

/**
 * Before an own text takes the place of the last one. If it has waited, the other side may have
 * written meanwhile, and to whoever has left the room that is still new.
 */
export const keepUnread =
  (name: string): AsyncAction =>
  async (_, getState) => {
    const state = getState();
    const buildingId = selectBuildingIdFromSession(state);
    if (buildingId === null || selectConversationUser(state)?.conversationName === name) return;
    const channel = await getConversationData(buildingId, name);
    if (channel?.isRead === false && !isFromOwnSide(state, channel)) covered.add(name);
  };
