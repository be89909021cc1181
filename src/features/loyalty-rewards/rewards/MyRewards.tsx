/*
 * Shows the resident's claimed rewards in sections, one for each status that has any, and opens a
 * reward's own screen on a press. The whole list is loaded once and the category chips sift it in
 * memory, so choosing a chip sends no request. CLAIM_STATUSES sets the order of the sections as
 * well as the title, label, colours and icon that go with a status.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { EmptyNote } from '@/components/EmptyNote';
import { FilterChips } from '@/components/lists/FilterChips';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500 } from '@/components/theme/tokens';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { useRequest } from '@/core/requests/useRequest';
import { getMyRewards } from '../api';
import type { ClaimedReward, RewardType } from '../records';
import { CLAIM_STATUSES } from './claimStatuses';
import { RewardCard, RewardGrid } from './RewardCard';
import { getClaimedPicture } from './rewardTypes';

const CHIPS: [RewardType | 'all', string][] = [
  ['all', 'All'],
  ['external', 'Gift Cards'],
  ['amenity', 'Amenities'],
  ['service', 'Services'],
];

/** The rewards that the resident has claimed, by what has become of them. */
export function MyRewards() {
  const [type, setType] = useState<RewardType | 'all'>('all');
  // The request takes no filter. The name in the array is one of those that records.ts adds to
  // Records.
  const { data, error, reload } = useRequest(getMyRewards, ['loyalty/claims']);

  // Data is looked at first, so a list already loaded stays on screen when a later load fails.
  // Both hooks stand above this return and so run on every render.
  if (!data) return error ? <LoadFailure error={error} onRetry={reload} /> : <Loading />;
  const rewards = data.data.filter((reward) => type === 'all' || reward.type === type);
  // Walks the statuses, not the rewards, so the order is fixed and empty sections drop out. Two
  // redeemed rewards and one expired give two sections, with two cards and one. A status needs an
  // entry in CLAIM_STATUSES for its rewards to appear.
  const sections = CLAIM_STATUSES.map((look) => ({
    look,
    own: rewards.filter(({ status }) => status === look.status),
  })).filter(({ own }) => own.length > 0);

  // The chips stay above the scroll view, so they remain in reach when a category has no rewards
  // and only the empty note is left.
  return (
    <View style={styles.page}>
      <View style={styles.head}>
        <FilterChips chips={CHIPS} chosen={type} onChoose={setType} />
      </View>
      <ScrollView ignoreContentSize contentContainerStyle={styles.list}>
        {rewards.length === 0 && <EmptyNote title="No rewards" />}
        {sections.map(({ look, own }) => (
          <View key={look.status} style={styles.section}>
            <Text accessibilityRole="header" size="heading" style={styles.title}>
              {look.title}
            </Text>
            <RewardGrid>
              {own.map((reward) => (
                <ClaimedCard key={reward.id} reward={reward} look={look} />
              ))}
            </RewardGrid>
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * The look is the entry of CLAIM_STATUSES whose status equals the reward's, found by the section
 * that holds the card.
 */
type CardProps = { reward: ClaimedReward; look: (typeof CLAIM_STATUSES)[number] };

/**
 * A value of 0, null or undefined reads "Free". The button always opens the reward, whatever its
 * label says, and the icon is drawn only for a status that has one.
 */
const ClaimedCard = ({ reward, look }: CardProps) => (
  <RewardCard name={reward.name} picture={getClaimedPicture(reward)} value={reward.value}>
    <View style={styles.value}>
      <Text size="caption" style={styles.muted}>
        Value
      </Text>
      <Text size="caption">{reward.value || 'Free'}</Text>
    </View>
    <Button
      accessibilityLabel={`${look.label}: ${reward.name}`}
      style={[styles.button, { backgroundColor: look.background }]}
      placeholderStyle={[styles.label, { color: look.color }]}
      onPress={() => NavigationService.navigate(SCREEN_NAMES.APP_LOYALTY_MY_REWARD, { reward })}
    >
      {look.icon && <look.icon size={18} color={look.color} />}
      {look.label}
    </Button>
  </RewardCard>
);

/**
 * Button and label hold just what the statuses share; the colours are added from the look where
 * the card is drawn.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  head: { padding: 16, paddingBottom: 12 },
  list: { gap: 24, padding: 16, paddingTop: 4 },
  section: { gap: 12 },
  title: { fontWeight: '600' },
  value: { flexDirection: 'row', justifyContent: 'space-between' },
  muted: { color: COLOR_BLACK_500 },
  button: { gap: 4 },
  label: { fontSize: 14, fontWeight: '500' },
});
