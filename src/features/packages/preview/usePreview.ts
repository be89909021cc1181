import { selectBuildingIdFromSession } from '@/core/building/state';
import { failureText } from '@/core/requests/failures';
import { useRequest } from '@/core/requests/useRequest';
import { selectUserId, selectUserRole } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { loadText } from '@/core/utils/loadText';
import { getPackages } from '../api';
import type { PackageRecord } from '../records';
import { usePackagesSettings } from '../usePackagesSettings';

/** As many of the newest packages are looked through for the one that a notice is about. */
const LIMIT = 100;

type Wanted = { packageData?: PackageRecord; packageId?: number | string; clientId?: number };

/** The package that the screen is about, and the settings. */
export function usePreview({ packageData, packageId, clientId }: Wanted) {
  const ownBuildingId = useAppSelector(selectBuildingIdFromSession);
  const buildingId = packageData?.buildingId ?? ownBuildingId;
  const isResident = useAppSelector(selectUserRole) === 'Client';
  const ownId = useAppSelector(selectUserId);
  const wanted = String(packageData?.id ?? packageId);

  const found = useRequest(
    async () => {
      const { data } = await getPackages({
        buildingId: Number(buildingId),
        clientId: isResident ? ownId : clientId,
        limit: LIMIT,
      }).catch((failure) => {
        throw new Error(loadText(failureText(failure), 'Failed to load package data.'));
      });
      const one = data.packages.find(({ id }) => String(id) === wanted);
      if (!one) throw new Error('Failed to find package');
      return one;
    },
    ['packages', 'one', wanted],
    { initial: packageData },
  );
  const { settings, delivers, ...request } = usePackagesSettings(packageData?.buildingId);

  return {
    shown: found.data,
    settings,
    delivers,
    isLoading: found.isLoading || (request.isLoading && !settings && !request.isRefreshing),
    error: found.error,
    reload: found.reload,
    settingsError: request.error || request.isRefreshing ? 'Failed to load package settings.' : '',
    reloadSettings: request.refresh,
    isRetrying: request.isRefreshing,
  };
}
