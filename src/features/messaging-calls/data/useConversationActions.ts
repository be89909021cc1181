import { selectBuildingIdFromSession } from '@/core/building/state';
import { showMessage } from '@/core/flashMessage';
import { failureText } from '@/core/requests/failures';
import { useAppSelector } from '@/core/store';
import type { BuildingStaffMember } from '../records';
import { updateChatAssigneeFirebase, updateChatClosedAtFirebase } from './chatMirror';

const warn = (failure: unknown) => showMessage({ type: 'warning', message: failureText(failure) });

/** What the staff does with a conversation. The state's lists follow the mirror; a refusal is said. */
export function useConversationActions() {
  const buildingId = useAppSelector(selectBuildingIdFromSession);
  return {
    onHandleCloseOrReopenConversation(name: string, closedAt: string | null | undefined) {
      if (buildingId === null) return;
      const next = closedAt ? null : new Date().toISOString();
      updateChatClosedAtFirebase(buildingId, name, next).catch(warn);
    },
    onHandleAssignOrReassignConversation(name: string, { user }: BuildingStaffMember) {
      if (buildingId === null) return;
      updateChatAssigneeFirebase(buildingId, name, String(user.id)).catch(warn);
    },
  };
}
