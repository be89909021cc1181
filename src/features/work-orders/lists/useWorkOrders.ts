import { usePagedList } from '@/core/requests/usePagedList';
import { useRequest } from '@/core/requests/useRequest';
import { selectUserData } from '@/core/session/state';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { Tabs } from '@/core/utils/constants';
import {
  getYardiPropertyIds,
  LIMIT_PER_QUERY,
} from '@/features/maintenance-requests/api/workOrders';
import { getBuildingIds } from '@/features/maintenance-requests/data/buildings';
import {
  selectMaintenanceRequestsData,
  selectStaffMaintenanceRequestsByType,
} from '@/features/maintenance-requests/state/maintenanceRequestsFilter';
import { getStaffMaintenanceRequests } from '@/features/maintenance-requests/state/workOrders';

const timeOf = (moment: number | string = 0) => new Date(moment).getTime();

/**
 * The work orders of a tab, the newest first. They load again whenever the lists have been emptied:
 * by a search, by a filter, or because somebody has changed one of them.
 */
export function useWorkOrders(type: Tabs, search: string) {
  const dispatch = useAppDispatch();
  const buildingId = getBuildingIds(useAppSelector(selectUserData));
  const { filter, filterApplied, resets } = useAppSelector(selectMaintenanceRequestsData);
  const held = useAppSelector(selectStaffMaintenanceRequestsByType(type));

  const phases = useRequest(
    async () => (await getYardiPropertyIds({ buildingIds: buildingId })).data,
    buildingId.join() || null,
  );
  const yardiPropertyObjects = phases.data ?? [];
  // Without them the server would be asked for every phase.
  const waitsForPhases = Boolean(filter.phases?.length) && phases.isLoading;

  const list = usePagedList(
    async (_, skip) => {
      const query = { type, search, skip, buildingId, yardiPropertyObjects };
      const items = await dispatch(getStaffMaintenanceRequests(query));
      return { items, isLast: items.length < LIMIT_PER_QUERY };
    },
    waitsForPhases ? null : [resets, filterApplied].join(),
  );

  const refresh = () => {
    if (phases.error) void phases.reload();
    return list.refresh();
  };

  return {
    ...list,
    refresh,
    loading: waitsForPhases ? ('first' as const) : list.loading,
    workOrders: [...held].sort((one, other) => timeOf(other.createdAt) - timeOf(one.createdAt)),
    yardiPropertyObjects,
    phasesError: phases.error,
  };
}
