import { Pressable, StyleSheet, View } from 'react-native';
import { CheckBox } from '@/components/CheckBox';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, COLOR_GREY_500 } from '@/components/theme/tokens';
import { getProperName, numberOf } from '../data/packageTexts';
import { PackageBadgeRow } from '../PackageBadgeRow';
import { PackageThumbnail } from '../PackageThumbnail';
import type { PackageRecord } from '../records';

type Props = {
  packageData: PackageRecord;
  isChosen: boolean;
  /** While somebody else's packages are chosen. */
  isDisabled: boolean;
  onOpen: () => void;
  onToggle: () => void;
};

export const DeliveryRow = ({ packageData, isChosen, isDisabled, onOpen, onToggle }: Props) => (
  <View style={[styles.row, isDisabled && styles.dimmed]}>
    <Pressable
      accessibilityRole="button"
      disabled={isDisabled}
      onPress={onOpen}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      <View style={styles.line}>
        <PackageThumbnail image={packageData.image} />
        <View style={styles.texts}>
          <Text style={styles.bold}>
            #{packageData.residentUnit} {packageData.residentName}
          </Text>
          <Text size="caption" numberOfLines={1} style={styles.number}>
            {getProperName(packageData.carrier)} {numberOf(packageData)}
          </Text>
        </View>
      </View>
      <PackageBadgeRow packageData={packageData} />
    </Pressable>
    <CheckBox
      size="large"
      accessibilityLabel={`Package #${packageData.id}`}
      checked={isChosen}
      disabled={isDisabled}
      onPress={onToggle}
    />
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingRight: 12,
    borderTopWidth: 1,
    borderColor: COLOR_GREY_500,
  },
  dimmed: { opacity: 0.2 },
  card: { flex: 1, gap: 8, paddingVertical: 12, paddingLeft: 12 },
  pressed: { opacity: 0.6 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  texts: { flex: 1 },
  bold: { fontWeight: 'bold' },
  number: { color: COLOR_BLACK_500 },
});
