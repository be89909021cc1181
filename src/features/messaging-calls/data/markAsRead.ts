import { selectBuildingIdFromSession } from '@/core/building/state';
import { selectUserRole } from '@/core/session/state';
import { onSessionEnd, type AsyncAction } from '@/core/store';
import type { ChatChannel } from '../records';
import {
  removeFromUnreadConversationIds,
  selectConversationUser,
  setUnreadConversationIds,
} from '../state';
import {
  getConversationData,
  getParticularConversation,
  readLastMessageAtRoomFirebase,
} from './chatMirror';

/** Conversations in which an own late text stands above what is still new. */
const covered = new Set<string>();
onSessionEnd(() => covered.clear());
export const isCovered = (name: string) => covered.has(name);

/** Where nobody is named, the resident has written last. */
const isByTeam = ({ lastMessageSenderIDfromTeam: writer, clientId }: ChatChannel) =>
  Boolean(writer) && String(writer) !== clientId;

/**
 * All who take part share one read mark. What a colleague has written to the resident is still new
 * to the resident: whoever else of the team sees it gives up the own dot only.
 */
export const markAsRead =
  (name: string): AsyncAction =>
  async (dispatch, getState) => {
    const buildingId = selectBuildingIdFromSession(getState());
    if (buildingId === null) return;
    covered.delete(name);
    dispatch(removeFromUnreadConversationIds(name));
    const isResident = selectUserRole(getState()) === 'Client';
    if (!isResident && isByTeam(await getParticularConversation(buildingId, name))) return;
    await readLastMessageAtRoomFirebase(buildingId, name);
  };

/**
 * An own text that has waited takes the place of what the other side wrote meanwhile. To whoever has left
 * the room that is still new.
 */
export const keepUnread =
  (name: string): AsyncAction =>
  async (dispatch, getState) => {
    const state = getState();
    const buildingId = selectBuildingIdFromSession(state);
    if (buildingId === null || selectConversationUser(state)?.conversationName === name) return;
    const channel = await getConversationData(buildingId, name);
    if (channel?.isRead !== false) return;
    const isResident = selectUserRole(state) === 'Client';
    if (isByTeam(channel) !== isResident) return;
    covered.add(name);
    dispatch(setUnreadConversationIds(name));
  };
