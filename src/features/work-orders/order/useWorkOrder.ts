import { useRef, useState } from 'react';
import { followUp } from '@/core/requests/followUp';
import { useRequest } from '@/core/requests/useRequest';
import { selectUserBuildingIds } from '@/core/session/state';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { getMaintenanceRequest } from '@/features/maintenance-requests/api/workOrders';
import type { MaintenanceRequestRecord } from '@/features/maintenance-requests/records';
import { resetRequestData } from '@/features/maintenance-requests/state/maintenanceRequestsFilter';
import type { WorkOrderParams } from './MaintenanceRequestTabNavigator';

type Changes = Partial<MaintenanceRequestRecord>;

/**
 * The work order of an open page, with all that has changed since it opened. A tapped notice brings
 * its id alone, so then it has to be loaded.
 */
export function useWorkOrder({ maintenanceRequest, maintenanceId }: WorkOrderParams) {
  const dispatch = useAppDispatch();
  const buildings = useAppSelector(selectUserBuildingIds);
  const id = maintenanceRequest?.id ?? maintenanceId ?? '';
  const load = async () => {
    const { data } = await getMaintenanceRequest(id);
    const building = buildings?.find((one) => one.id === data.buildingId);
    return typeof data.buildingId === 'number' ? { ...data, buildingId: building } : data;
  };
  const { data, error, reload } = useRequest(load, maintenanceRequest ? null : id);
  const [changes, setChanges] = useState<Changes>({});
  const changeCount = useRef(0);

  const handleSetFormData = (changed: Changes) => {
    changeCount.current += 1;
    setChanges((before) => ({ ...before, ...changed }));
  };

  const given = maintenanceRequest ?? data;
  return {
    workOrder: given && { ...given, ...changes },
    error,
    reload,
    handleSetFormData,
    /** After a failure: a colleague may have closed it meanwhile, or only the answer got lost. */
    lookAgain: () =>
      followUp('The work order could not be loaded', async () => {
        const count = changeCount.current;
        const current = await load();
        dispatch(resetRequestData());
        if (count === changeCount.current) handleSetFormData(current);
      }),
  };
}
