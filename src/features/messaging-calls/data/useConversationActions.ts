import { selectBuildingIdFromSession } from '@/core/building/state';
import { showMessage } from '@/core/flashMessage';
import { failureText } from '@/core/requests/failures';
import { useAppSelector } from '@/core/store';
import { serverNow } from '@/core/time/clock';
import type { BuildingStaffMember } from '../records';
import { updateChatAssigneeFirebase, updateChatClosedAtFirebase } from './chatMirror';

const warn = (failure: unknown) => showMessage({ type: 'warning', message: failureText(failure) });

/**
 * What the staff does with a conversation. The state's lists follow the mirror; a refusal is said.
 * The promises end once the server knows, so without a connection nothing should wait for them.
 */
export function useConversationActions() {
  const buildingId = useAppSelector(selectBuildingIdFromSession);
  return {
    async onHandleCloseOrReopenConversation(name: string, closedAt: string | null | undefined) {
      if (buildingId === null) return;
      const next = closedAt ? null : new Date(serverNow()).toISOString();
      await updateChatClosedAtFirebase(buildingId, name, next).catch(warn);
    },
    async onHandleAssignOrReassignConversation(name: string, { user }: BuildingStaffMember) {
      if (buildingId === null) return;
      await updateChatAssigneeFirebase(buildingId, name, String(user.id)).catch(warn);
    },
  };
}
