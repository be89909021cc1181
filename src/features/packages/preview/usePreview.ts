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

/** The package that the screen is about, as it was handed over or by its id, and the settings. */
export function usePreview({ packageData, packageId, clientId }: Wanted) {
  const buildingId = useAppSelector(selectBuildingIdFromSession);
  const isResident = useAppSelector(selectUserRole) === 'Client';
  const ownId = useAppSelector(selectUserId);
  const [changed, setChanged] = useState(packageData);

  const found = useRequest(
    async () => {
      const { data } = await getPackages({
        buildingId: Number(buildingId),
        clientId: isResident ? ownId : clientId,
        limit: LIMIT,
      }).catch(() => {
        throw new Error('Failed to load package data.');
      });
      const one = data.packages.find(({ id }) => String(id) === String(packageId));
      if (!one) throw new Error('Failed to find package');
      return one;
    },
    packageData ? null : `${packageId}`,
  );
  const settings = useRequest(() => getPackagesSettings(Number(buildingId)), buildingId);

  const [isRetrying, setIsRetrying] = useState(false);
  const reloadSettings = async () => {
    setIsRetrying(true);
    await settings.reload();
    setIsRetrying(false);
  };

  return {
    shown: changed ?? found.data,
    show: setChanged,
    settings: settings.data?.data,
    isLoading: found.isLoading || (settings.isLoading && !settings.data && !isRetrying),
    error: found.error,
    reload: found.reload,
    settingsError: settings.error || isRetrying ? 'Failed to load package settings.' : '',
    reloadSettings,
    isRetrying,
  };
}
