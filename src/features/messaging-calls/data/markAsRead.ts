import { selectBuildingIdFromSession } from '@/core/building/state';
import { selectUserRole } from '@/core/session/state';
import type { AsyncAction } from '@/core/store';
import { removeFromUnreadConversationIds } from '../state';
import { getParticularConversation, readLastMessageAtRoomFirebase } from './chatMirror';

/**
 * All who take part share one read mark. What a colleague has written to the resident is still new
 * to the resident: whoever else of the team sees it gives up the own dot only.
 */
export const markAsRead =
  (name: string): AsyncAction =>
  async (dispatch, getState) => {
    const buildingId = selectBuildingIdFromSession(getState());
    if (buildingId === null) return;
    if (selectUserRole(getState()) !== 'Client') {
      const channel = await getParticularConversation(buildingId, name);
      const writer = channel.lastMessageSenderIDfromTeam;
      if (writer && String(writer) !== channel.clientId) {
        dispatch(removeFromUnreadConversationIds(name));
        return;
      }
    }
    await readLastMessageAtRoomFirebase(buildingId, name);
  };
