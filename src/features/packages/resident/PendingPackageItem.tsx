import { MapPinIcon } from 'phosphor-react-native/src/icons/MapPin';
import { StyleSheet, View } from 'react-native';
import { CheckBox } from '@/components/forms/CheckBox';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, COLOR_GREY_300 } from '@/components/theme/tokens';
import { useZone } from '@/core/building/state';
import { capitalize } from '@/core/utils/text';
import { RewardPoints } from '@/features/loyalty-rewards';
import type { RewardEntry } from '@/features/loyalty-rewards/records';
import { timestampToFormatedDate } from '../data/packageTexts';
import type { PackageRecord } from '../records';
import { PackageCardFrame } from './PackageCardFrame';

type Props = {
  packageData: PackageRecord;
  onPress: () => void;
  isSelected: boolean;
  /** Without it the package can't be ticked. */
  onSelect?: () => void;
  /** What opening it earns, if anything. */
  reward: RewardEntry | null;
};

export function PendingPackageItem({ packageData, onPress, isSelected, onSelect, reward }: Props) {
  const zone = useZone();
  const { id, location, checkinAt, carrier, perishable } = packageData;

  return (
    <View style={styles.row}>
      {onSelect && (
        <CheckBox
          accessibilityLabel={`Package #${id}`}
          size="large"
          checked={isSelected}
          onPress={onSelect}
        />
      )}
      <PackageCardFrame
        packageData={packageData}
        onPress={onPress}
        reward={reward && <RewardPoints {...reward.activity} position="top" />}
      >
        <View style={styles.facts}>
          {location ? (
            <View style={styles.place}>
              <MapPinIcon size={16} color={COLOR_BLACK_500} style={styles.pin} />
              <Text style={[styles.fact, styles.location]}>{location}</Text>
            </View>
          ) : null}
          <Text style={styles.fact}>
            Arrived: {checkinAt ? timestampToFormatedDate(checkinAt, zone) : '-'}
          </Text>
        </View>
        <View style={styles.rule} />
        <View style={styles.facts}>
          <Text style={styles.fact}>Carrier: {carrier ? capitalize(carrier) : 'No data'}</Text>
          <Text style={styles.fact}>Perishable: {perishable ? 'Yes' : 'No'}</Text>
        </View>
      </PackageCardFrame>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  // Side by side where there is room.
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, rowGap: 4 },
  place: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 4 },
  fact: { color: COLOR_BLACK_500 },
  pin: { flexShrink: 0 },
  location: { flexShrink: 1 },
  rule: { height: 1, backgroundColor: COLOR_GREY_300 },
});
