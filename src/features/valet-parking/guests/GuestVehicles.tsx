import { TrashIcon } from 'phosphor-react-native/src/icons/Trash';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ConfirmationModal } from '@/components/dialogs/ConfirmationModal';
import { COLOR_RED_500, SPACE } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { useSubmit } from '@/core/requests/useSubmit';
import { deleteGuestVehicle } from '../api';
import { ParkingVehicleSummary } from '../parking/ParkingVehicleSummary';
import type { ParkingVehicle } from '../records';

type Props = { guestId: number; vehicles: ParkingVehicle[] };

/** A guest's cars. One that isn't with the valets can be deleted. */
export function GuestVehicles({ guestId, vehicles }: Props) {
  const [doomedId, setDoomedId] = useState<number>();
  // It may be gone already, after a lost answer too.
  const doomed = vehicles.find(({ vehicleId }) => vehicleId === doomedId);
  const { submit: remove, isSubmitting } = useSubmit(deleteGuestVehicle, {
    done: 'The vehicle has been deleted.',
  });

  return (
    <View style={styles.list}>
      {vehicles.map((vehicle) => (
        <ParkingVehicleSummary key={vehicle.vehicleId} vehicle={vehicle}>
          {vehicle.status === 'checked-out' && (
            <Touchable
              accessibilityLabel={`Delete ${vehicle.licensePlate}`}
              onPress={() => setDoomedId(vehicle.vehicleId)}
              style={styles.delete}
            >
              <TrashIcon size={20} color={COLOR_RED_500} />
            </Touchable>
          )}
        </ParkingVehicleSummary>
      ))}
      <ConfirmationModal
        isVisible={doomed !== undefined}
        pending={isSubmitting}
        headerText="Delete Guest Vehicle"
        contentText={`This action will delete the guest vehicle with license plate number “${doomed?.licensePlate}” from your profile. Do you wish to proceed?`}
        confirmButtonText="Delete"
        onConfirm={() => doomed && remove(guestId, doomed.vehicleId)}
        onCancel={() => setDoomedId(undefined)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: SPACE.medium },
  delete: {
    width: 44,
    height: 44,
    margin: -6,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
