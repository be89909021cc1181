import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { SPACE } from '@/components/theme/tokens';
import { leave, SCREEN_NAMES, type ScreenNavigation } from '@/core/navigation';
import { useToday } from '@/core/time/clock';
import { convertPriceToDecimal, momentText } from '../data/vehicle';
import type { ValetVehicle } from '../records';
import { SmallButton } from '../vehicle/SmallButton';
import { ProfilePart } from './ProfilePart';

type Props = {
  vehicle: ValetVehicle;
  timezone: string;
  isParkingMode: boolean;
  freeForResidents?: boolean;
};

/** The ticket of a car that is here. Valets tag its key and take photos of it. */
export function ServiceSummary({ vehicle, timezone, isParkingMode, freeForResidents }: Props) {
  const navigation = useNavigation<ScreenNavigation>();
  const { keyTag, ticketNumber, ticketPhotos, startDate, endDate, serviceFee, tip } = vehicle;
  const today = useToday(timezone);

  const assignKeyTag = () =>
    navigation.navigate(SCREEN_NAMES.APP_VALET_ADD_KEY_TAG, {
      vehicleData: vehicle,
      onReturn: () => leave(navigation),
    });
  const takePhotos = () =>
    navigation.navigate(SCREEN_NAMES.APP_VALET_VEHICLE_CONDITION, {
      vehicle,
      freeForResidents,
      timezone,
    });

  return (
    <ProfilePart title="Service Summary">
      {!isParkingMode && (
        <View style={styles.row}>
          <Text size="large">Key Tag - {keyTag ? `#${keyTag}` : 'Not Assigned'}</Text>
          {!keyTag && <SmallButton onPress={assignKeyTag}>Assign Key Tag</SmallButton>}
        </View>
      )}
      {ticketNumber ? <Text size="large">Ticket No. {ticketNumber}</Text> : null}
      {startDate && <Text size="large">Start - {momentText(startDate, timezone, today)}</Text>}
      {endDate && <Text size="large">End - {momentText(endDate, timezone, today)}</Text>}
      {serviceFee ? (
        <Text size="large">Service Fee - ${convertPriceToDecimal(serviceFee)}</Text>
      ) : null}
      {tip ? <Text size="large">Tips - ${convertPriceToDecimal(tip)}</Text> : null}
      {!isParkingMode && (
        <View style={styles.row}>
          <Text size="large">Vehicle Condition</Text>
          <SmallButton onPress={takePhotos}>Take Photos {ticketPhotos?.length ?? 0}/9</SmallButton>
        </View>
      )}
    </ProfilePart>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: SPACE.small,
  },
});
