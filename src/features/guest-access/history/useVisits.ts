import { selectBuildingIdFromSession, useZone } from '@/core/building/state';
import { useRequest } from '@/core/requests/useRequest';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { windowOf, type CheckinsFilters } from '../data/checkinsFilters';
import { fetchVisits, selectVisitors, selectVisitorsTotal } from '../state/guestPasses';

/** The check-ins of a time, by name; the first hundred of them, and how many there are. */
export function useVisits(filters: CheckinsFilters, search: string) {
  const dispatch = useAppDispatch();
  const buildingId = Number(useAppSelector(selectBuildingIdFromSession));
  const wanted = { buildingId, ...windowOf(filters, useZone()), search };
  const visits = useAppSelector(selectVisitors);
  const total = useAppSelector(selectVisitorsTotal);
  const { data, ...request } = useRequest(
    () =>
      dispatch(fetchVisits(wanted)).catch(() => {
        throw new Error('Failed to fetch visits data');
      }),
    ['visits', wanted],
  );

  // Until this question is answered, the store holds the answer to another one.
  return data ? { ...request, visits, total } : { ...request, visits: [], total: undefined };
}
