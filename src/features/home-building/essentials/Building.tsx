import { StyleSheet, View } from 'react-native';
import { EmptyNote } from '@/components/EmptyNote';
import { ListItem } from '@/components/lists/ListItem';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { ScrollView } from '@/components/ScrollView';
import { COLOR_BASE_WHITE, COLOR_GREY_200, COLOR_GREY_400 } from '@/components/theme/tokens';
import {
  selectBuildingData,
  selectBuildingFeedFlags,
  selectBuildingIdFromSession,
} from '@/core/building/state';
import { isOstrevin } from '@/core/config';
import { showMessage } from '@/core/flashMessage';
import { getBuildingFileLink } from '@/core/links/fileLinks';
import { openAddress } from '@/core/links/openAddress';
import { useRequest } from '@/core/requests/useRequest';
import { useAppSelector } from '@/core/store';
import { useReward } from '@/features/loyalty-rewards';
import { getBuildingEssentials } from '../api';
import { KeylessButton, useKeylessButtonRoom } from '../KeylessButton';
import { Picture } from '../Picture';
import type { BuildingEssentialItem } from '../records';
import { EssentialListIcon } from './essentialIcons';
import { openEssential } from './openEssential';

/** What the building's management publishes: documents, pictures, pages, addresses and numbers. */
export function Building() {
  const buildingId = useAppSelector(selectBuildingIdFromSession);
  const { image } = useAppSelector(selectBuildingData);
  const { amenityReservations } = useAppSelector(selectBuildingFeedFlags);
  const reward = useReward('pay-rent:fulfill');
  const room = useKeylessButtonRoom();
  const {
    data: essentials,
    error,
    isLoading,
    reload,
    refresh,
    isRefreshing,
  } = useRequest(async () => {
    if (buildingId === null) return [];
    const { data } = await getBuildingEssentials(buildingId);
    return data.sort((one, other) => one.position - other.position);
  }, ['building-essentials', buildingId]);

  const open = (essential: BuildingEssentialItem) => {
    const { name, type, value } = essential;
    if (type === 'link' && name === 'Pay Rent') reward.complete();
    // The management marks pages that don't show inside the app.
    return type === 'link' && value.includes('?outside')
      ? openOutside(value)
      : openEssential(essential);
  };

  const shown = essentials?.filter(
    ({ name }) => name !== 'Amenity Reservation' || amenityReservations,
  );

  return (
    <View style={styles.page}>
      <ScrollView
        ignoreContentSize
        onRefresh={refresh}
        isRefreshing={isRefreshing}
        contentContainerStyle={[styles.content, room]}
      >
        {image ? (
          <View style={styles.picture}>
            <Picture uri={getBuildingFileLink(image)} />
          </View>
        ) : null}
        {!essentials && isLoading && <Loading />}
        {!essentials && error ? <LoadFailure error={error} onRetry={reload} /> : null}
        {shown?.length === 0 && <EmptyNote title="Nothing has been published yet." />}
        {shown && shown.length > 0 && (
          <View style={styles.list}>
            {shown.map((essential, index) => (
              <ListItem
                key={index}
                text={essential.name}
                leftIcon={<EssentialListIcon icon={essential.icon} />}
                onPress={() => open(essential)}
                containerStyle={styles.row}
              />
            ))}
          </View>
        )}
      </ScrollView>
      <KeylessButton />
    </View>
  );
}

async function openOutside(address: string) {
  if (await openAddress(address)) return;
  showMessage({ type: 'warning', message: 'Unable to open a link in browser' });
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1 },
  picture: { height: 220, backgroundColor: COLOR_GREY_400 },
  list: { gap: 15, marginTop: 25, marginHorizontal: 21 },
  row: {
    paddingLeft: 16,
    borderRadius: 6,
    backgroundColor: isOstrevin() ? COLOR_BASE_WHITE : COLOR_GREY_200,
  },
});
