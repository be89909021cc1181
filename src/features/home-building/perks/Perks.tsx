import { StyleSheet, View } from 'react-native';
import { EmptyNote } from '@/components/EmptyNote';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { COLOR_GREY_800 } from '@/components/theme/tokens';
import { selectBuildingIdFromSession } from '@/core/building/state';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { useRequest } from '@/core/requests/useRequest';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { useReward } from '@/features/loyalty-rewards';
import { getNeighbourhoodPerksData } from '../data/loadPerks';
import { KeylessButton, useKeylessButtonRoom } from '../KeylessButton';
import type { PerkRecord } from '../records';
import { selectNeighbourhoodPerksByBuildingId } from '../state/perks';
import { PerksInfo } from './PerksInfo';

/** In this order; a perk of another category never shows. */
const PERK_CATEGORIES = [
  'Breakfast and Coffee',
  'Restaurants and Bars',
  'Nightlife',
  'Services',
  'Fitness Studios',
  'Gym Memberships',
  'Beauty & Spa',
  'Arts & Entertainment',
  'Pet Services',
  'Hotels',
  'Transportation Services',
];

/** Offers that businesses nearby make to the people of the building. */
export function Perks({ navigation }: ScreenProps<'Perks'>) {
  const dispatch = useAppDispatch();
  const buildingId = useAppSelector(selectBuildingIdFromSession);
  const perks = useAppSelector(selectNeighbourhoodPerksByBuildingId)(buildingId);
  const reward = useReward('perks:open');
  const room = useKeylessButtonRoom();
  const { error, reload, refresh, isRefreshing } = useRequest(
    () => dispatch(getNeighbourhoodPerksData()),
    ['perks'],
  );

  const open = (perk: PerkRecord) => {
    navigation.navigate(SCREEN_NAMES.APP_PERKS_DETAILS, { data: perk });
    reward.complete();
  };

  if (!perks && error) return <LoadFailure error={error} onRetry={reload} />;
  if (!perks) {
    return (
      <View testID="spinner" style={styles.page}>
        <Loading />
      </View>
    );
  }
  return (
    <View style={styles.page}>
      <ScrollView
        testID="perks"
        onRefresh={refresh}
        isRefreshing={isRefreshing}
        contentContainerStyle={[styles.list, room]}
      >
        {perks.length === 0 && <EmptyNote title="No perks available" />}
        {PERK_CATEGORIES.map((category) => {
          const own = perks.filter((perk) => perk.category === category);
          if (own.length === 0) return null;
          return (
            <View key={category} style={styles.category}>
              <PerksCategory category={category} />
              {own.map((perk) => (
                <PerksInfo
                  key={perk.id}
                  perk={perk}
                  reward={reward.isAvailableRewardPoints || null}
                  onPress={() => open(perk)}
                />
              ))}
            </View>
          );
        })}
      </ScrollView>
      <KeylessButton />
    </View>
  );
}

const PerksCategory = ({ category }: { category: string }) => (
  <View style={styles.heading}>
    <Text accessibilityRole="header" size="heading" style={styles.headingText}>
      {category}
    </Text>
    <View style={styles.rule} />
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  list: { gap: 24, padding: 16 },
  category: { gap: 16 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  headingText: { flexShrink: 1, fontWeight: '600' },
  rule: { flex: 1, height: 1, marginRight: -16, backgroundColor: COLOR_GREY_800 },
});
