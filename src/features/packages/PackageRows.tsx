import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, COLOR_GREY_500 } from '@/components/theme/tokens';
import { getProperName } from './data/packageTexts';
import type { PackageRecord } from './records';

type Props = { packages: PackageRecord[]; numberOf: (one: PackageRecord) => string };

/** The packages that something is about to happen to. */
export const PackageRows = ({ packages, numberOf }: Props) => (
  <View style={styles.list}>
    <Text size="heading" accessibilityRole="header" style={styles.heading}>
      Package(s)
    </Text>
    {packages.map((one) => (
      <View key={one.id} style={styles.row}>
        <Fact name="Carrier" value={getProperName(one.carrier)} />
        <Fact name="Tracking number" value={numberOf(one)} />
      </View>
    ))}
  </View>
);

const Fact = ({ name, value }: { name: string; value: string }) => (
  <View style={styles.fact}>
    <Text size="caption" style={styles.name}>
      {name}
    </Text>
    <Text>{value}</Text>
  </View>
);

const styles = StyleSheet.create({
  list: { gap: 12 },
  heading: {
    paddingBottom: 8,
    borderBottomWidth: 1,
    borderColor: COLOR_GREY_500,
    fontWeight: '500',
  },
  row: { flexDirection: 'row', gap: 12 },
  fact: { flex: 1 },
  name: { color: COLOR_BLACK_500 },
});
