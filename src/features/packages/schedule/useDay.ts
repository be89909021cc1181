import { useState } from 'react';
import { selectBuildingIdFromSession, selectZone } from '@/core/building/state';
import { useOnReturn } from '@/core/requests/useOnReturn';
import { useRequest } from '@/core/requests/useRequest';
import { useAppSelector } from '@/core/store';
import { today } from '@/core/time/days';
import { getPackages } from '../api';
import { startOfDay } from '../data/deliverySlots';
import type { PackageRecord } from '../records';

/** The deliveries of one day, today at first, and those that are ticked: always one resident's. */
export function useDay() {
  const buildingId = useAppSelector(selectBuildingIdFromSession);
  const zone = useAppSelector(selectZone);
  const [day, setDay] = useState(today);
  const [chosenIds, setChosenIds] = useState<number[]>([]);

  const { data, error, reload } = useRequest(
    () =>
      getPackages({
        buildingId: Number(buildingId),
        deliveryDate: startOfDay(day, zone),
        status: 'Requested',
      }),
    buildingId && ['packages', buildingId, day],
  );
  const packages = data?.data.packages;

  const drop = () => setChosenIds([]);
  useOnReturn(drop);

  const chosen = chosenIds.flatMap((id) => packages?.find((one) => one.id === id) ?? []);
  return {
    day,
    setDay(next: string) {
      drop();
      setDay(next);
    },
    packages,
    error: error && 'There was an error loading packages.',
    reload,
    chosen,
    drop,
    canChoose: ({ clientId }: PackageRecord) =>
      chosen.length === 0 || chosen[0].clientId === clientId,
    toggle: ({ id }: PackageRecord) =>
      setChosenIds(
        chosenIds.includes(id) ? chosenIds.filter((one) => one !== id) : [...chosenIds, id],
      ),
  };
}
