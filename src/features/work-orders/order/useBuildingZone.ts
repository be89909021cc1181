import { selectPopulatedBuilding, selectUserBuildingIds } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { idOf } from '@/features/maintenance-requests/data/references';
import type { MaintenanceRequestRecord } from '@/features/maintenance-requests/records';

/** Whose clock counts for a work order: that of its building, wherever the phone is. */
export function useBuildingZone({ buildingId }: MaintenanceRequestRecord) {
  const buildings = useAppSelector(selectUserBuildingIds);
  const own = useAppSelector(selectPopulatedBuilding);
  const building = buildings?.find(({ id }) => id === idOf(buildingId));
  return building?.timezone || own?.timezone || 'America/Chicago';
}
