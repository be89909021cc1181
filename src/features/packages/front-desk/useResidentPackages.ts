import { useState } from 'react';
import { useRequest } from '@/core/requests/useRequest';
import { getPackages, getPackagesSettings } from '../api';
import type { PackageRecord } from '../records';

/** All packages of one resident, and which of them are ticked. */
export function useResidentPackages(clientId: number, buildingId: number) {
  const [ticked, setTicked] = useState<number[]>([]);
  const { data, ...request } = useRequest(async () => {
    const [packages, settings] = await Promise.all([
      getPackages({ buildingId, clientId }),
      getPackagesSettings(buildingId),
    ]);
    return { packages: packages.data.packages, isDoorToDoor: Boolean(settings.data.d2dMode) };
  }, ['packages', buildingId, clientId, 'all']);
  const { packages = [], isDoorToDoor = false } = data ?? {};

  return {
    ...request,
    packages,
    isDoorToDoor,
    selected: packages.filter(({ id }) => ticked.includes(id)),
    toggle: (id: number) =>
      setTicked(ticked.includes(id) ? ticked.filter((one) => one !== id) : [...ticked, id]),
    select: (chosen: PackageRecord[]) => setTicked(chosen.map(({ id }) => id)),
  };
}
