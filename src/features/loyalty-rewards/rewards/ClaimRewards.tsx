/*
 * Lists the rewards that can be claimed, narrowed by category and by name, and opens the claim
 * screen for the one that is pressed. Both filters go to getAvailableRewards as arguments, so a
 * change of either calls for a new request instead of sifting the loaded list. The balance is
 * loaded on its own, with its own error and retry, and a failure there leaves the list usable.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { EmptyNote } from '@/components/EmptyNote';
import { FilterChips } from '@/components/lists/FilterChips';
import { SearchField } from '@/components/lists/SearchField';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { ScrollView } from '@/components/ScrollView';
import { COLOR_BASE_WHITE } from '@/components/theme/tokens';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { useRequest } from '@/core/requests/useRequest';
import { getAvailableRewards } from '../api';
import { useLoyaltyDetails } from '../data/useLoyaltyDetails';
import type { RewardType } from '../records';
import { BalanceBox } from './BalanceBox';
import { RewardCard, RewardGrid } from './RewardCard';
import { getRewardPicture } from './rewardTypes';

/**
 * The first of each pair is passed on to the request as it is, and the second is only the label.
 */
const CHIPS: [RewardType | 'all', string][] = [
  ['all', 'All'],
  ['external', 'Gift cards'],
  ['amenity', 'Amenities'],
  ['service', 'Services'],
];

/** What the balance can be spent on. */
export function ClaimRewards() {
  const [type, setType] = useState<RewardType | 'all'>('all');
  // Follows each keystroke. Only name goes into the request, so typing alone asks for nothing new.
  const [typed, setTyped] = useState('');
  const [name, setName] = useState('');
  const account = useLoyaltyDetails();
  // The string holds both filters, so it changes with either of them: "external" with "spa" gives
  // "external spa". A further filter in the call needs a place in this string too.
  const { data, error, isLoading, reload } = useRequest(
    () => getAvailableRewards(type, name),
    `${type} ${name}`,
  );
  const rewards = data?.data ?? [];

  // Both states are set in one press handler, so React renders once with the new pair. With "spa"
  // typed but not yet searched, choosing amenities goes from "all " straight to "amenity spa",
  // without a request for "amenity " between them.
  const choose = (chosen: RewardType | 'all') => {
    setType(chosen);
    // What is still being typed counts, too.
    setName(typed);
  };

  // The list is hidden while loading, even if earlier data is still held, so old results don't
  // stand under new filters. The chips are disabled for that time as well. The card's key joins
  // type and id, which keeps cards apart when rewards of two types share an id.
  return (
    <View style={styles.page}>
      <View style={styles.head}>
        <BalanceBox details={account.data} error={account.error} onRetry={account.reload} />
        <SearchField value={typed} onChangeText={setTyped} onSearch={setName} />
        <FilterChips chips={CHIPS} chosen={type} onChoose={choose} isDisabled={isLoading} />
      </View>
      {isLoading && <Loading />}
      {error ? <LoadFailure error={error} onRetry={reload} /> : null}
      {data && !isLoading && (
        <ScrollView ignoreContentSize contentContainerStyle={styles.list}>
          {rewards.length === 0 && <EmptyNote title="No rewards" />}
          <RewardGrid>
            {rewards.map((reward) => (
              <RewardCard
                key={`${reward.type} ${reward.id}`}
                name={reward.name}
                picture={getRewardPicture(reward.type, reward.logo)}
                value={reward.minimumValue}
              >
                <Button
                  accessibilityLabel={`Claim Reward: ${reward.name}`}
                  placeholderStyle={styles.label}
                  onPress={() =>
                    NavigationService.navigate(SCREEN_NAMES.APP_LOYALTY_CLAIM_REWARD, { reward })
                  }
                >
                  Claim Reward
                </Button>
              </RewardCard>
            ))}
          </RewardGrid>
        </ScrollView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  head: { gap: 12, padding: 16, paddingBottom: 12 },
  list: { padding: 16, paddingTop: 0 },
  label: { color: COLOR_BASE_WHITE, fontSize: 14, fontWeight: '500' },
});
