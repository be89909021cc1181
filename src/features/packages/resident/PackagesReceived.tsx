import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { PagedList } from '@/components/lists/PagedList';
import { SPACE } from '@/components/theme/tokens';
import { selectBuildingIdFromSession } from '@/core/building/state';
import { SCREEN_NAMES, type ScreenNavigation } from '@/core/navigation';
import { usePagedList } from '@/core/requests/usePagedList';
import { selectUserId } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { getPackages } from '../api';
import { EmptyState } from './EmptyState';
import { PackageCardFrame } from './PackageCardFrame';

/** What the resident has been given or has fetched. */
export function PackagesReceived() {
  const navigation = useNavigation<ScreenNavigation>();
  const clientId = useAppSelector(selectUserId);
  const buildingId = useAppSelector(selectBuildingIdFromSession);
  const list = usePagedList(
    async () => {
      const wanted = { buildingId: Number(buildingId), clientId, status: 'Received' };
      return { items: (await getPackages(wanted)).data.packages, isLast: true };
    },
    clientId && buildingId && ['packages', buildingId, clientId, 'Received'],
  );

  return (
    <PagedList
      list={list}
      renderItem={(packageData) => (
        <PackageCardFrame
          packageData={packageData}
          onPress={() => navigation.navigate(SCREEN_NAMES.APP_PREVIEW_PACKAGE, { packageData })}
        />
      )}
      empty={<EmptyState />}
      contentContainerStyle={styles.content}
    />
  );
}

const styles = StyleSheet.create({ content: { gap: SPACE.medium, padding: SPACE.large } });
