import type { GuestRecord } from '@/features/guest-access/records';

/**
 * What the screens that are still to come are given when they open. Each takes its line along into
 * its own file and makes it exact.
 */
declare module '@/core/navigation/params' {
  interface ScreenParams {
    APP_PARKING_GUEST_INFO: { guestData: GuestRecord } & OwnWayBack;
    APP_PARKING_ADD_VEHICLE: { guestId: number };
    APP_VALET_VEHICLE_PROFILE: {
      vehicleLicensePlate: string;
      isParkingMode?: boolean;
    } & OwnWayBack;
    APP_VALET_SELECT_VEHICLE: { phone: string; vehicles: unknown[] };
    APP_VALET_VEHICLE_CONDITION: {
      vehicle: unknown;
      timezone?: string;
      freeForResidents?: boolean;
    };
    APP_VALET_ADD_NEW_VEHICLE: { phone: string };
    APP_VALET_ADD_KEY_TAG: { vehicleData: unknown } & OwnWayBack;
    APP_VALET_EDIT_VEHICLE_PROFILE: {
      mode: 'Edit' | 'Create';
      vehicle: unknown;
      setUpdatedVehicle?: (vehicle: never) => void;
    } & OwnWayBack;
  }
}

/** What the header's arrow does, if not one step back. */
type OwnWayBack = { onReturn?: () => void };
