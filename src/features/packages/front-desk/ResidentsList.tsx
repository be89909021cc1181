import { BarcodeIcon } from 'phosphor-react-native/src/icons/Barcode';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { ScrollViewFooter } from '@/components/forms/ScrollViewFooter';
import { ListEnd } from '@/components/lists/ListEnd';
import { LongList } from '@/components/lists/LongList';
import { SearchField } from '@/components/lists/SearchField';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, COLOR_BLACK_800, COLOR_GREY_500 } from '@/components/theme/tokens';
import { selectBuildingFeedFlags, selectBuildingIdFromSession } from '@/core/building/state';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { useBackgroundLoad } from '@/core/requests/useBackgroundLoad';
import { useAppSelector } from '@/core/store';
import { getPackagesSettings } from '../api';
import type { ResidentSummary } from '../data/residents';
import type { PackagesSettings } from '../records';
import { RequestAccessCodePopup } from '../RequestAccessCodePopup';
import { useResidents } from '../useResidents';
import { ResidentListItem } from './ResidentListItem';

const CODE_TEXT = 'Use this permanent code on the Package Room tablet to unlock the door.';

/** Where the front desk begins: with the resident. */
export function ResidentsList({ navigation }: ScreenProps<'ResidentsList'>) {
  const buildingId = useAppSelector(selectBuildingIdFromSession);
  const { packageRoomAvailable } = useAppSelector(selectBuildingFeedFlags);
  const { residents, setSearch, loading, error, loadMore, retry } = useResidents();
  const [settings, setSettings] = useState<PackagesSettings>();
  const [isCodeShown, setIsCodeShown] = useState(false);
  useBackgroundLoad({
    key: buildingId,
    load: getPackagesSettings,
    onAnswer: ({ data }) => setSettings(data),
  });

  const open = ({ clientId: id, name: clientName, ...resident }: ResidentSummary) =>
    navigation.navigate(SCREEN_NAMES.APP_RESIDENT_INFO, { ...resident, id, clientName, settings });
  const addPackage = ({ clientId: id, name, buildingId, apartment, avatar }: ResidentSummary) =>
    navigation.navigate(SCREEN_NAMES.APP_ADD_PACKAGE, {
      ...{ id, buildingId, apartment, avatar, settings },
      clientName: name,
    });

  const failure = error && 'Failed to fetch residents.';
  const isEmpty = residents.length === 0;
  return (
    <View style={styles.page}>
      <SearchField
        placeholder="Search by name or unit number"
        onSearch={setSearch}
        style={styles.search}
      />
      {isEmpty && loading && <Loading />}
      {isEmpty && failure !== '' && <LoadFailure error={failure} onRetry={retry} />}
      {!(isEmpty && (loading || failure)) && (
        <LongList
          data={residents}
          keyExtractor={({ clientId }) => String(clientId)}
          renderItem={({ item }) => (
            <ResidentListItem
              resident={item}
              onOpen={() => open(item)}
              onAddPackage={() => addPackage(item)}
            />
          )}
          ListEmptyComponent={<Text style={styles.empty}>No residents found</Text>}
          ListFooterComponent={
            <ListEnd isLoading={loading === 'more'} error={failure} onRetry={retry} />
          }
          onEndReached={loadMore}
          style={styles.page}
          contentContainerStyle={styles.list}
        />
      )}
      {(packageRoomAvailable || settings?.allowQuickScan) && (
        <ScrollViewFooter style={styles.footer}>
          {packageRoomAvailable && (
            <Button size="medium" onPress={() => setIsCodeShown(true)}>
              🔑 Request Access Code
            </Button>
          )}
          {settings?.allowQuickScan && (
            <Button
              size="medium"
              style={styles.scan}
              placeholderStyle={styles.scanText}
              onPress={() => navigation.navigate(SCREEN_NAMES.APP_QUICK_SCAN_PACKAGE, { settings })}
            >
              <BarcodeIcon size={22} color={COLOR_BLACK_800} />
              Quick scan
            </Button>
          )}
        </ScrollViewFooter>
      )}
      <RequestAccessCodePopup
        isOpen={isCodeShown}
        onClose={() => setIsCodeShown(false)}
        text={CODE_TEXT}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  search: { margin: 15 },
  list: { gap: 10, paddingHorizontal: 15, paddingBottom: 16 },
  empty: { marginTop: 24, color: COLOR_BLACK_500, textAlign: 'center' },
  footer: { gap: 8 },
  scan: { gap: 8, backgroundColor: COLOR_GREY_500 },
  scanText: { color: COLOR_BLACK_800, textTransform: 'uppercase' },
});
