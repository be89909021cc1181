import type { BuildingRecord } from '@/core/building/records';
import type { UserRecord } from '@/core/session/records';

/** One package. Moments are ISO texts; times of day are minutes since midnight. */
export type PackageRecord = {
  id: number;
  clientId: number;
  buildingId: number;
  /** "Pending", "Requested" or "Received". */
  status: string;
} & Partial<{
  carrier: string | null;
  trackingNumber: string | null;
  /** The server's own scan of the label; shown in place of the tracking number. */
  barcode: string | null;
  location: string | null;
  perishable: boolean;
  comment: string | null;
  image: string | null;
  checkinAt: string | null;
  checkoutAt: string | null;
  /** Midnight in the building at the start of the day. */
  deliveryDate: number | string | null;
  deliveryHours: number | null;
  deliveryHoursEnd: number | null;
  deliveryType: string | null;
  failedDeliveryDate: number | string | null;
  deliveryImage: string | null;
  signature: string | null;
  accessCode: number | string | null;
  residentName: string | null;
  residentUnit: string | null;
  residentAvatar: string | null;
  residentPhone: number | string | null;
  residentEmail: string | null;
  inHouse: boolean;
}>;

/** Times of day are minutes since midnight. */
export type PackagesSettings = {
  locations?: { name: string }[];
  /** The weekdays of deliveries, "Su" to "Sa". */
  businessHours?: { name: string; startTime: number; endTime: number }[];
  /** In hours. */
  deliverySlotLength?: number;
  /** Not enough by itself to have packages brought to the door: see `usePackagesSettings`. */
  d2dMode?: boolean;
  allowQuickScan?: boolean;
  trackingNumberRequired?: boolean;
  allowASAP?: boolean;
  packageRooms?: PackageRoom[];
};

type PackageRoom = { id: number; name: string; url: string };

/** What a resident has settled for their packages. Dates are milliseconds since 1970, 0 for none. */
export type ClientPackagesSettings = Partial<{
  vacationStartDate: number;
  vacationEndDate: number;
  vacationNote: string;
  ASAPDelivery: boolean;
  ASAPsignature: string;
}>;

/** A slot that is missing is free. */
export type DeliveryAvailability = { deliveryHours: number; isFullyBooked: boolean }[];

export type PackageRoomAccessCode = { code?: number | string | null };

export type DeliveryRequest = {
  ids: number[];
  deliveryDate: number;
  deliveryHours: number;
  deliveryHoursEnd: number;
  deliveryType: string;
};

/** A resident as the lists of residents are sent. */
export type ResidentRecord = UserRecord & { buildingId: BuildingRecord; inHouse?: boolean };

declare module '@/core/requests/records' {
  interface Records {
    packages: true;
    packageSettings: true;
  }
}
