import { Pressable, StyleSheet, View } from 'react-native';
import { CheckBox } from '@/components/CheckBox';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE, COLOR_BLACK_500, COLOR_GREY_500 } from '@/components/theme/tokens';
import { selectBuildingData } from '@/core/building/state';
import { useAppSelector } from '@/core/store';
import { formatInZone } from '@/core/time/zones';
import { getProperDeliveryHoursFormat } from '../data/deliverySlots';
import { getProperName, numberOf } from '../data/packageTexts';
import { PackageBadgeRow } from '../PackageBadgeRow';
import { PackageThumbnail } from '../PackageThumbnail';
import type { PackageRecord, PackagesSettings } from '../records';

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
  const { timezone } = useAppSelector(selectBuildingData);
  const [day, time] = timesOf(packageData, settings, timezone);

  return (
    <View style={styles.row}>
      <Pressable
        accessibilityRole="button"
        onPress={onOpen}
        style={({ pressed }) => [styles.card, pressed && styles.pressed]}
      >
        <View style={styles.line}>
          <PackageThumbnail image={packageData.image} />
          <View style={styles.texts}>
            <Text style={styles.bold}>{getProperName(packageData.carrier)}</Text>
            <Text size="caption" numberOfLines={1} style={styles.number}>
              {numberOf(packageData)}
            </Text>
          </View>
          <View>
            <Text size="caption" style={[styles.bold, styles.right]}>
              {day}
            </Text>
            <Text size="caption" style={[styles.number, styles.right]}>
              {time}
            </Text>
          </View>
        </View>
        <PackageBadgeRow packageData={packageData} />
      </Pressable>
      <CheckBox
        size="large"
        accessibilityLabel={`Package #${packageData.id}`}
        checked={isSelected}
        onPress={onToggle}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 80,
    paddingRight: 16,
    borderBottomWidth: 1,
    borderColor: COLOR_GREY_500,
    backgroundColor: COLOR_BASE_WHITE,
  },
  card: { flex: 1, gap: 8, paddingVertical: 12, paddingLeft: 16 },
  pressed: { opacity: 0.6 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  texts: { flex: 1 },
  bold: { fontWeight: 'bold' },
  number: { color: COLOR_BLACK_500 },
  right: { textAlign: 'right' },
});
