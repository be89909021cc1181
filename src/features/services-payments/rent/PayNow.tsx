import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { ScrollViewFooter } from '@/components/forms/ScrollViewFooter';
import { Text } from '@/components/Text';
import { COLOR_GREY_100 } from '@/components/theme/tokens';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { sumOf } from '@/core/utils/cents';
import { amountToPay, shortPrice, totalOwed } from '../data/rent';
import type { RentCharge, RentPaymentSettings } from '../records';
import { EditPriceModal } from './EditPriceModal';
import { Total } from './Total';
import { TransactionItem } from './TransactionItem';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    PAY_NOW: { paymentSettings: RentPaymentSettings; yardiTransactions: RentCharge[] };
  }
}

/** Which bills the resident pays now, and how much of each. */
export function PayNow({ navigation, route }: ScreenProps<'PAY_NOW'>) {
  const { paymentSettings, yardiTransactions } = route.params;
  const [bills, setBills] = useState(yardiTransactions);
  const [selection, setSelection] = useState(() => bills.map(({ chargeCode }) => chargeCode));
  const [openBill, setOpenBill] = useState<string | null>(null);
  const [editedBill, setEditedBill] = useState<string | null>(null);

  const selected = bills.filter(({ chargeCode }) => selection.includes(chargeCode));
  const total = sumOf(selected.map(amountToPay));
  const owed = totalOwed(yardiTransactions);

  const toggle = (code: string) =>
    setSelection((codes) =>
      codes.includes(code) ? codes.filter((one) => one !== code) : [...codes, code],
    );

  const changePrice = (code: string, price: string) =>
    setBills((before) =>
      before.map((bill) =>
        bill.chargeCode === code ? { ...bill, fixedPrice: Number(price) } : bill,
      ),
    );

  const choosePaymentMethod = () =>
    navigation.navigate(SCREEN_NAMES.CHECK_PAYMENT_METHODS, {
      isYardi: true,
      owed,
      billings: selected.map((bill) => ({
        Id: bill.chargeCode,
        paymentAmount: amountToPay(bill),
      })),
    });

  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={styles.content}>
        {bills.map((bill) => {
          const { chargeCode } = bill;
          return (
            <TransactionItem
              key={chargeCode}
              item={bill}
              isSelected={selection.includes(chargeCode)}
              isOpen={openBill === chargeCode}
              paymentSettings={paymentSettings}
              onSelect={() => toggle(chargeCode)}
              openTab={() => setOpenBill(openBill === chargeCode ? null : chargeCode)}
              onChangePrice={() => setEditedBill(chargeCode)}
            />
          );
        })}
        <View style={styles.totals}>
          <Total label="Bills" value={String(selected.length)} />
          <Total label="Total Billing" value={shortPrice(total)} />
          <Total label="Summary" value={shortPrice(total)} isBold />
        </View>
      </ScrollView>
      <ScrollViewFooter>
        {/* The payment names no bill. */}
        {bills.length > 1 && total > 0 && total !== owed && (
          <Text style={styles.note}>
            Your community gets this sum and decides which of your bills it settles.
          </Text>
        )}
        <Button size="large" disabled={total <= 0} onPress={choosePaymentMethod}>
          Choose payment method
        </Button>
      </ScrollViewFooter>
      <EditPriceModal
        transactionItem={bills.find(({ chargeCode }) => chargeCode === editedBill)}
        onSave={changePrice}
        onClose={() => setEditedBill(null)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR_GREY_100 },
  content: { gap: 12, padding: 15 },
  totals: { marginTop: 8 },
  note: { marginBottom: 12 },
});
