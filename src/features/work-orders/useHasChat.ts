import { selectBuildingFeedFlags } from '@/core/building/state';
import { selectUserBuildingIds } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { idOf } from '@/features/maintenance-requests/data/references';
import type { MaintenanceRequestRecord } from '@/features/maintenance-requests/records';

/** Whether the residents of a work order's building can read a chat about it. */
export function useHasChat({ buildingId }: MaintenanceRequestRecord) {
  const served = useAppSelector(selectUserBuildingIds)?.find(({ id }) => id === idOf(buildingId));
  const own = useAppSelector(selectBuildingFeedFlags);
  return Boolean((served ?? own).chatMT);
}
