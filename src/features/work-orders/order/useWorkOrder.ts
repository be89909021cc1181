import { useRequest } from '@/core/requests/useRequest';
import { selectUserBuildingIds } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { getMaintenanceRequest } from '@/features/maintenance-requests/api/workOrders';
import type { WorkOrderParams } from './MaintenanceRequestTabNavigator';

/** The work order of an open page. A tapped notice brings its id alone. */
export function useWorkOrder({ maintenanceRequest, maintenanceId }: WorkOrderParams) {
  const buildings = useAppSelector(selectUserBuildingIds);
  const id = maintenanceRequest?.id ?? maintenanceId ?? '';
  return useRequest(
    async () => {
      const { data } = await getMaintenanceRequest(id);
      const building = buildings?.find((one) => one.id === data.buildingId);
      return typeof data.buildingId === 'number' ? { ...data, buildingId: building } : data;
    },
    ['maintenance', 'one', String(id)],
    { initial: maintenanceRequest },
  );
}
