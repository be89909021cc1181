import { createFormData } from '@/core/utils/formData';
import { updateVehicleProfile } from '../api';
import type { ValetVehicle, VehicleDetails } from '../records';
import { findVehicle } from './findVehicle';

type VehicleEdits = Partial<Omit<ValetVehicle, 'photo'> & VehicleDetails>;

/** An earlier try may have corrected the plate already, though its answer got lost. */
async function newestOf(known: ValetVehicle, corrected = known.licensePlate) {
  const found =
    (await findVehicle(known)) ?? (await findVehicle({ ...known, licensePlate: corrected }));
  if (found) return found;
  throw new Error('Somebody has changed this vehicle meanwhile. Please open it again.');
}

/**
 * A car is sent back whole. While somebody typed, a colleague may have fetched it or taken photos:
 * so what was typed goes into the newest record, not into the one that the form began with.
 */
export async function saveVehicle(known: ValetVehicle, edits: VehicleEdits) {
  const { photo, ...rest } = { ...(await newestOf(known, edits.licensePlate)), ...edits };
  return updateVehicleProfile(known.id, createFormData({ ...rest, photo }));
}
