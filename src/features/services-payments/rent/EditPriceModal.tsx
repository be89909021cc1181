import { CurrencyDollarIcon } from 'phosphor-react-native/src/icons/CurrencyDollar';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { Modal } from '@/components/dialogs/Modal';
import { Input } from '@/components/forms/Input';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500 } from '@/components/theme/tokens';
import { withPoint } from '@/core/utils/cents';
import { balanceOf, PRICE } from '../data/rent';
import type { RentCharge } from '../records';

type Props = {
  /** The bill to change; the dialog shows while there is one. */
  transactionItem?: RentCharge;
  onSave: (chargeCode: string, price: string) => void;
  onClose: () => void;
};

/** Asks how much of a bill is paid now. */
export const EditPriceModal = ({ transactionItem, onSave, onClose }: Props) => (
  <Modal
    isVisible={Boolean(transactionItem)}
    onBackdropPress={onClose}
    onSwipeComplete={onClose}
    accessibilityLabel="Update Total Pay"
    contentContainerStyle={styles.card}
  >
    {transactionItem && <PriceForm bill={transactionItem} onSave={onSave} onClose={onClose} />}
  </Modal>
);

function errorOf(text: string, balance: number) {
  if (!PRICE.test(text)) return 'Invalid price format';
  return Number(withPoint(text)) > balance
    ? 'Please enter an amount that is less than or equal to the total pay'
    : '';
}

type FormProps = Pick<Props, 'onSave' | 'onClose'> & { bill: RentCharge };

function PriceForm({ bill, onSave, onClose }: FormProps) {
  const balance = balanceOf(bill);
  const [price, setPrice] = useState(String(bill.fixedPrice ?? balance));
  const [error, setError] = useState('');

  const change = (text: string) => {
    setPrice(text);
    setError(errorOf(text, balance));
  };
  const save = () => {
    onSave(bill.chargeCode, withPoint(price));
    onClose();
  };

  return (
    <>
      <Text accessibilityRole="header" size="heading" style={styles.title}>
        {`Update Total Pay for ${bill.description}`}
      </Text>
      <View style={styles.row}>
        <View style={styles.field}>
          <Input
            accessibilityLabel="Total Pay"
            value={price}
            onChangeText={change}
            inputMode="decimal"
            maxLength={10}
            placeholder="Type here..."
            invalid={Boolean(error)}
            hint={error}
            hintStyles={styles.error}
            style={styles.input}
          />
          <View pointerEvents="none" style={styles.dollar}>
            <CurrencyDollarIcon size={18} color={COLOR_BLACK_500} />
          </View>
        </View>
        <Button bordered size="medium" style={styles.full} onPress={() => change(String(balance))}>
          Pay in Full
        </Button>
      </View>
      <Button size="large" disabled={price === '' || error !== ''} onPress={save}>
        Save
      </Button>
      <Button transparent size="medium" onPress={onClose}>
        Cancel
      </Button>
    </>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12 },
  title: { fontWeight: '600' },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  field: { flex: 1 },
  input: { paddingLeft: 32 },
  dollar: { position: 'absolute', left: 10, top: 13 },
  full: { width: 110 },
  // It goes on below the button.
  error: { marginRight: -122 },
});
