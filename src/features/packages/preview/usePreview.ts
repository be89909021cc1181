import { useState } from 'react';
import { selectBuildingIdFromSession } from '@/core/building/state';
import { useRequest } from '@/core/requests/useRequest';
import { selectUserId, selectUserRole } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { getPackages, getPackagesSettings } from '../api';
import type { PackageRecord } from '../records';

/** As many of the newest packages are looked through for the one that a notice is about. */
const LIMIT = 100;

type Wanted = { packageData?: PackageRecord; packageId?: number | string; clientId?: number };

/** The package that the screen is about, and the settings. */
export function usePreview({ packageData, packageId, clientId }: Wanted) {
  const buildingId = useAppSelector(selectBuildingIdFromSession);
  const isResident = useAppSelector(selectUserRole) === 'Client';
  const ownId = useAppSelector(selectUserId);
  const wanted = String(packageData?.id ?? packageId);

  const found = useRequest(
    async () => {
      const { data } = await getPackages({
        buildingId: Number(buildingId),
        clientId: isResident ? ownId : clientId,
        limit: LIMIT,
      }).catch(() => {
        throw new Error('Failed to load package data.');
      });
      const one = data.packages.find(({ id }) => String(id) === wanted);
      if (!one) throw new Error('Failed to find package');
      return one;
    },
    ['packages', 'one', wanted],
    { initial: packageData },
  );
  const settings = useRequest(
    () => getPackagesSettings(Number(buildingId)),
    buildingId && ['packageSettings', buildingId],
  );

  const [isRetrying, setIsRetrying] = useState(false);
  const reloadSettings = async () => {
    setIsRetrying(true);
    await settings.reload();
    setIsRetrying(false);
  };

  return {
    shown: found.data,
    settings: settings.data?.data,
    isLoading: found.isLoading || (settings.isLoading && !settings.data && !isRetrying),
    error: found.error,
    reload: found.reload,
    settingsError: settings.error || isRetrying ? 'Failed to load package settings.' : '',
    reloadSettings,
    isRetrying,
  };
}
