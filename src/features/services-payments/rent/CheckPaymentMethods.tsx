import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { ScrollViewFooter } from '@/components/forms/ScrollViewFooter';
import { PaymentDialog } from '@/components/payments/PaymentDialog';
import { ScrollView } from '@/components/ScrollView';
import { COLOR_BASE_WHITE } from '@/components/theme/tokens';
import { showMessage } from '@/core/flashMessage';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { usePayment } from '@/core/payments/usePayment';
import { failureText } from '@/core/requests/failures';
import { useFailureMessage } from '@/core/requests/useFailureMessage';
import { selectUserId } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { toCents } from '@/core/utils/cents';
import { useReward } from '@/features/loyalty-rewards';
import { getYardiTransactions, proceedPaymentYardi } from '../api';
import { fullPrice, getRentProblem } from '../data/rent';
import type { RentBilling } from '../records';
import { PaymentMethodList } from './PaymentMethodList';
import { Total } from './Total';
import { kindOf, usePaymentMethods } from './usePaymentMethods';
import { useProcessingFee } from './useProcessingFee';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    CHECK_PAYMENT_METHODS: {
      billings: RentBilling[];
      /** The payment goes to the rent integration, which takes a processing fee. */
      isYardi: boolean;
      /** All that was owed when the bills were chosen. */
      owed: number;
    };
  }
}

const { PAY_NOW, CHECK_PAYMENT_METHODS, PAYMENTS, PAYMENTS_SUCCESS_PAYMENT } = SCREEN_NAMES;

/** With what the chosen bills are paid, and what that costs. */
export function CheckPaymentMethods({ route }: ScreenProps<'CHECK_PAYMENT_METHODS'>) {
  const { billings, isYardi, owed } = route.params;
  const clientId = useAppSelector(selectUserId);
  const methods = usePaymentMethods();
  const method = methods.methods?.find((one) => one.encryptedTokenId === methods.token);
  const fee = useProcessingFee(isYardi ? method : undefined);

  const billing = billings.reduce((cents, { paymentAmount }) => cents + toCents(paymentAmount), 0);
  const totalWith = (percentage: number) => Math.round(billing * (1 + percentage / 100));
  const total = totalWith(fee.percentage);

  const reward = useReward('pay-rent:fulfill');
  const [problem, setProblem] = useState('');
  const lookAtBalance = async () => {
    const found = getRentProblem((await getYardiTransactions()).data, owed);
    setProblem(found);
    return { problem: found };
  };
  const lookAtFee = async () => ({ price: totalWith((await fee.reload()) ?? 0) });
  const payment = usePayment({
    shown: { price: total, card: undefined },
    look: () => [lookAtBalance(), lookAtFee()],
    send: proceedPaymentYardi,
    refusalText: (failure) => failureText(failure, 'Server error'),
    onAccepted: (_, moveOn) => {
      showMessage({ type: 'success', message: 'Operation successful' });
      moveOn(PAYMENTS_SUCCESS_PAYMENT);
      reward.complete();
    },
    closing: [PAY_NOW, CHECK_PAYMENT_METHODS],
    wayOut: PAYMENTS,
  });
  // While it is being paid, the fee that was shown counts.
  useFailureMessage(payment.isSending ? '' : fee.error);

  const submit = () => {
    if (!method) return;
    if (clientId === null) return showMessage({ type: 'warning', message: 'User ID is missing' });
    void payment.pay({
      paymentToken: method.encryptedTokenId,
      billingAmount: billing,
      totalAmount: total,
      paymentType: kindOf(method),
    });
  };

  return (
    <View style={styles.page}>
      <ScrollView
        style={styles.page}
        contentContainerStyle={styles.methods}
        onRefresh={methods.methods?.length ? methods.refresh : undefined}
        isRefreshing={methods.isRefreshing}
      >
        <PaymentMethodList payment={methods} chosenToken={methods.token} />
      </ScrollView>
      <ScrollViewFooter>
        <Total label="Total Billing" value={fullPrice(billing / 100)} />
        {isYardi && (
          <Total
            label="Processing Fee"
            value={fee.percentage ? fullPrice((billing * fee.percentage) / 10_000) : '$0'}
          />
        )}
        <Total label="Summary" value={fullPrice(total / 100)} isBold />
        <Button
          size="large"
          loading={payment.isSending || fee.isLoading}
          disabled={!method || total <= 0 || payment.isOver}
          onPress={problem ? payment.close : submit}
        >
          {problem ? 'Back to your balance' : 'Submit Payment'}
        </Button>
      </ScrollViewFooter>
      <PaymentDialog payment={payment} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR_BASE_WHITE },
  methods: { padding: 15 },
});
