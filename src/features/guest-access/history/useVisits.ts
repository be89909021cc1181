import { selectBuildingIdFromSession, useZone } from '@/core/building/state';
import { usePagedList } from '@/core/requests/usePagedList';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { useToday } from '@/core/time/clock';
import { windowOf, type CheckinsFilters } from '../data/checkinsFilters';
import { fetchVisits, selectVisitorsTotal } from '../state/guestPasses';

const PAGE = 100;

/** The check-ins of a time, by name, and how many there are once that is known. */
export function useVisits(filters: CheckinsFilters, search: string) {
  const dispatch = useAppDispatch();
  const buildingId = Number(useAppSelector(selectBuildingIdFromSession));
  const zone = useZone();
  const wanted = { buildingId, ...windowOf(filters, zone, useToday(zone)), search };
  const total = useAppSelector(selectVisitorsTotal);
  const list = usePagedList(
    async (_, skip) => {
      const items = await dispatch(fetchVisits(wanted, skip, PAGE)).catch(() => {
        throw new Error('Failed to fetch visits data');
      });
      return { items, isLast: items.length < PAGE };
    },
    ['visits', wanted],
    { skips: true },
  );

  // Until this question is answered, the store holds the number of another one.
  const isKnown = list.items.length > 0 || list.isAtEnd;
  return { list, total: isKnown ? total : undefined };
}
