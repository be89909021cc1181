import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { ScrollViewFooter } from '@/components/forms/ScrollViewFooter';
import { PagedList } from '@/components/lists/PagedList';
import { COLOR_BASE_WHITE } from '@/components/theme/tokens';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { KeylessButton, useKeylessButtonRoom } from '@/features/home-building';
import { RewardPoints, useReward } from '@/features/loyalty-rewards';
import { useGuests } from './data/useGuests';
import { GuestCard } from './GuestCard';
import type { GuestRecord } from './records';

/** Whom a resident lets into the building. */
export function Guests({ navigation }: ScreenProps<'Guests'>) {
  const list = useGuests();
  const room = useKeylessButtonRoom();
  const { isAvailableRewardPoints: reward } = useReward('guest-management:add-guest');

  const open = (guest?: GuestRecord) =>
    navigation.navigate(SCREEN_NAMES.APP_ADD_GUEST, { viewMode: 'default', guest });

  return (
    <View style={styles.page}>
      <PagedList
        list={list}
        renderItem={(guest) => <GuestCard guest={guest} onPress={() => open(guest)} />}
        emptyText="No guests to display"
        // A new guest stands there.
        showsFirstAfter={String(list.items[0]?.id)}
        ListHeaderComponent={
          reward ? <RewardPoints {...reward.activity} extended touchable={false} /> : undefined
        }
        style={styles.list}
        contentContainerStyle={[styles.content, room]}
      />
      <ScrollViewFooter>
        <Button size="large" onPress={() => open()}>
          Add Guest
        </Button>
      </ScrollViewFooter>
      <KeylessButton style={styles.keyless} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR_BASE_WHITE },
  list: { flex: 1 },
  content: { gap: 12, padding: 15 },
  // Above the strip with the button.
  keyless: { bottom: 100 },
});
