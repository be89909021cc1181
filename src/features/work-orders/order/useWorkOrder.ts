import { useState } from 'react';
import { useRequest } from '@/core/requests/useRequest';
import { selectUserBuildingIds } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { getMaintenanceRequest } from '@/features/maintenance-requests/api/workOrders';
import type { MaintenanceRequestRecord } from '@/features/maintenance-requests/records';
import type { WorkOrderParams } from './MaintenanceRequestTabNavigator';

/**
 * The work order of an open page, with all that has changed since it opened. A tapped notice brings
 * its id alone, so then it has to be loaded.
 */
export function useWorkOrder({ maintenanceRequest, maintenanceId }: WorkOrderParams) {
  const buildings = useAppSelector(selectUserBuildingIds);
  const [changes, setChanges] = useState<Partial<MaintenanceRequestRecord>>({});
  const { data, error, reload } = useRequest(
    async () => (await getMaintenanceRequest(maintenanceId ?? '')).data,
    maintenanceRequest ? null : maintenanceId,
  );
  const given = maintenanceRequest ?? data;
  const buildingId =
    typeof given?.buildingId === 'number'
      ? buildings?.find(({ id }) => id === given.buildingId)
      : given?.buildingId;

  return {
    workOrder: given && { ...given, buildingId, ...changes },
    error,
    reload,
    handleSetFormData: (changed: Partial<MaintenanceRequestRecord>) =>
      setChanges((before) => ({ ...before, ...changed })),
  };
}
