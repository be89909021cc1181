import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { ConfirmationModal } from '@/components/dialogs/ConfirmationModal';
import { useQuestion } from '@/components/dialogs/useQuestion';
import { ScrollView } from '@/components/ScrollView';
import { COLOR_PRIMARY, SPACE } from '@/components/theme/tokens';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { useVehiclesOfPhone } from '../data/useVehicles';
import type { ValetVehicle } from '../records';
import { VehicleRow } from '../vehicle/VehicleRow';
import { useCheckInVehicle } from './useCheckInVehicle';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    APP_VALET_SELECT_VEHICLE: {
      phone: string;
      /** What was found for it. */
      vehicles: ValetVehicle[];
    };
  }
}

/** The cars that came with a phone number before. */
export function ValetSelectVehicle({ navigation, route }: ScreenProps<'APP_VALET_SELECT_VEHICLE'>) {
  const { phone, vehicles: found } = route.params;
  const { data: vehicles = found } = useVehiclesOfPhone(phone, found);
  const { isCheckInPending, requestCheckInVehicle } = useCheckInVehicle();
  // Whoever has a car here may have come for it: then another one isn't checked in by a slip.
  const [hasCarHere, setHasCarHere] = useState(false);
  if (!hasCarHere && vehicles.some(({ status }) => status !== 'checked-out')) setHasCarHere(true);
  const comeback = useQuestion(requestCheckInVehicle, found[0]);

  return (
    <ScrollView contentContainerStyle={styles.list}>
      {vehicles.map((vehicle) => (
        <VehicleRow
          key={vehicle.id}
          vehicle={vehicle}
          timed={['in-progress', 'requested']}
          isDisabled={isCheckInPending}
          onPress={() =>
            hasCarHere && vehicle.status === 'checked-out'
              ? comeback.ask(vehicle)
              : requestCheckInVehicle(vehicle)
          }
        />
      ))}
      <Button
        bordered
        size="large"
        loading={isCheckInPending}
        indicatorColor={COLOR_PRIMARY}
        onPress={() => navigation.navigate(SCREEN_NAMES.APP_VALET_ADD_NEW_VEHICLE, { phone })}
      >
        Add New Vehicle
      </Button>
      <ConfirmationModal
        {...comeback.dialog}
        contentText={`${comeback.subject.licensePlate} has left. Has it come back?`}
        confirmButtonText="Check in"
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ list: { gap: SPACE.medium, padding: SPACE.large } });
