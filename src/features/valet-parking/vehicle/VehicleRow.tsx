import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { BORDER, COLOR_BASE_WHITE, RADIUS, SPACE } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import type { ValetVehicle, ValetVehicleStatus } from '../records';
import { StatusChip } from './Chip';
import { VehicleBasicDetailsRow } from './VehicleBasicDetailsRow';

type Props = {
  vehicle: ValetVehicle;
  onPress: () => void;
  isDisabled?: boolean;
  timed?: ValetVehicleStatus[];
  /** In place of the plate. */
  title?: ReactNode;
  /** The plate stands among the details, too. */
  repeatsPlate?: boolean;
};

/** A car in a valet's list. */
export function VehicleRow({ vehicle, onPress, isDisabled, timed, title, repeatsPlate }: Props) {
  const { licensePlate, color, make, model } = vehicle;
  return (
    <Touchable disabled={isDisabled} onPress={onPress} style={styles.row}>
      <View style={styles.head}>
        {title ?? <Text style={styles.plate}>{licensePlate}</Text>}
        <StatusChip vehicle={vehicle} timed={timed} />
      </View>
      <VehicleBasicDetailsRow
        {...{ color, make, model }}
        licenseNumber={repeatsPlate ? licensePlate : undefined}
        showDetails
      />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    ...BORDER,
    gap: SPACE.medium,
    padding: SPACE.medium,
    borderRadius: RADIUS.medium,
    backgroundColor: COLOR_BASE_WHITE,
  },
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: SPACE.small,
  },
  plate: { flexShrink: 1, fontSize: 20, lineHeight: 26, fontWeight: '600' },
});
