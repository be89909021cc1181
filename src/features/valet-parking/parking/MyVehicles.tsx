import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { SPACE } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { SCREEN_NAMES, type ScreenNavigation } from '@/core/navigation';
import { useMyVehicles } from '../data/useParking';
import { ParkingBalance } from './ParkingBalance';
import { ParkingVehicleSummary } from './ParkingVehicleSummary';

/** What is left to park with, and where the resident's cars are. */
export function MyVehicles() {
  const navigation = useNavigation<ScreenNavigation>();
  const { data: vehicles, error, reload } = useMyVehicles();

  const open = (vehicleLicensePlate: string) =>
    navigation.navigate(SCREEN_NAMES.APP_VALET_VEHICLE_PROFILE, {
      vehicleLicensePlate,
      isParkingMode: true,
    });

  return (
    <ScrollView contentContainerStyle={styles.page}>
      <ParkingBalance />
      <Text size="heading" accessibilityRole="header" style={styles.heading}>
        Vehicles list
      </Text>
      {!vehicles && (error ? <LoadFailure error={error} onRetry={reload} /> : <Loading />)}
      {vehicles?.map((vehicle) => (
        <Touchable key={vehicle.id} onPress={() => open(vehicle.licensePlate)}>
          <ParkingVehicleSummary vehicle={vehicle} />
        </Touchable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: SPACE.medium, padding: SPACE.large },
  heading: { marginTop: SPACE.small, fontWeight: '600' },
});
