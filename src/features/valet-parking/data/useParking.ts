import { usePagedList } from '@/core/requests/usePagedList';
import { useRequest } from '@/core/requests/useRequest';
import { getActivities, getGuestsVehicles, getMyVehicles, getParkingBalance } from '../api';
import type { ParkingVehicle } from '../records';

const withId = (vehicle: ParkingVehicle) => ({ id: vehicle.vehicleId, ...vehicle });

/** In cents. It pays for cars: when one of them changes, the balance may have, too. */
export const useParkingBalance = () =>
  useRequest(async () => (await getParkingBalance()).data?.balance ?? 0, ['vehicles/balance']);

export const useParkingLog = () =>
  usePagedList(async () => {
    const { data } = await getActivities();
    return { items: data.map((entry, id) => ({ id, ...entry })), isLast: true };
  }, ['vehicles/balance/log']);

export const useMyVehicles = () =>
  useRequest(async () => (await getMyVehicles()).data.map(withId), ['vehicles/parking', 'mine']);

export const useGuestVehicles = (guestId: number) =>
  useRequest(
    async () => (await getGuestsVehicles(guestId)).data.map(withId),
    ['vehicles/parking', guestId],
  );
