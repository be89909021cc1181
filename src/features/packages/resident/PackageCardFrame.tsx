import { ArrowRightIcon } from 'phosphor-react-native/src/icons/ArrowRight';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE, COLOR_GREY_300, COLOR_PRIMARY, RADIUS } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { StatusBadge } from '../PackageBadges';
import type { PackageRecord } from '../records';

type Props = {
  packageData: PackageRecord;
  onPress: () => void;
  children?: ReactNode;
  /** Stands beside "View Details". A button can't hold another one. */
  reward?: ReactNode;
};

/** A package in the resident's lists. */
export const PackageCardFrame = ({ packageData, onPress, children, reward }: Props) => (
  <Touchable accessibilityRole={reward ? 'link' : 'button'} onPress={onPress} style={styles.card}>
    <View style={styles.line}>
      <Text size="large" style={styles.name}>
        Package #{packageData.id}
      </Text>
      <StatusBadge status={packageData.status} />
    </View>
    {children}
    <View style={styles.line}>
      <View style={styles.details}>
        <Text style={styles.link}>View Details</Text>
        <ArrowRightIcon size={16} color={COLOR_PRIMARY} />
      </View>
      {reward}
    </View>
  </Touchable>
);

const styles = StyleSheet.create({
  card: {
    flex: 1,
    gap: 8,
    padding: 16,
    borderWidth: 1,
    borderColor: COLOR_GREY_300,
    borderRadius: RADIUS.medium,
    backgroundColor: COLOR_BASE_WHITE,
  },
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 8,
  },
  name: { flexShrink: 1, fontWeight: 'bold' },
  details: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 24 },
  link: { color: COLOR_PRIMARY, fontWeight: '500' },
});
