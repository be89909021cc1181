/*
 * Shows one claimed reward: its category, value and expiry, and below them advice that depends on
 * its status. Everything about the reward comes from the route's params and nothing is requested
 * here, so the screen shows the status that the reward had when it was passed in. Only the time
 * zone comes from the store.
 */
import { ClockIcon } from 'phosphor-react-native/src/icons/Clock';
import { GiftIcon } from 'phosphor-react-native/src/icons/Gift';
import { MoneyIcon } from 'phosphor-react-native/src/icons/Money';
import { StyleSheet } from 'react-native';
import { Card } from '@/components/Card';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE, COLOR_RED_500 } from '@/components/theme/tokens';
import { selectBuildingData } from '@/core/building/state';
import type { ScreenProps } from '@/core/navigation';
import { useAppSelector } from '@/core/store';
import { formatInZone } from '@/core/time/zones';
import type { ClaimedReward, ClaimedRewardStatus } from '../records';
import { RewardFact, RewardIntro } from './RewardIntro';
import { getClaimedPicture, getRewardCategoryByType } from './rewardTypes';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    APP_LOYALTY_MY_REWARD: { reward: ClaimedReward };
  }
}

/** What the resident does next, or why there is nothing to do. */
const ADVICE: Partial<Record<ClaimedRewardStatus, { heading: string; text?: string }>> = {
  'not-redeemed': {
    heading: 'Please Check Your Inbox for Your Promo Code',
    text: "Your promo code has been sent to your email address. Take a moment to check your inbox for all the details you need to enjoy your reward. If you haven't received it yet, please also check your spam folder.",
  },
  redeemed: { heading: 'The reward was redeemed.' },
  declined: {
    heading:
      'The redemption was declined, please contact your property manager for further details.',
  },
};

/** A claimed reward. */
export function MyReward({ route }: ScreenProps<'APP_LOYALTY_MY_REWARD'>) {
  const { reward } = route.params;
  const { name, type, value, status, expirationDate } = reward;
  // The expiry is written in the building's time zone, so the date and hour don't shift with the
  // zone set on the phone.
  const { timezone } = useAppSelector(selectBuildingData);
  // Undefined for a status that ADVICE leaves out, which is the case for "pending-approval" and
  // "expired". The panel is then not drawn at all.
  const advice = ADVICE[status];

  // A value of 0 or null gives no value line, and a missing expiration date no expiry line. The
  // status, not a comparison with the clock, decides between "Expired on" and "Expires on", so a
  // reward whose date has passed reads "Expires" until its status says otherwise.
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <RewardIntro name={name} picture={getClaimedPicture(reward)}>
        <RewardFact icon={GiftIcon}>{getRewardCategoryByType(type)}</RewardFact>
        {value ? <RewardFact icon={MoneyIcon}>{value} Value</RewardFact> : null}
        {expirationDate ? (
          <RewardFact icon={ClockIcon}>
            {status === 'expired' ? 'Expired' : 'Expires'} on{' '}
            {formatInZone(expirationDate, "MMMM d, yyyy 'at' h:mm a", timezone)}
          </RewardFact>
        ) : null}
      </RewardIntro>
      {advice && (
        <Card style={styles.panel}>
          <Text size="large" style={[styles.heading, status === 'declined' && styles.declined]}>
            {advice.heading}
          </Text>
          {advice.text ? <Text>{advice.text}</Text> : null}
        </Card>
      )}
    </ScrollView>
  );
}

/**
 * The declined colour comes after the heading style in the array, so it adds to the heading's
 * weight and doesn't replace it.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: COLOR_BASE_WHITE },
  content: { gap: 20, padding: 16 },
  panel: { gap: 8, paddingVertical: 16 },
  heading: { fontWeight: '600' },
  declined: { color: COLOR_RED_500 },
});
