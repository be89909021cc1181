import { useSaveOver } from '@/core/requests/useSaveOver';
import { createFormData } from '@/core/utils/formData';
import { findVehicle, updateVehicleProfile } from '../api';
import type { ValetVehicle, VehiclePhoto } from '../records';

type Saved = Omit<ValetVehicle, 'photo'> & { photo: VehiclePhoto };

/**
 * A car is sent back whole. While somebody typed, a colleague may have fetched it, taken photos or
 * corrected its plate. `seen` is what stood there when they began, where that has changed before the page
 * opened again.
 */
export function useSaveVehicle(vehicle: ValetVehicle) {
  const saveOver = useSaveOver<Saved>();

  return (edits: Partial<Saved>, seen: Partial<Saved>) => {
    const wanted = { ...vehicle, ...edits };
    return saveOver({
      shown: { ...vehicle, ...seen },
      wanted,
      read: async () => {
        const { licensePlate } = wanted;
        // An earlier try may have corrected the plate already, though its answer got lost.
        const newest =
          (await findVehicle(vehicle)) ?? (await findVehicle({ ...vehicle, licensePlate }));
        if (newest) return newest;
        throw new Error('Somebody has changed this vehicle meanwhile. Please open it again.');
      },
      send: ({ photo, ...rest }) =>
        updateVehicleProfile(vehicle.id, createFormData({ ...rest, photo })),
    });
  };
}
