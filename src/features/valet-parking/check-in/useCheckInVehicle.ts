import { useNavigation } from '@react-navigation/native';
import { showMessage } from '@/core/flashMessage';
import { SCREEN_NAMES, type ScreenNavigation } from '@/core/navigation';
import { unlessDone } from '@/core/requests/failures';
import { useSubmit } from '@/core/requests/useSubmit';
import { createFormData } from '@/core/utils/formData';
import { createVehicleProfile, getValetVehicles, requestVehicle, whenStepLost } from '../api';
import { emptyVehicle } from '../data/vehicle';
import type { ValetVehicle } from '../records';
import { wayBack } from './wayBack';

const {
  APP_VALET_SELECT_VEHICLE,
  APP_VALET_ADD_NEW_VEHICLE,
  APP_VALET_VEHICLE_PROFILE,
  APP_VALET_ADD_KEY_TAG,
} = SCREEN_NAMES;

/** Finds cars and checks them in. One thing at a time: meanwhile further presses do nothing. */
export function useCheckInVehicle() {
  const navigation = useNavigation<ScreenNavigation>();
  const { submit: run, isSubmitting } = useSubmit((step: () => Promise<void>) => step());

  /** Whoever has left may have the next car before them, and must not take it for that one. */
  const tellCheckedIn = ({ licensePlate }: ValetVehicle) => {
    const name = navigation.isFocused() ? 'Vehicle' : licensePlate;
    showMessage({ type: 'success', message: `${name} was successfully checked in!` });
  };

  /** Whoever has left meanwhile isn't led on. */
  const leadOn = (open: () => void) => {
    if (navigation.isFocused()) open();
  };
  const openProfile = (vehicle: ValetVehicle) =>
    leadOn(() =>
      navigation.navigate(APP_VALET_VEHICLE_PROFILE, {
        vehicleLicensePlate: vehicle.licensePlate,
        vehicle,
      }),
    );

  /** Opens a car, and checks it in before when it isn't here. */
  const receive = async (vehicle: ValetVehicle, phone?: string) => {
    if (vehicle.status === 'checked-out') {
      await requestVehicle(vehicle, 'check-in', phone ? { phone } : undefined);
      tellCheckedIn(vehicle);
    }
    openProfile(vehicle);
  };

  const create = async (licensePlate: string, phone: string) => {
    const body = createFormData({ ...emptyVehicle, phone, licensePlate });
    const { data: vehicleData } = await createVehicleProfile(body)
      .catch(
        unlessDone(async () => {
          const data = (await getValetVehicles({ licensePlate })).data.at(0);
          return data ? { data } : null;
        }),
      )
      .catch(whenStepLost(licensePlate));
    tellCheckedIn(vehicleData);
    leadOn(() =>
      // The car is there now: the way back passes over the screen that made it.
      navigation.navigate(APP_VALET_ADD_KEY_TAG, { vehicleData, onReturn: wayBack(navigation, 1) }),
    );
  };

  return {
    isCheckInPending: isSubmitting,

    requestCheckInVehicle: (vehicle: ValetVehicle) => run(() => receive(vehicle)),

    /** `onFound` runs once it leads to a car, be it a new one. Until then the number may be wrong. */
    checkForVehicleByPhone: (phone: string, onFound: () => void) =>
      run(async () => {
        const { data: vehicles } = await getValetVehicles({ phone });
        if (vehicles.length > 0) onFound();
        leadOn(() =>
          vehicles.length > 0
            ? navigation.navigate(APP_VALET_SELECT_VEHICLE, { vehicles, phone })
            : navigation.navigate(APP_VALET_ADD_NEW_VEHICLE, { phone, onFound }),
        );
      }),

    checkForVehicleByTicket: (ticketNumber: string) =>
      run(async () => {
        const { data } = await getValetVehicles({ ticketNumber });
        if (data.length === 0) throw new Error('There is no vehicle with this ticket number');
        openProfile(data[0]);
      }),

    /** A car without a phone number gets this one; an unknown car becomes a new one. */
    checkForVehicleByLicense: (licensePlate: string, phone: string) =>
      run(async () => {
        const { data } = await getValetVehicles({ licensePlate });
        if (data.length === 0) return create(licensePlate, phone);
        await receive(data[0], String(data[0].phone || phone));
      }),
  };
}
