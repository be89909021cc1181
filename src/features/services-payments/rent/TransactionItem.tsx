import { CaretDownIcon } from 'phosphor-react-native/src/icons/CaretDown';
import { CaretUpIcon } from 'phosphor-react-native/src/icons/CaretUp';
import { PencilSimpleIcon } from 'phosphor-react-native/src/icons/PencilSimple';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { CheckBox } from '@/components/forms/CheckBox';
import { Text } from '@/components/Text';
import {
  COLOR_BLACK_500,
  COLOR_BLACK_800,
  COLOR_GREY_500,
  COLOR_PRIMARY,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { useHasLargeText } from '@/components/useHasLargeText';
import { amountToPay, balanceOf, dueDate, shortPrice } from '../data/rent';
import type { RentCharge, RentPaymentSettings, RentTransaction } from '../records';
import { TransactionDetailsModal } from './TransactionDetailsModal';
import { TransactionRow } from './TransactionRow';

type Props = {
  item: RentCharge;
  isSelected: boolean;
  /** Whether it shows what it is made of. */
  isOpen: boolean;
  paymentSettings: RentPaymentSettings;
  onSelect: () => void;
  openTab: () => void;
  onChangePrice: () => void;
};

/** One bill. */
export function TransactionItem({
  item,
  isSelected,
  isOpen,
  paymentSettings: { allowChargesSelection, allowPartialPayment },
  onSelect,
  openTab,
  onChangePrice,
}: Props) {
  const { description, transactions } = item;
  const [detailed, setDetailed] = useState<RentTransaction | null>(null);
  const Caret = isOpen ? CaretUpIcon : CaretDownIcon;

  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        {allowChargesSelection && (
          <CheckBox checked={isSelected} accessibilityLabel={description} onPress={onSelect} />
        )}
        <View style={[styles.text, useHasLargeText() && styles.wide]}>
          <Text size="large" style={styles.bold}>
            {description}
          </Text>
          <Text size="caption" style={styles.light}>
            {`Due ${dueDate(transactions[0]?.postMonth)}`}
          </Text>
        </View>
        <Touchable
          accessibilityRole={allowPartialPayment ? 'button' : undefined}
          accessibilityLabel={
            allowPartialPayment
              ? `Change what to pay of ${description}, ${shortPrice(amountToPay(item))}`
              : undefined
          }
          disabled={!allowPartialPayment}
          onPress={onChangePrice}
          style={styles.price}
        >
          <View style={styles.amounts}>
            <Text size="caption" style={styles.light}>
              Total Pay
            </Text>
            <Text size="large" style={styles.bold}>
              {shortPrice(amountToPay(item))}
            </Text>
          </View>
          {allowPartialPayment && <PencilSimpleIcon size={18} color={COLOR_PRIMARY} />}
        </Touchable>
        <Touchable
          accessibilityLabel={`Items of ${description}`}
          aria-expanded={isOpen}
          onPress={openTab}
          style={styles.icon}
        >
          <Caret size={20} color={COLOR_BLACK_800} />
        </Touchable>
      </View>
      {isOpen && (
        <>
          {transactions.map((transaction, index) => (
            <TransactionRow
              key={index}
              transaction={transaction}
              onPress={() => setDetailed(transaction)}
            />
          ))}
          <View style={styles.closing}>
            <Text style={styles.bold}>Total Due</Text>
            <Text style={styles.bold}>{shortPrice(balanceOf(item))}</Text>
          </View>
        </>
      )}
      <TransactionDetailsModal
        transactionData={detailed}
        isModalOpen={detailed !== null}
        onCloseModal={() => setDetailed(null)}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { paddingVertical: 8, paddingHorizontal: 12 },
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 8,
    minHeight: 56,
    paddingVertical: 4,
  },
  text: { flex: 1, gap: 2 },
  // The price goes below.
  wide: { flexBasis: '70%' },
  bold: { fontWeight: '600' },
  light: { color: COLOR_BLACK_500 },
  price: {
    marginLeft: 'auto',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 44,
  },
  amounts: { alignItems: 'flex-end' },
  icon: { width: 44, height: 44, marginRight: -8, alignItems: 'center', justifyContent: 'center' },
  closing: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 40,
    borderTopWidth: 1,
    borderTopColor: COLOR_GREY_500,
  },
});
