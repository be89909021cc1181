import { InfoIcon } from 'phosphor-react-native/src/icons/Info';
import { ReceiptIcon } from 'phosphor-react-native/src/icons/Receipt';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, COLOR_GREY_500, COLOR_PRIMARY } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { dueDate, shortPrice } from '../data/rent';
import type { RentTransaction } from '../records';

type Props = { transaction: RentTransaction; onPress: () => void };

/** One item of a bill. */
export function TransactionRow({
  transaction: { comment, postMonth, balanceDue },
  onPress,
}: Props) {
  const label = comment || 'Undefined item';
  return (
    <View style={styles.row}>
      <ReceiptIcon size={20} color={COLOR_BLACK_500} />
      <View style={styles.text}>
        <Text numberOfLines={1}>{label}</Text>
        <Text size="caption" style={styles.light}>
          {dueDate(postMonth)}
        </Text>
      </View>
      <View style={styles.amounts}>
        <Text size="caption" style={styles.light}>
          Balance due
        </Text>
        <Text>{shortPrice(balanceDue)}</Text>
      </View>
      <Touchable accessibilityLabel={`Details of ${label}`} onPress={onPress} style={styles.icon}>
        <InfoIcon size={20} color={COLOR_PRIMARY} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 52,
    borderTopWidth: 1,
    borderTopColor: COLOR_GREY_500,
  },
  text: { flex: 1, gap: 2 },
  light: { color: COLOR_BLACK_500 },
  amounts: { alignItems: 'flex-end' },
  icon: { width: 44, height: 44, marginRight: -8, alignItems: 'center', justifyContent: 'center' },
});
