import { selectBuildingIdFromSession } from '@/core/building/state';
import { useLooksByItself } from '@/core/requests/useLooksByItself';
import { usePagedList } from '@/core/requests/usePagedList';
import { useRequest } from '@/core/requests/useRequest';
import { useAppSelector } from '@/core/store';
import {
  findVehicle,
  getValetSettings,
  getValetVehicles,
  getValetVehiclesForRequests,
  getVehicleDataArray,
} from '../api';
import type { ValetVehicle } from '../records';

/** The cars that wait for a valet. Visitors ask for theirs all day long, and browsers get no notices. */
export function useOpenRequests() {
  useLooksByItself('vehicles', 1);
  return usePagedList(
    async () => ({ items: (await getValetVehiclesForRequests()).data, isLast: true }),
    ['vehicles', 'requests'],
  );
}

export const useVehicleSearch = (search: string, status: string) =>
  usePagedList(
    async () => ({ items: (await getValetVehicles({ status }, search)).data, isLast: true }),
    ['vehicles', 'search', search, status],
  );

/** The cars that came with a phone number; at first those that it was found with. */
export const useVehiclesOfPhone = (phone: string, initial: ValetVehicle[]) =>
  useRequest(async () => (await getValetVehicles({ phone })).data, ['vehicles', 'phone', phone], {
    initial,
  });

/**
 * The car with this plate, or null when there is none. One that has been seen, here or in a list, is
 * found again also when its plate has been corrected.
 */
export function useVehicle(licensePlate: string, seen?: ValetVehicle, initial?: ValetVehicle) {
  const buildingId = useAppSelector(selectBuildingIdFromSession);
  return useRequest(
    async (before?: ValetVehicle | null) => {
      const known = before ?? seen;
      if (known) return findVehicle(known, buildingId);
      return (await getVehicleDataArray(licensePlate, buildingId)).data.at(0) ?? null;
    },
    // Without a plate the server would find any car.
    licensePlate ? ['vehicles', 'plate', licensePlate, buildingId, seen?.id] : null,
    { initial },
  );
}

export const useValetSettings = (buildingId: number | null) =>
  useRequest(
    async () => (await getValetSettings(Number(buildingId))).data,
    buildingId && ['valetSettings', buildingId],
  );
