import { selectBuildingFeedFlags, selectBuildingIdFromSession } from '@/core/building/state';
import { selectUserBuildingIds } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { idOf } from '@/features/maintenance-requests/data/references';
import type { MaintenanceRequestRecord } from '@/features/maintenance-requests/records';

/**
 * Whether the residents of a work order's building can read a chat about it. Of other buildings than the
 * own one the server may tell no more than the name: then it isn't ruled out.
 */
export function useHasChat({ buildingId }: MaintenanceRequestRecord) {
  const { chatMT } = useAppSelector(selectBuildingFeedFlags);
  const ownId = useAppSelector(selectBuildingIdFromSession);
  const served = useAppSelector(selectUserBuildingIds);
  const id = idOf(buildingId) ?? ownId;
  return id === ownId ? Boolean(chatMT) : served?.find((one) => one.id === id)?.chatMT !== false;
}
