import { selectUserBuildingIds } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { useMaintenanceRequest } from '@/features/maintenance-requests/data/useMaintenanceRequest';
import type { MaintenanceRequestRecord } from '@/features/maintenance-requests/records';

/** A work order with the name of its building, which some answers leave out. */
export function useWorkOrder(id: number | string, known?: MaintenanceRequestRecord) {
  const buildings = useAppSelector(selectUserBuildingIds);
  const { data: order, ...request } = useMaintenanceRequest(id, known);
  const building = buildings?.find((one) => one.id === order?.buildingId);
  const hasName = typeof order?.buildingId !== 'number';
  return { order: order && (hasName ? order : { ...order, buildingId: building }), ...request };
}
