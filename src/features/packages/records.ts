import type { BuildingRecord } from '@/core/building/records';
import type { UserRecord } from '@/core/session/records';

/** Times of day are minutes since midnight. */
export type PackagesSettings = {
  locations?: { name: string }[];
  /** The weekdays of deliveries, "Su" to "Sa". */
  businessHours?: { name: string; startTime: number; endTime: number }[];
  /** In hours. */
  deliverySlotLength?: number;
  /** Residents may have packages brought to their door. */
  d2dMode?: boolean;
  allowQuickScan?: boolean;
  trackingNumberRequired?: boolean;
  allowASAP?: boolean;
  packageRooms?: PackageRoom[];
};

export type PackageRoom = { id: number; name: string; url: string };

/** A resident as the lists of residents are sent. */
export type ResidentRecord = UserRecord & { buildingId: BuildingRecord; inHouse?: boolean };
