import { selectBuildingIdFromSession } from '@/core/building/state';
import { useRequest } from '@/core/requests/useRequest';
import { selectUserRole } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { getChatInboxes } from '../api';

/** The inboxes of the building's teams. Residents have none. */
export function useChatInboxes() {
  const buildingId = useAppSelector(selectBuildingIdFromSession);
  const isResident = useAppSelector(selectUserRole) === 'Client';
  return useRequest(
    () => getChatInboxes(buildingId ?? 0),
    isResident || buildingId === null ? null : ['chat-inbox', buildingId],
  );
}
