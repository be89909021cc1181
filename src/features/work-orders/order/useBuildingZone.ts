import { selectZone } from '@/core/building/state';
import { useAppSelector } from '@/core/store';
import { idOf } from '@/features/maintenance-requests/data/references';
import type { MaintenanceRequestRecord } from '@/features/maintenance-requests/records';

/** Whose clock counts for a work order: that of its building, wherever the phone is. */
export const useBuildingZone = ({ buildingId }: MaintenanceRequestRecord) =>
  useAppSelector((state) => selectZone(state, idOf(buildingId)));
