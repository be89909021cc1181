import { useRef, useState } from 'react';
import { followUp } from '@/core/requests/followUp';
import { useOnReturn } from '@/core/requests/useOnReturn';
import { useRequest } from '@/core/requests/useRequest';
import { selectUserBuildingIds } from '@/core/session/state';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { getMaintenanceRequest } from '@/features/maintenance-requests/api/workOrders';
import type { MaintenanceRequestRecord } from '@/features/maintenance-requests/records';
import { resetRequestData } from '@/features/maintenance-requests/state/maintenanceRequestsFilter';
import type { WorkOrderParams } from './MaintenanceRequestTabNavigator';

const FAILED = 'The work order could not be loaded';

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
  const given = maintenanceRequest ?? data;
  const [current, setCurrent] = useState<MaintenanceRequestRecord>();
  const workOrder = current ?? given;
  const changeCount = useRef(0);

  const handleSetFormData = (changes: Partial<MaintenanceRequestRecord>) => {
    changeCount.current += 1;
    setCurrent((before = given) => before && { ...before, ...changes });
  };
  const lookAgain = async () => {
    const count = changeCount.current;
    const answer = await load();
    if (count === changeCount.current) setCurrent(answer);
  };
  // From its chat, or from another notice, one comes to a second page of it.
  useOnReturn(() => (workOrder ? followUp(FAILED, lookAgain) : reload()));

  return {
    workOrder,
    error,
    reload,
    handleSetFormData,
    attempt: async <Answer>(step: Promise<Answer>) => {
      try {
        return await step;
      } catch (failure) {
        // A colleague may have closed it meanwhile, or only the answer got lost.
        void followUp(FAILED, async () => {
          await lookAgain();
          dispatch(resetRequestData());
        });
        throw failure;
      }
    },
  };
}
