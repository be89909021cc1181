import { selectBuildingIdFromSession } from '@/core/building/state';
import { usePagedList } from '@/core/requests/usePagedList';
import { selectUserId } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { getPackages } from '../api';
import { isReceived } from '../data/packageTexts';
import type { PackageRecord } from '../records';

const LIMIT = 20;
const isPending = (one: PackageRecord) => !isReceived(one);

/** The resident's packages, of which those that were received aren't shown. */
export function usePendingPackages() {
  const clientId = useAppSelector(selectUserId);
  const buildingId = useAppSelector(selectBuildingIdFromSession);

  return usePagedList(
    async (_page, skip) => {
      const { data } = await getPackages({
        buildingId: Number(buildingId),
        clientId,
        skip,
        limit: LIMIT,
      });
      return { items: data.packages, isLast: data.packages.length < LIMIT };
    },
    clientId && buildingId && ['packages', buildingId, clientId],
    { isShown: isPending, skips: true },
  );
}
