/*
 * Shows the resident's balance, or a short alert with a retry link. The component holds no state
 * and loads nothing: details, error and the reload all come from the screen that renders it.
 */
import { StyleSheet, View } from 'react-native';
import { Link } from '@/components/Link';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE, COLOR_GREY_400, COLOR_PRIMARY, RADIUS } from '@/components/theme/tokens';
import { formatBalance } from '../amounts';
import type { LoyaltyDetails } from '../records';

/**
 * Details win over an error, so a balance already loaded stays visible when a later load fails.
 * With neither, the label stands there with no amount after it.
 */
type Props = { details?: LoyaltyDetails; error: string; onRetry: () => void };

/** What the resident can spend. */
export const BalanceBox = ({ details, error, onRetry }: Props) => (
  <View style={styles.box}>
    {!details && error ? (
      <>
        <Text accessibilityRole="alert">Your balance could not be loaded.</Text>
        <Link textStyle={styles.link} onPress={onRetry}>
          Try again
        </Link>
      </>
    ) : (
      <Text size="large">
        Your Balance:{' '}
        <Text style={styles.balance}>{details && formatBalance(details.loyaltyBalance)}</Text>
      </Text>
    )}
  </View>
);

/**
 * The minimum height and the wrapping row let the one box hold either the balance line or the
 * alert with its link.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: 8,
    minHeight: 44,
    padding: 8,
    borderWidth: 1,
    borderColor: COLOR_GREY_400,
    borderRadius: RADIUS.medium,
    backgroundColor: COLOR_BASE_WHITE,
  },
  link: { color: COLOR_PRIMARY },
  balance: { color: COLOR_PRIMARY, fontWeight: 'bold' },
});
