import { BankIcon } from 'phosphor-react-native/src/icons/Bank';
import { PlusIcon } from 'phosphor-react-native/src/icons/Plus';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { MultiChoiceList } from '@/components/pickers/MultiChoiceList';
import { Text } from '@/components/Text';
import { COLOR_BLACK_600, COLOR_GREY_800, COLOR_PRIMARY, RADIUS } from '@/components/theme/tokens';
import type { ProcessorPaymentMethod } from '../records';
import { CardLogo } from './CardLogo';
import type { PaymentMethods } from './usePaymentMethods';

type Props = { payment: PaymentMethods; chosenToken?: string };

/** The resident's bank accounts and cards, one of them to choose. */
export function PaymentMethodList({ payment, chosenToken }: Props) {
  const { methods, error, reload, isLoading, add, choose } = payment;
  if (!methods) {
    return error ? (
      <LoadFailure error={error} onRetry={reload} isRetrying={isLoading} />
    ) : (
      <Loading />
    );
  }

  const options = methods.map((method, id) => ({
    id,
    label: `${method.cardType === 'ACH' ? 'Account' : method.cardType} ending in ${method.accountNumberLastFour}`,
    value: method.encryptedTokenId,
  }));
  const methodOf = (token: string) =>
    methods.find(({ encryptedTokenId }) => encryptedTokenId === token);

  return (
    <>
      {methods.length > 0 ? (
        <MultiChoiceList
          data={options}
          selectedOptions={options.filter(({ value }) => value === chosenToken)}
          onSelectCallback={([option]) => choose(option.value)}
          renderBody={({ value }) => <Method method={methodOf(value)} />}
        />
      ) : (
        <View style={styles.empty}>
          <Text style={styles.emptyText}>{"You haven't added a payment method yet"}</Text>
        </View>
      )}
      <Button light size="medium" style={styles.add} onPress={add}>
        <PlusIcon size={18} color={COLOR_PRIMARY} />
        Add Payment Method
      </Button>
    </>
  );
}

function Method({ method }: { method?: ProcessorPaymentMethod }) {
  if (!method) return null;
  const { cardType, accountNumberLastFour, expirationMonth, expirationYear } = method;
  if (cardType === 'ACH') {
    return (
      <View style={styles.method}>
        <BankIcon size={36} color={COLOR_BLACK_600} />
        <Text style={styles.bold}>{`Account ending in ${accountNumberLastFour}`}</Text>
      </View>
    );
  }
  return (
    <View style={styles.method}>
      <CardLogo brand={cardType} />
      <Text>
        {`•••• ${accountNumberLastFour} `}
        {expirationMonth && expirationYear ? (
          <Text size="caption">{`(Exp.${expirationMonth}/${expirationYear})`}</Text>
        ) : null}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  method: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 28 },
  bold: { fontWeight: 'bold' },
  empty: {
    marginBottom: 12,
    padding: 24,
    borderWidth: 1,
    borderColor: COLOR_GREY_800,
    borderRadius: RADIUS.small,
  },
  emptyText: { textAlign: 'center', color: COLOR_BLACK_600 },
  add: { gap: 8, marginTop: 5, paddingHorizontal: 8 },
});
