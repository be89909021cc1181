import { getValetVehicles, getVehicleDataArray } from '../api';
import type { ValetVehicle } from '../records';

/**
 * A car that has been seen before, as it is now, or null. The server finds cars by what stands on them,
 * not by their ids. When a colleague has corrected the plate, the ticket still leads there.
 */
export async function findVehicle(
  { id, licensePlate, ticketNumber }: ValetVehicle,
  buildingId?: number | null,
) {
  const itself = (found: { data: ValetVehicle[] }) => found.data.find((one) => one.id === id);
  return (
    itself(await getVehicleDataArray(licensePlate, buildingId)) ??
    (ticketNumber ? itself(await getValetVehicles({ ticketNumber })) : undefined) ??
    null
  );
}
