import { ApiService } from '@/core/api/ApiService';
import { withFields, withLists } from '@/core/api/lists';
import { path, query, withSlashes } from '@/core/links/paths';
import { changes } from '@/core/requests/answers';
import { unlessDone, unlessGone, whenLost } from '@/core/requests/failures';
import type {
  ParkingLogEntry,
  ParkingTopUpRequest,
  ParkingVehicle,
  ValetAction,
  ValetSettings,
  ValetVehicle,
  ValetVehicleStatus,
} from './records';

// For valets

const CAR = { licensePlate: '', color: '', make: '', model: '' };

const vehiclesOf = (filters: Parameters<typeof query>[0]) =>
  withFields(withLists(ApiService.get<ValetVehicle[]>(`/valet/vehicle${query(filters)}`)), {
    ...CAR,
    visitorName: '',
    ticketNumber: '',
    residentName: '',
    residentUnit: '',
    serviceFee: 0,
    tip: 0,
  });

type Wanted = Partial<Record<'status' | 'phone' | 'ticketNumber' | 'licensePlate', string>>;

export const getValetVehicles = (filters: Wanted, search?: string) =>
  vehiclesOf({ search, ...filters });

export const getValetVehiclesForRequests = () =>
  vehiclesOf({ status: ['requested', 'in-progress', 'arrived'] });

/** The first one is the car with this plate. Residents find their own and their guests' cars. */
export const getVehicleDataArray = (licensePlate: string, buildingId?: number | null) =>
  vehiclesOf({ licensePlate, buildingId });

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

export const createVehicleProfile = (body: FormData) =>
  changes('vehicles', ApiService.post<ValetVehicle>('/valet/vehicle/', body));

export const updateVehicleProfile = (id: number, body: FormData) =>
  changes('vehicles', ApiService.put<ValetVehicle>(path`/valet/vehicle/${id}`, body));

export const updateTicketKeyTag = (ticketId: number, keyTag: string) =>
  changes(
    'vehicles',
    ApiService.put(path`/valet/ticket/${ticketId}/key-tag`, { keyTag: Number(keyTag) }),
  );

export const updateTicketPhotos = (ticketId: number, body: FormData) =>
  changes('vehicles', ApiService.post(path`/valet/ticket/${ticketId}/photos`, body));

export const deleteTicketPhoto = (vehicle: ValetVehicle, photo: string) =>
  changes(
    'vehicles',
    ApiService.delete(path`/valet/ticket/${Number(vehicle.ticketId)}/${withSlashes(photo)}`)
      .catch(unlessGone)
      .catch(
        unlessDone(async () => {
          const found = await findVehicle(vehicle);
          return found && !found.ticketPhotos?.some((one) => one.photo === photo) && { data: null };
        }),
      ),
  );

/** The next car may be on the screen by the time that a step fails. */
export const whenStepLost = (licensePlate: string) =>
  whenLost(
    `We don’t know whether this was done for ${licensePlate}. Please look before you try again.`,
  );

/** The server texts it to the visitor. */
export const sendPaymentLink = ({ id, licensePlate }: ValetVehicle) =>
  changes(null, ApiService.post(path`/valet/vehicle/${id}/send-sms`)).catch(
    whenLost(
      `We don’t know whether the payment link for ${licensePlate} was sent. Please ask the visitor before you send it again.`,
    ),
  );

const REACHED: Record<ValetAction, ValetVehicleStatus> = {
  'check-in': 'checked-in',
  request: 'requested',
  assign: 'in-progress',
  arrive: 'arrived',
  'check-out': 'checked-out',
};

/**
 * Leads a car to its next state. The same button then offers the step after that: whoever pressed it
 * again because an answer got lost would take that one, too.
 */
export const requestVehicle = (
  vehicle: ValetVehicle,
  action: ValetAction,
  body?: { phone: string },
) =>
  changes(
    'vehicles',
    ApiService.post<unknown>(path`/valet/vehicle/${vehicle.id}/${action}`, body).catch(
      unlessDone(async () => {
        const data = await findVehicle(vehicle);
        return data !== null && data.status !== vehicle.status && { data };
      }),
    ),
    { sets: [{ id: vehicle.id, status: REACHED[action] }] },
  ).catch(whenStepLost(vehicle.licensePlate));

export const getValetSettings = (buildingId: number) =>
  withLists(ApiService.get<ValetSettings>(`/valet/settings${query({ buildingId })}`), 'pricing');

// For residents

export const getParkingBalance = () =>
  withFields(ApiService.get<{ balance: number }>('/parking-balance'), { balance: 0 });

export const addFunds = (body: ParkingTopUpRequest) =>
  changes('vehicles/balance', ApiService.post('/parking-balance/payment', body));

export const getActivities = () =>
  withFields(withLists(ApiService.get<ParkingLogEntry[]>('/parking-balance/logs')), { amount: 0 });

/** A guest's parking is paid from the resident's balance, or no longer. */
export const changeParkingBalanceShare = (body: {
  guestId: number;
  parkingBalanceSharing: boolean;
}) => changes('guests', ApiService.put('/parking-balance/sharing', body));

export const getMyVehicles = () =>
  withFields(withLists(ApiService.get<ParkingVehicle[]>('/parking/my-vehicles')), CAR);

export const getGuestsVehicles = (guestId: number) =>
  withFields(
    withLists(ApiService.get<ParkingVehicle[]>(path`/parking/guest-vehicles/${guestId}`)),
    CAR,
  );

export const registerGuestNewVehicle = (body: FormData) =>
  changes('vehicles/parking', ApiService.post('/parking/vehicle', body));

export const deleteGuestVehicle = (guestId: number, vehicleId: number) =>
  changes(
    'vehicles/parking',
    ApiService.delete(path`/parking/vehicle/${vehicleId}`)
      .catch(unlessGone)
      .catch(
        unlessDone(async () => {
          const { data } = await getGuestsVehicles(guestId);
          return !data.some((vehicle) => vehicle.vehicleId === vehicleId) && { data: null };
        }),
      ),
    { drops: [vehicleId] },
  );
