import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500 } from '@/components/theme/tokens';
import { useZone } from '@/core/building/state';
import { formatInZone } from '@/core/time/zones';
import { getProperDeliveryHoursFormat } from '../data/deliverySlots';
import { getProperName, numberOf } from '../data/packageTexts';
import type { PackageRecord, PackagesSettings } from '../records';
import { StaffPackageRow } from '../StaffPackageRow';

type Settings = PackagesSettings | undefined;

/** When it is to be brought, or was handed over. */
function timesOf(one: PackageRecord, settings: Settings, timezone: string) {
  const { status, checkinAt, checkoutAt, deliveryDate, deliveryHours, deliveryHoursEnd } = one;
  if (status === 'Requested') {
    const day = (settings?.d2dMode && deliveryDate) || checkinAt;
    const length = settings?.deliverySlotLength;
    return [
      day ? formatInZone(day, 'MM/dd/yyyy', 'UTC') : '-',
      checkinAt && deliveryHours != null
        ? getProperDeliveryHoursFormat(deliveryHours, deliveryHoursEnd, length)
        : '-',
    ];
  }
  if (status === 'Received' && checkoutAt) {
    return ['MM/dd/yyyy', "hh:mmaaaaa'm'"].map((part) => formatInZone(checkoutAt, part, timezone));
  }
  return status === 'Pending' || status === 'Received' ? ['-', '-'] : ['', ''];
}

type Props = {
  packageData: PackageRecord;
  settings: Settings;
  isSelected: boolean;
  onOpen: () => void;
  onToggle: () => void;
};

/** One of a resident's packages, as the staff see it. */
export function PackageCard({ packageData, settings, isSelected, onOpen, onToggle }: Props) {
  const timezone = useZone();
  const [day, time] = timesOf(packageData, settings, timezone);

  return (
    <StaffPackageRow
      packageData={packageData}
      title={getProperName(packageData.carrier)}
      text={numberOf(packageData)}
      isTicked={isSelected}
      onOpen={onOpen}
      onToggle={onToggle}
    >
      <View style={styles.moment}>
        <Text size="caption" style={styles.day}>
          {day}
        </Text>
        <Text size="caption" style={styles.time}>
          {time}
        </Text>
      </View>
    </StaffPackageRow>
  );
}

const styles = StyleSheet.create({
  moment: { marginLeft: 'auto' },
  day: { fontWeight: 'bold', textAlign: 'right' },
  time: { color: COLOR_BLACK_500, textAlign: 'right' },
});
