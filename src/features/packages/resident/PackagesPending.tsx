import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { PagedList } from '@/components/lists/PagedList';
import { Text } from '@/components/Text';
import { SPACE } from '@/components/theme/tokens';
import { selectBuildingFeedFlags } from '@/core/building/state';
import { SCREEN_NAMES, type ScreenNavigation } from '@/core/navigation';
import { useAppSelector } from '@/core/store';
import { useReward } from '@/features/loyalty-rewards';
import { isInPackageRoom } from '../data/packageTexts';
import type { PackageRecord } from '../records';
import { usePackagesSettings } from '../usePackagesSettings';
import { useSelection } from '../useSelection';
import { EmptyState } from './EmptyState';
import { PendingActions } from './PendingActions';
import { PendingPackageItem } from './PendingPackageItem';
import { usePendingPackages } from './usePendingPackages';

/** What waits for the resident: to be fetched, or to be brought to the door. */
export function PackagesPending() {
  const navigation = useNavigation<ScreenNavigation>();
  const { packageRoomAvailable } = useAppSelector(selectBuildingFeedFlags);
  const { delivers } = usePackagesSettings();
  const list = usePendingPackages();
  const { selected, select, toggle } = useSelection(list.items);
  const reward = useReward('packages:open-details');
  // What lies elsewhere can only be ticked to be brought, which not every building does.
  const canSelect = (one: PackageRecord) =>
    delivers || (packageRoomAvailable && isInPackageRoom(one));

  const open = (packageData: PackageRecord) => {
    navigation.navigate(SCREEN_NAMES.APP_PREVIEW_PACKAGE, { packageData });
    reward.complete();
  };

  const refresh = () => {
    select([]);
    return list.refresh();
  };

  const hasActions = list.items.length > 0 || (packageRoomAvailable && !list.loading);
  return (
    <View style={styles.page}>
      <PagedList
        list={{ ...list, refresh }}
        renderItem={(one) => (
          <PendingPackageItem
            packageData={one}
            onPress={() => open(one)}
            isSelected={selected.includes(one)}
            onSelect={canSelect(one) ? () => toggle(one) : undefined}
            reward={reward.isAvailableRewardPoints || null}
          />
        )}
        empty={packageRoomAvailable ? <EmptyWithRoom /> : <EmptyState />}
        style={styles.page}
        contentContainerStyle={styles.content}
      />
      {hasActions && <PendingActions selected={selected} onDeselect={() => select([])} />}
    </View>
  );
}

const EmptyWithRoom = () => (
  <>
    <EmptyState />
    <Card style={styles.note}>
      <Text size="large" style={styles.question}>
        Not sure if your package arrived?
      </Text>
      <Text>
        If you had a recent delivery, we’ll generate a one-time access code so you can check the
        package room.
      </Text>
    </Card>
  </>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: SPACE.medium, padding: SPACE.large },
  note: { gap: SPACE.small, paddingVertical: 20 },
  question: { fontWeight: '500' },
});
