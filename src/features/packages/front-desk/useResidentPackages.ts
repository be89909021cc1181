import { useState } from 'react';
import { usePagedList } from '@/core/requests/usePagedList';
import { getPackages, getPackagesSettings } from '../api';
import type { PackageRecord } from '../records';

/** All packages of one resident, and which of them are ticked. */
export function useResidentPackages(clientId: number, buildingId: number) {
  const [isDoorToDoor, setIsDoorToDoor] = useState(false);
  const [ticked, setTicked] = useState<number[]>([]);

  const { items, change, putOnTop, ...list } = usePagedList(async () => {
    const [packages, settings] = await Promise.all([
      getPackages({ buildingId, clientId }),
      getPackagesSettings(buildingId),
    ]);
    setIsDoorToDoor(Boolean(settings.data.d2dMode));
    return { items: packages.data.packages, isLast: true };
  });

  return {
    ...list,
    packages: items,
    isDoorToDoor,
    selected: items.filter(({ id }) => ticked.includes(id)),
    toggle: (id: number) =>
      setTicked(ticked.includes(id) ? ticked.filter((one) => one !== id) : [...ticked, id]),
    select: (packages: PackageRecord[]) => setTicked(packages.map(({ id }) => id)),
    add: (created: PackageRecord) => {
      setTicked([]);
      putOnTop(created);
    },
    /** What comes back from a form may lack when the package came in. */
    replace: (saved: PackageRecord) =>
      change((known) =>
        known.map((one) => (one.id === saved.id ? { ...saved, checkinAt: one.checkinAt } : one)),
      ),
    remove: (ids: number[]) => {
      setTicked([]);
      change((known) => known.filter(({ id }) => !ids.includes(id)));
    },
  };
}
