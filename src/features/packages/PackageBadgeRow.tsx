import { MapPinIcon } from 'phosphor-react-native/src/icons/MapPin';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500 } from '@/components/theme/tokens';
import { DeliveryBadge, StatusBadge } from './PackageBadges';
import type { PackageRecord } from './records';

/** What the staff need to know of a package at a glance. */
export const PackageBadgeRow = ({ packageData }: { packageData: PackageRecord }) => (
  <View style={styles.row}>
    <StatusBadge status={packageData.status} />
    <DeliveryBadge type={packageData.deliveryType} />
    <View style={styles.place}>
      <MapPinIcon size={14} color={COLOR_BLACK_500} style={styles.pin} />
      <Text size="caption" style={styles.text}>
        {packageData.location || 'Not determined'}
      </Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
  place: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 2 },
  pin: { flexShrink: 0 },
  text: { flexShrink: 1, color: COLOR_BLACK_500 },
});
