import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { usePagedList } from '@/core/requests/usePagedList';
import { useRequest } from '@/core/requests/useRequest';
import { selectUserData } from '@/core/session/state';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { Tabs } from '@/core/utils/constants';
import { getYardiPropertyIds, LIMIT_PER_QUERY } from '@/features/maintenance-requests/api';
import { getBuildingIds } from '@/features/maintenance-requests/data/buildings';
import { selectMaintenanceRequestsData } from '../state/maintenanceRequestsFilter';
import { getStaffMaintenanceRequests } from '../state/workOrderLists';

/** The work orders of a tab, the newest first, and the phases of the buildings that they are in. */
export function useWorkOrders(type: Tabs) {
  const dispatch = useAppDispatch();
  const buildingId = getBuildingIds(useAppSelector(selectUserData));
  const { filter: chosen, search } = useAppSelector(selectMaintenanceRequestsData);
  // What is chosen on the page of the filter counts once one is back from there.
  const isFocused = useIsFocused();
  const [filter, setFilter] = useState(chosen);
  if (isFocused && filter !== chosen) setFilter(chosen);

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
    waitsForPhases ? null : ['maintenance', type, buildingId, search, filter],
    { skips: true },
  );

  const refresh = () => {
    if (phases.error) void phases.reload();
    return list.refresh();
  };
  const loading = waitsForPhases ? ('first' as const) : list.loading;
  // Where the list has failed, too, that is told once.
  const error = loading || list.error ? '' : phases.error;
  return { list: { ...list, loading, refresh }, phases: yardiPropertyObjects, error };
}
