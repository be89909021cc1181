import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Badge } from '@/components/Badge';
import { Text } from '@/components/Text';
import { BORDER, COLOR_BASE_WHITE, RADIUS, SPACE } from '@/components/theme/tokens';
import { useHasLargeText } from '@/components/useHasLargeText';
import { vehicleStatusItems } from '../data/statusItems';
import type { ParkingVehicle } from '../records';
import { VehicleBasicDetailsRow } from '../vehicle/VehicleBasicDetailsRow';

const COLORS: Partial<Record<string, string>> = {
  'checked-in': 'green',
  arrived: 'blue',
  requested: 'orange',
  'in-progress': 'purple',
};

/** The colour of a state's badge; grey for all others. */
export const getColorVehicleStatus = (status: string) => COLORS[status];

type Props = {
  vehicle: ParkingVehicle;
  /** Stands beside the badge. */
  children?: ReactNode;
};

/** A car of the resident or of a guest. */
export function ParkingVehicleSummary({ vehicle, children }: Props) {
  const { licensePlate, status, color, make, model } = vehicle;
  const hasLargeText = useHasLargeText();
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Text size="heading" style={[styles.plate, hasLargeText && styles.whole]}>
          {licensePlate}
        </Text>
        <Badge color={getColorVehicleStatus(status)} style={styles.badge}>
          {vehicleStatusItems.find(({ value }) => value === status)?.label}
        </Badge>
        {children}
      </View>
      <VehicleBasicDetailsRow {...{ color, make, model }} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    ...BORDER,
    gap: SPACE.tiny,
    padding: SPACE.medium,
    borderRadius: RADIUS.medium,
    backgroundColor: COLOR_BASE_WHITE,
  },
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    alignItems: 'center',
    gap: SPACE.small,
    minHeight: 32,
  },
  plate: { flex: 1, fontWeight: '600' },
  whole: { flexBasis: '100%' },
  badge: { alignSelf: 'center', paddingHorizontal: SPACE.small },
});
