import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { CheckBox } from '@/components/forms/CheckBox';
import { FormField } from '@/components/forms/FormField';
import { FormPage } from '@/components/forms/FormPage';
import { SendButton } from '@/components/forms/SendButton';
import { DropdownInput } from '@/components/pickers/DropdownInput';
import { Text } from '@/components/Text';
import { COLOR_GREY_100 } from '@/components/theme/tokens';
import { showMessage } from '@/core/flashMessage';
import { matches, required } from '@/core/forms/rules';
import type { Schema } from '@/core/forms/schema';
import { useForm } from '@/core/forms/useForm';
import { leave } from '@/core/navigation';
import { useSaveOver } from '@/core/requests/useSaveOver';
import { toCents, withPoint } from '@/core/utils/cents';
import { getAutopaySettings, setClientAutopay } from '../api';
import { AutoPaymentEnabled, dayOfPaymentMap } from '../data/paymentConstants';
import { PRICE } from '../data/rent';
import type { AutopaySettings } from '../records';
import { PaymentMethodList } from './PaymentMethodList';
import { usePaymentMethods } from './usePaymentMethods';

const itemsOf = (labels: string[]) => labels.map((label) => ({ label, value: label }));

type Values = { isAutoPayEnabled: string; dayOfPayment: string; paymentAmount: string };
const schema: Schema<Values> = {
  isAutoPayEnabled: [required('Autopay status is required.')],
  dayOfPayment: [required('Day of payment is required.')],
  paymentAmount: [required('Payment amount is required.'), matches(PRICE, 'Invalid price format')],
};

const recordOf = ({
  isAutoPayEnabled = false,
  dayOfTheMonth = 0,
  amount = 0,
  paymentMethodToken = '',
  paymentMethodType = 'CreditCard',
}: Partial<AutopaySettings>): AutopaySettings => ({
  isAutoPayEnabled,
  dayOfTheMonth,
  amount,
  paymentMethodToken,
  paymentMethodType,
});

export function AutopayForm({ settings }: { settings: Partial<AutopaySettings> }) {
  const navigation = useNavigation();
  const methods = usePaymentMethods();
  const token = methods.token ?? settings.paymentMethodToken;
  const method = methods.methods?.find(({ encryptedTokenId }) => encryptedTokenId === token);
  const [hasAgreed, setHasAgreed] = useState(false);
  const saveOver = useSaveOver<AutopaySettings>();

  const form = useForm<Values>({
    initialValues: {
      isAutoPayEnabled: settings.isAutoPayEnabled ? AutoPaymentEnabled.Yes : AutoPaymentEnabled.No,
      dayOfPayment: dayOfPaymentMap[(settings.dayOfTheMonth ?? 0) - 1] ?? '',
      paymentAmount: settings.amount ? String(settings.amount / 100) : '',
    },
    schema,
    draft: null,
    canSend: ({ isValid }) => isValid && hasAgreed && Boolean(method || settings.paymentMethodType),
    onSubmit: async ({ isAutoPayEnabled, dayOfPayment, paymentAmount }) => {
      if (!method) throw new Error('Fill all required fields');
      const isOn = isAutoPayEnabled === AutoPaymentEnabled.Yes;
      await saveOver({
        shown: recordOf(settings),
        wanted: {
          isAutoPayEnabled: isOn,
          dayOfTheMonth: dayOfPaymentMap.indexOf(dayOfPayment) + 1,
          amount: toCents(withPoint(paymentAmount)),
          paymentMethodToken: method.encryptedTokenId,
          paymentMethodType: method.cardType === 'ACH' ? 'ACH' : 'CreditCard',
        },
        read: async () => recordOf(await getAutopaySettings()),
        send: (terms) => setClientAutopay({ autoPayTerms: hasAgreed, ...terms }),
        isAgreement: true,
      });
      const message = isOn ? 'Autopay is on' : 'Autopay is off. Nothing will be paid by itself.';
      showMessage({ type: 'success', message });
      leave(navigation);
    },
  });
  const { values, errors, setFieldValue } = form;

  return (
    <FormPage
      onRefresh={methods.refresh}
      isRefreshing={methods.isRefreshing}
      contentStyle={styles.page}
    >
      <Text accessibilityRole="header" size="heading" style={styles.title}>
        Auto payment setup
      </Text>
      <Card style={styles.card}>
        <Text size="large" style={styles.bold}>
          Your auto payment profile
        </Text>
        <DropdownInput
          label="Would you like to enable auto payment?*"
          data={itemsOf(Object.values(AutoPaymentEnabled))}
          value={values.isAutoPayEnabled}
          onChange={({ value }) => setFieldValue('isAutoPayEnabled', value)}
        />
        <DropdownInput
          label="Prefered day of Month for Payment*"
          placeholder="Choose a day"
          data={itemsOf(dayOfPaymentMap)}
          value={values.dayOfPayment}
          onChange={({ value }) => setFieldValue('dayOfPayment', value)}
        />
        <FormField
          form={form}
          name="paymentAmount"
          label="Payment amount"
          labelStyle={styles.label}
          placeholder="1000"
          inputMode="decimal"
          // What can't be an amount is told at once, and an empty field to whoever is done with the rest.
          error={values.paymentAmount || hasAgreed ? errors.paymentAmount : undefined}
        />
        <Text style={styles.bold}>Choose the payment method</Text>
        <View>
          <PaymentMethodList payment={methods} chosenToken={token} />
        </View>
        <View style={styles.terms}>
          <CheckBox
            checked={hasAgreed}
            accessibilityLabel="Yes, I agree to Terms & Conditions for Auto Payments"
            onPress={() => setHasAgreed(!hasAgreed)}
          />
          <Text style={styles.termsText} onPress={() => setHasAgreed(!hasAgreed)}>
            Yes, I agree to Terms & Conditions for Auto Payments
          </Text>
        </View>
        {/* The first field is easily overlooked by whoever fills in all the others. */}
        {values.isAutoPayEnabled === AutoPaymentEnabled.No && (
          <Text style={styles.bold}>Autopay will be off: nothing will be paid by itself.</Text>
        )}
        <SendButton form={form}>Update my profile</SendButton>
      </Card>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: 16, backgroundColor: COLOR_GREY_100 },
  title: { textTransform: 'uppercase', fontWeight: '600' },
  card: { gap: 14, paddingVertical: 20, paddingHorizontal: 15 },
  bold: { fontWeight: '600' },
  // As above the two lists.
  label: { marginBottom: 4, fontSize: 12, lineHeight: 16 },
  terms: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  termsText: { flex: 1 },
});
