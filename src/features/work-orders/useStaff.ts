import { selectBuildingIdFromSession } from '@/core/building/state';
import { useRequest } from '@/core/requests/useRequest';
import { useAppSelector } from '@/core/store';
import { idOf } from '@/features/maintenance-requests/data/references';
import type { MaintenanceRequestRecord } from '@/features/maintenance-requests/records';
import { getStaff } from '@/features/messaging-calls/api';

/** Who can be assigned to a work order; loads each time that the list is wanted. */
export function useStaff({ buildingId }: MaintenanceRequestRecord, isWanted: boolean) {
  const ownId = useAppSelector(selectBuildingIdFromSession);
  const id = idOf(buildingId) ?? ownId;
  return useRequest(
    async () => (id === null ? [] : (await getStaff(id)).data),
    isWanted ? id : null,
  );
}
