import type { Picture } from '@/platform/photos';

/** Each state leads to the next one, and from the last to the first. */
export type ValetVehicleStatus =
  'checked-out' | 'checked-in' | 'requested' | 'in-progress' | 'arrived';

export type ValetAction = 'check-in' | 'request' | 'assign' | 'arrive' | 'check-out';

/** A moment as the server writes it. */
type Moment = string | number;

export type TicketPhoto = { photo: string; createdAt: Moment };

/** A car with its current ticket. All money is in cents. */
export type ValetVehicle = {
  id: number;
  phone: string | number | null;
  visitorName: string;
  licensePlate: string;
  color: string;
  make: string;
  model: string;
  status: ValetVehicleStatus;
  ticketId?: number;
  ticketNumber: string;
  ticketPhotos: TicketPhoto[] | null;
  startDate: Moment | null;
  /** When it was asked for. */
  endDate: Moment | null;
  paid: boolean;
  serviceFee: number;
  tip: number;
  /** Whom the car is for. */
  residentName: string;
  residentUnit: string;
  keyTag: number | null;
  photo: string | null;
  /** Whose car it is, when that is a resident. */
  clientId?: number | null;
  clientName?: string | null;
  apartment?: string | null;
};

/** The stored name of a photo, or a new one; null once it has been removed. */
export type VehiclePhoto = string | Picture | null;

/** What somebody types in of a car. */
export type VehicleDetails = { color: string; make: string; model: string; photo: VehiclePhoto };

/** The price for all cars that stay up to so many hours. */
type PriceBand = { duration: number; price: number; enabled: boolean };

export type ValetSettings = {
  paymentRequired: boolean;
  freeForResidents: boolean;
  pricing: PriceBand[];
};

/** A car as its resident or their guests see it. */
export type ParkingVehicle = {
  vehicleId: number;
  licensePlate: string;
  color: string;
  make: string;
  model: string;
  status: ValetVehicleStatus;
};

/** What was spent of the parking balance. The server writes the times as they are read. */
export type ParkingLogEntry = {
  initiator: string;
  amount: number;
  checkin: string;
  checkout: string;
  duration: string;
};

export type ParkingTopUpRequest = {
  /** In dollars, unlike all other money here. */
  amount: number;
  sendReceipt: true;
  /** Of a new card; the saved one needs none. */
  cardToken?: string;
};

declare module '@/core/requests/records' {
  interface Records {
    vehicles: true;
    'vehicles/balance': true;
    'vehicles/balance/log': true;
    'vehicles/parking': true;
    valetSettings: true;
  }
}
