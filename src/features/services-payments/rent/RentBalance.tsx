import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { Card } from '@/components/Card';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { COLOR_BLACK_600, COLOR_GREY_100, COLOR_RED_500 } from '@/components/theme/tokens';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { failureText } from '@/core/requests/failures';
import { useRequest } from '@/core/requests/useRequest';
import { useSubmit } from '@/core/requests/useSubmit';
import { selectNameAndAvatar } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { loadText } from '@/core/utils/loadText';
import { RewardPoints, useReward } from '@/features/loyalty-rewards';
import { getAutopaySettings, getUserPaymentSettings } from '../api';
import { fullPrice, totalOwed } from '../data/rent';
import { AutopayInfoModal } from './AutopayInfoModal';
import { useLedger } from './useLedger';

/** What the resident owes, and the ways to pay it. */
export function RentBalance({ navigation }: Pick<ScreenProps<'PAYMENTS'>, 'navigation'>) {
  const { name } = useAppSelector(selectNameAndAvatar, (one, other) => one.name === other.name);
  const reward = useReward('pay-rent:fulfill');
  const ledger = useLedger();
  const settings = useRequest(async () => (await getUserPaymentSettings()).data);
  const [autopayDay, setAutopayDay] = useState(1);
  const [isNoticeShown, setIsNoticeShown] = useState(false);

  const openBills = () => {
    if (!ledger.data || !settings.data) return;
    navigation.navigate(SCREEN_NAMES.PAY_NOW, {
      paymentSettings: settings.data,
      yardiTransactions: ledger.data.charges,
    });
  };

  const paying = useSubmit(async () => {
    const autopay = await getAutopaySettings().catch((failure) => {
      throw new Error(loadText(failureText(failure), 'Error during fetch autopay settings'));
    });
    // Whoever has left meanwhile isn't called back.
    if (!navigation.isFocused()) return;
    if (autopay.isAutoPayEnabled) {
      setAutopayDay(autopay.dayOfTheMonth ?? 1);
      setIsNoticeShown(true);
    } else {
      openBills();
    }
  });

  const isLoading = ledger.isLoading || settings.isLoading;
  const error = ledger.error || settings.error;
  const { charges = [], blockPayment, blockPaymentMessage } = ledger.data ?? {};
  const balance = totalOwed(charges);

  return (
    <>
      <ScrollView style={styles.page} contentContainerStyle={styles.content}>
        <View style={styles.greeting}>
          <Text size="large">Hello 👋 </Text>
          {reward.isAvailableRewardPoints && (
            <RewardPoints {...reward.isAvailableRewardPoints.activity} />
          )}
        </View>
        <Text size="title" style={styles.name}>
          {name}
        </Text>
        <Card style={styles.card}>
          {error ? (
            <LoadFailure
              error={error}
              onRetry={() => {
                if (ledger.error) void ledger.reload();
                if (settings.error) void settings.reload();
              }}
            />
          ) : (
            <>
              <Text size="large" style={styles.label}>
                Your balance:
              </Text>
              {isLoading ? (
                <Loading style={styles.loading} />
              ) : (
                <Text numberOfLines={1} adjustsFontSizeToFit style={styles.balance}>
                  {fullPrice(balance)}
                </Text>
              )}
              <Button
                size="large"
                loading={paying.isSubmitting}
                disabled={isLoading || charges.length === 0 || balance === 0 || blockPayment}
                onPress={paying.submit}
              >
                Pay now
              </Button>
              {blockPaymentMessage ? (
                <Text size="caption" style={styles.blocked}>
                  {blockPaymentMessage}
                </Text>
              ) : null}
            </>
          )}
        </Card>
        <Button
          bordered
          size="large"
          disabled={!settings.data?.allowAutopay}
          onPress={() => navigation.navigate(SCREEN_NAMES.MANAGE_AUTOPAY)}
        >
          Manage autopay
        </Button>
      </ScrollView>
      <AutopayInfoModal
        isVisible={isNoticeShown}
        dayOfTheMonth={autopayDay}
        onConfirm={() => {
          setIsNoticeShown(false);
          openBills();
        }}
        onCancel={() => setIsNoticeShown(false)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR_GREY_100 },
  content: { padding: 16, paddingVertical: 24 },
  greeting: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 28 },
  name: { fontWeight: '600' },
  card: { gap: 12, marginVertical: 24, paddingVertical: 24 },
  label: { color: COLOR_BLACK_600 },
  loading: { minHeight: 48, padding: 0 },
  balance: { marginBottom: 8, fontSize: 34, lineHeight: 40, fontWeight: 'bold' },
  blocked: { color: COLOR_RED_500 },
});
