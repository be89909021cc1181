import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { LongList } from '@/components/lists/LongList';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { selectBuildingIdFromSession } from '@/core/building/state';
import { SCREEN_NAMES, type ScreenNavigation } from '@/core/navigation';
import { useFailureMessage } from '@/core/requests/useFailureMessage';
import { useRequest } from '@/core/requests/useRequest';
import { selectUserId } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { getPackages } from '../api';
import type { PackagesSettings } from '../records';
import { EmptyState } from './EmptyState';
import { PackageCardFrame } from './PackageCardFrame';

/** What the resident has been given or has fetched. */
export function PackagesReceived({ settings }: { settings: PackagesSettings }) {
  const navigation = useNavigation<ScreenNavigation>();
  const clientId = useAppSelector(selectUserId);
  const buildingId = useAppSelector(selectBuildingIdFromSession);
  const { data, error, reload } = useRequest(
    () => getPackages({ buildingId: Number(buildingId), clientId, status: 'Received' }),
    clientId && buildingId && ['packages', buildingId, clientId, 'Received'],
  );
  const packages = data?.data.packages;
  useFailureMessage(error, Boolean(packages));

  if (!packages) return error ? <LoadFailure error={error} onRetry={reload} /> : <Loading />;
  return (
    <LongList
      data={packages}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => (
        <PackageCardFrame
          packageData={item}
          onPress={() =>
            navigation.navigate(SCREEN_NAMES.APP_PREVIEW_PACKAGE, { packageData: item })
          }
        />
      )}
      ListEmptyComponent={<EmptyState />}
      contentContainerStyle={styles.content}
    />
  );
}

const styles = StyleSheet.create({ content: { gap: 12, padding: 16 } });
