import { ReceiptIcon } from 'phosphor-react-native/src/icons/Receipt';
import { StyleSheet, View } from 'react-native';
import { DialogCard } from '@/components/dialogs/DialogCard';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500 } from '@/components/theme/tokens';
import { dueDate, shortPrice } from '../data/rent';
import type { RentTransaction } from '../records';

type Props = {
  transactionData: RentTransaction | null;
  isModalOpen: boolean;
  onCloseModal: () => void;
};

/** One item of a bill, with its number. */
export const TransactionDetailsModal = ({ transactionData, isModalOpen, onCloseModal }: Props) => (
  <DialogCard isSheet title="Bill Details" isVisible={isModalOpen} onClose={onCloseModal}>
    <View style={styles.row}>
      <ReceiptIcon size={24} color={COLOR_BLACK_500} />
      <View style={styles.text}>
        <Text size="large" numberOfLines={1}>
          {transactionData?.comment}
        </Text>
        <Text style={styles.light}>{dueDate(transactionData?.postMonth)}</Text>
      </View>
      <View style={styles.amount}>
        <Text style={styles.light}>Balance due</Text>
        <Text size="large" style={styles.bold}>
          {shortPrice(transactionData?.balanceDue ?? 0)}
        </Text>
      </View>
    </View>
    <View>
      <Text style={styles.light}>Billing number</Text>
      <Text size="large">{transactionData?.billingNumber}</Text>
    </View>
  </DialogCard>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  text: { flex: 1 },
  amount: { alignItems: 'flex-end' },
  bold: { fontWeight: '600' },
  light: { color: COLOR_BLACK_500 },
});
