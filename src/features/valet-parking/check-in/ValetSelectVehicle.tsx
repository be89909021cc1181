import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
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

  return (
    <ScrollView contentContainerStyle={styles.list}>
      {vehicles.map((vehicle) => (
        <VehicleRow
          key={vehicle.id}
          vehicle={vehicle}
          timed={['in-progress', 'requested']}
          isDisabled={isCheckInPending}
          onPress={() => requestCheckInVehicle(vehicle)}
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
    </ScrollView>
  );
}

const styles = StyleSheet.create({ list: { gap: SPACE.medium, padding: SPACE.large } });
