import { createFormData } from '@/core/utils/formData';
import { getVehicleDataArray, updateVehicleProfile } from '../api';
import type { ValetVehicle, VehicleDetails } from '../records';

export type VehicleEdits = Partial<Omit<ValetVehicle, 'photo'> & VehicleDetails>;

/**
 * A car is sent back whole. While somebody typed, a colleague may have fetched it or taken photos:
 * so what was typed goes into the newest record, not into the one that the form began with.
 */
export async function saveVehicle(known: ValetVehicle, edits: VehicleEdits) {
  const { data } = await getVehicleDataArray(known.licensePlate);
  const newest = data.find(({ id }) => id === known.id) ?? known;
  const { photo, ...rest } = { ...newest, ...edits };
  return updateVehicleProfile(known.id, createFormData({ ...rest, photo }));
}
