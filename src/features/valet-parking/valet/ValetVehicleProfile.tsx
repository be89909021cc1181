import { StyleSheet, View } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { Note } from '@/components/Note';
import { ScrollView } from '@/components/ScrollView';
import { SPACE } from '@/components/theme/tokens';
import { selectBuildingIdFromSession, useZone } from '@/core/building/state';
import type { ScreenProps } from '@/core/navigation';
import { useFailureMessage } from '@/core/requests/useFailureMessage';
import { useAppSelector } from '@/core/store';
import { useValetSettings, useVehicle } from '../data/useVehicles';
import type { ValetVehicle } from '../records';
import { VehicleInfo } from '../vehicle/VehicleInfo';
import { ContactInformation } from './ContactInformation';
import { ParkingActions } from './ParkingActions';
import { ServiceSummary } from './ServiceSummary';
import { ValetActions } from './ValetActions';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    APP_VALET_VEHICLE_PROFILE: {
      vehicleLicensePlate: string;
      /** For the resident, who only looks at it. */
      isParkingMode?: boolean;
      /** What the header's arrow does, if not one step back. */
      onReturn?: () => void;
      /** As a list has shown it: it may have another plate by now. */
      vehicle?: ValetVehicle;
    };
  }
}

/** A car: what a valet does with it next, or how far it has come for the resident. */
export function ValetVehicleProfile({ route }: ScreenProps<'APP_VALET_VEHICLE_PROFILE'>) {
  const { vehicleLicensePlate, isParkingMode = false, vehicle: seen, onReturn } = route.params;
  const buildingId = useAppSelector(selectBuildingIdFromSession);
  const timezone = useZone();
  const { data: vehicle, ...request } = useVehicle(vehicleLicensePlate, seen);
  const { data: settings, error: settingsError } = useValetSettings(buildingId);
  useFailureMessage(settingsError);

  if (!vehicle) {
    if (request.isLoading) return <Loading />;
    if (request.error) return <LoadFailure error={request.error} onRetry={request.reload} />;
    const text = `There is no vehicle with the license plate ${vehicleLicensePlate}.`;
    // A valet may have corrected the plate: the way back leads to the guest, who has the new one.
    if (onReturn) return <Note text={text} action="Go back" onPress={onReturn} />;
    return <Note text={text} action="Try again" onPress={request.reload} />;
  }

  const isFree = Boolean(settings?.freeForResidents && vehicle.clientId);
  return (
    <View style={styles.page}>
      <ScrollView style={styles.page} contentContainerStyle={styles.content}>
        <VehicleInfo vehicle={vehicle} shouldHidePaidLabel={isParkingMode || isFree} />
        {!isParkingMode && <ContactInformation vehicle={vehicle} />}
        {vehicle.status !== 'checked-out' && (
          <ServiceSummary
            vehicle={vehicle}
            timezone={timezone}
            isParkingMode={isParkingMode}
            freeForResidents={settings?.freeForResidents}
          />
        )}
      </ScrollView>
      {isParkingMode ? (
        <ParkingActions buildingId={buildingId} />
      ) : (
        <ValetActions
          vehicle={vehicle}
          isFree={isFree}
          isPaymentRequired={settings?.paymentRequired}
          isLoading={request.isLoading}
          reload={request.refresh}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: SPACE.huge, padding: SPACE.large },
});
