import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { ListEnd } from '@/components/lists/ListEnd';
import { LongList } from '@/components/lists/LongList';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { Text } from '@/components/Text';
import { selectBuildingFeedFlags } from '@/core/building/state';
import { SCREEN_NAMES, type ScreenNavigation } from '@/core/navigation';
import { useFailureMessage } from '@/core/requests/useFailureMessage';
import { useAppSelector } from '@/core/store';
import { useReward } from '@/features/loyalty-rewards';
import type { PackageRecord, PackagesSettings } from '../records';
import { EmptyState } from './EmptyState';
import { PendingActions } from './PendingActions';
import { PendingPackageItem } from './PendingPackageItem';
import { usePendingPackages } from './usePendingPackages';

/** What waits for the resident: to be fetched, or to be brought to the door. */
export function PackagesPending({ settings }: { settings: PackagesSettings }) {
  const navigation = useNavigation<ScreenNavigation>();
  const { packageRoomAvailable } = useAppSelector(selectBuildingFeedFlags);
  const { packages, hasAny, error, loading, refresh, loadMore, retry } = usePendingPackages();
  const [ticked, setTicked] = useState<number[]>([]);
  const reward = useReward('packages:open-details');
  useFailureMessage(error, packages.length > 0);

  const canSelect = Boolean(settings.d2dMode || packageRoomAvailable);
  const selected = packages.filter(({ id }) => ticked.includes(id));
  const toggle = (id: number) =>
    setTicked(ticked.includes(id) ? ticked.filter((one) => one !== id) : [...ticked, id]);

  const open = (packageData: PackageRecord) => {
    navigation.navigate(SCREEN_NAMES.APP_PREVIEW_PACKAGE, { packageData });
    reward.complete();
  };

  const isEmpty = packages.length === 0;
  return (
    <View style={styles.page}>
      {isEmpty && error !== '' && <LoadFailure error={error} onRetry={retry} />}
      {isEmpty && loading && <Loading isSmall />}
      {!(isEmpty && (error || loading)) && (
        <LongList
          data={packages}
          keyExtractor={({ id }) => String(id)}
          renderItem={({ item }) => (
            <PendingPackageItem
              packageData={item}
              onPress={() => open(item)}
              isSelected={ticked.includes(item.id)}
              selectPackage={canSelect ? toggle : undefined}
              reward={reward.isAvailableRewardPoints || null}
            />
          )}
          ListEmptyComponent={packageRoomAvailable ? <EmptyWithRoom /> : <EmptyState />}
          ListFooterComponent={
            <ListEnd isLoading={loading === 'more'} error={error} onRetry={retry} />
          }
          onEndReached={loadMore}
          onRefresh={() => {
            setTicked([]);
            void refresh();
          }}
          refreshing={loading === 'first'}
          style={styles.list}
          contentContainerStyle={styles.content}
        />
      )}
      {(hasAny || (packageRoomAvailable && !loading)) && (
        <PendingActions selected={selected} settings={settings} onDeselect={() => setTicked([])} />
      )}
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
  list: { flex: 1 },
  content: { gap: 12, padding: 16 },
  note: { gap: 8, paddingVertical: 20 },
  question: { fontWeight: '500' },
});
