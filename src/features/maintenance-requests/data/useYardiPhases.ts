import { useRequest } from '@/core/requests/useRequest';
import { getYardiPropertyIds } from '../api';

/** The phases of a building. Without one, nothing loads. */
export function useYardiPhases(buildingId: number | null) {
  const { data, ...request } = useRequest(async () => {
    const { data: phases } = await getYardiPropertyIds({ buildingIds: [buildingId ?? 0] });
    return phases.map(({ yardiPropertyId }) => yardiPropertyId);
  }, buildingId);
  return { phases: data ?? [], ...request };
}
