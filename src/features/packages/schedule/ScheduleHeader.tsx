import { CaretDownIcon } from 'phosphor-react-native/src/icons/CaretDown';
import { FunnelIcon } from 'phosphor-react-native/src/icons/Funnel';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE, COLOR_BLACK_800, RADIUS } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { useHasLargeText } from '@/components/useHasLargeText';
import { formatDay } from '@/core/time/days';

type Props = { day: string; onDayPress: () => void; onSort: () => void; onFilter: () => void };

export const ScheduleHeader = ({ day, onDayPress, onSort, onFilter }: Props) => (
  <View style={styles.row}>
    <Touchable onPress={onDayPress} style={[styles.day, useHasLargeText() && styles.whole]}>
      <Text size="large" style={styles.bold}>
        {formatDay(day, 'MMMM dd, yyyy').toUpperCase()}
      </Text>
      <CaretDownIcon size={16} color={COLOR_BLACK_800} />
    </Touchable>
    <SmallButton label="SORT" onPress={onSort} />
    <SmallButton label="FILTERS" onPress={onFilter} />
  </View>
);

const SmallButton = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <Touchable onPress={onPress} style={styles.button}>
    <FunnelIcon size={16} weight="fill" color={COLOR_BASE_WHITE} />
    <Text style={styles.label}>{label}</Text>
  </Touchable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8, padding: 16 },
  day: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44 },
  whole: { flexBasis: '100%' },
  bold: { flexShrink: 1, fontWeight: 'bold' },
  button: {
    minWidth: 44,
    minHeight: 44,
    paddingHorizontal: 2,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    borderRadius: RADIUS.small,
    backgroundColor: COLOR_BLACK_800,
  },
  label: { color: COLOR_BASE_WHITE, fontSize: 9, fontWeight: '500' },
});
