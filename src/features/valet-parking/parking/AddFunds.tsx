import { CurrencyDollarIcon } from 'phosphor-react-native/src/icons/CurrencyDollar';
import { useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { FormPage } from '@/components/forms/FormPage';
import { Input } from '@/components/forms/Input';
import { CardField } from '@/components/payments/CardField';
import { PaymentDialog } from '@/components/payments/PaymentDialog';
import { MultiChoiceList } from '@/components/pickers/MultiChoiceList';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, SPACE } from '@/components/theme/tokens';
import { cardOptions, type CardChoice } from '@/core/payments/cardOptions';
import { selectCreditCardData } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { amountOf } from '../data/amount';
import { useTopUp } from './useTopUp';

/** Adds money to the parking balance. */
export function AddFunds() {
  const options = cardOptions(useAppSelector(selectCreditCardData));
  const [amount, setAmount] = useState('');
  const [choice, setChoice] = useState<CardChoice>();
  const [hasNewCard, setHasNewCard] = useState(false);
  const payment = useTopUp(Number(amount), choice === 'new');

  const isBusy = payment.isSending || payment.isOver;
  const canPay = Number(amount) > 0 && (choice === 'old' || (choice === 'new' && hasNewCard));

  return (
    <FormPage
      contentStyle={styles.content}
      footer={
        <Button size="large" loading={isBusy} disabled={!canPay} onPress={() => payment.pay()}>
          Add Funds
        </Button>
      }
    >
      <Text size="heading" accessibilityRole="header" style={styles.heading}>
        Top up amount
      </Text>
      <View>
        <Input
          accessibilityLabel="Top up amount"
          placeholder="Enter top-up amount"
          keyboardType={Platform.OS === 'android' ? 'numeric' : 'decimal-pad'}
          returnKeyType="done"
          value={amount}
          onChangeText={(text) => setAmount(amountOf(text))}
          isDisabled={isBusy}
          style={styles.amount}
        />
        <View pointerEvents="none" style={styles.dollar}>
          <CurrencyDollarIcon size={20} color={COLOR_BLACK_500} />
        </View>
      </View>
      <Text size="heading" accessibilityRole="header" style={styles.heading}>
        Payment Method
      </Text>
      <MultiChoiceList
        data={options}
        isDisabled={isBusy}
        onSelectCallback={([{ value }]) => setChoice(value)}
      />
      {choice === 'new' && (
        <CardField onChange={({ isComplete }) => setHasNewCard(isComplete)} isDisabled={isBusy} />
      )}
      <PaymentDialog payment={payment} />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  content: { gap: SPACE.small },
  heading: { fontWeight: '600' },
  amount: { minHeight: 48, paddingLeft: 40 },
  dollar: { position: 'absolute', left: SPACE.medium, top: 16 },
});
