import { MagnifyingGlassIcon } from 'phosphor-react-native/src/icons/MagnifyingGlass';
import { StyleSheet } from 'react-native';
import { PagedList } from '@/components/lists/PagedList';
import { SPACE } from '@/components/theme/tokens';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { useOpenRequests } from '../data/useVehicles';
import { NothingBox } from '../vehicle/NothingBox';
import { VehicleRow } from '../vehicle/VehicleRow';

/** The cars that people wait for. */
export function ValetRequests({ navigation }: ScreenProps<'APP_VALET_REQUESTS'>) {
  const list = useOpenRequests();
  return (
    <PagedList
      list={list}
      renderItem={(vehicle) => (
        <VehicleRow
          vehicle={vehicle}
          timed={['in-progress', 'requested']}
          repeatsPlate
          onPress={() =>
            navigation.navigate(SCREEN_NAMES.APP_VALET_VEHICLE_PROFILE, {
              vehicleLicensePlate: vehicle.licensePlate,
              vehicle,
            })
          }
        />
      )}
      empty={<NothingBox Icon={MagnifyingGlassIcon} title="You don't have active requests now" />}
      contentContainerStyle={styles.list}
    />
  );
}

const styles = StyleSheet.create({ list: { gap: SPACE.medium, padding: SPACE.large } });
