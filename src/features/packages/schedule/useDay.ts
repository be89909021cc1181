import { useState } from 'react';
import { selectBuildingIdFromSession, useZone } from '@/core/building/state';
import { useLooksByItself } from '@/core/requests/useLooksByItself';
import { useOnReturn } from '@/core/requests/useOnReturn';
import { useRequest } from '@/core/requests/useRequest';
import { useAppSelector } from '@/core/store';
import { useToday } from '@/core/time/clock';
import { loadText } from '@/core/utils/loadText';
import { getPackages } from '../api';
import { startOfDay } from '../data/deliverySlots';
import type { PackageRecord } from '../records';
import { useSelection } from '../useSelection';

/** The deliveries of one day, today at first, and those that are ticked: always one resident's. */
export function useDay() {
  const buildingId = useAppSelector(selectBuildingIdFromSession);
  const zone = useZone();
  /** Kept only if somebody chose it: the page may stay open overnight. */
  const [chosen, setChosen] = useState('');
  const today = useToday(zone);
  const day = chosen || today;

  const { data, error, reload } = useRequest(
    () =>
      getPackages({
        buildingId: Number(buildingId),
        deliveryDate: startOfDay(day, zone),
        status: 'Requested',
      }),
    buildingId && ['packages', buildingId, day],
  );
  // Residents ask for deliveries all day long, while the page lies open on the desk.
  useLooksByItself('packages', 1);
  // Those that have just been handed over leave at once.
  const packages = data?.data.packages.filter(({ status }) => status === 'Requested');

  const { selected, select, toggle } = useSelection(packages ?? []);
  const drop = () => select([]);
  useOnReturn(drop);

  return {
    day,
    setDay(next: string) {
      drop();
      setChosen(next === today ? '' : next);
    },
    packages,
    error: loadText(error, 'There was an error loading packages.'),
    reload,
    selected,
    toggle,
    canSelect: ({ clientId }: PackageRecord) =>
      selected.length === 0 || selected[0].clientId === clientId,
  };
}
