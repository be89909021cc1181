import { BarcodeIcon } from 'phosphor-react-native/src/icons/Barcode';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Button } from '@/components/Button';
import { ScrollViewFooter } from '@/components/forms/ScrollViewFooter';
import { PagedList } from '@/components/lists/PagedList';
import { SearchField } from '@/components/lists/SearchField';
import { COLOR_BLACK_800, COLOR_GREY_500, SPACE } from '@/components/theme/tokens';
import { selectBuildingFeedFlags, selectBuildingIdFromSession } from '@/core/building/state';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { useBackgroundLoad } from '@/core/requests/useBackgroundLoad';
import { useAppSelector } from '@/core/store';
import { getPackagesSettings } from '../api';
import type { ResidentSummary } from '../data/residents';
import { RequestAccessCodePopup } from '../RequestAccessCodePopup';
import { usePackagesSettings } from '../usePackagesSettings';
import { useResidents } from '../useResidents';
import { ResidentListItem } from './ResidentListItem';

const CODE_TEXT = 'Use this permanent code on the Package Room tablet to unlock the door.';

const paramsOf = ({ clientId: id, name: clientName, ...rest }: ResidentSummary) => ({
  id,
  clientName,
  ...rest,
});

/** Where the front desk begins: with the resident. */
export function ResidentsList({ navigation }: ScreenProps<'ResidentsList'>) {
  const { packageRoomAvailable } = useAppSelector(selectBuildingFeedFlags);
  const { list, setSearch } = useResidents();
  const [isSearching, setIsSearching] = useState(false);
  // Above a keyboard there is room for the buttons or for the residents.
  const isCramped = useWindowDimensions().height < 450 && isSearching;
  const [isCodeShown, setIsCodeShown] = useState(false);

  const { settings, error, reload } = usePackagesSettings();
  const buildingId = useAppSelector(selectBuildingIdFromSession);
  // The quick scan would stay missing.
  useBackgroundLoad({
    key: error ? buildingId : null,
    load: getPackagesSettings,
    onAnswer: reload,
  });

  return (
    <View style={styles.page}>
      <SearchField
        placeholder="Search by name or unit number"
        onSearch={setSearch}
        onFocus={() => setIsSearching(true)}
        onBlur={() => setIsSearching(false)}
        style={styles.search}
      />
      <PagedList
        list={list}
        renderItem={(resident) => (
          <ResidentListItem
            resident={resident}
            onOpen={() => navigation.navigate(SCREEN_NAMES.APP_RESIDENT_INFO, paramsOf(resident))}
            onAddPackage={() =>
              navigation.navigate(SCREEN_NAMES.APP_ADD_PACKAGE, paramsOf(resident))
            }
          />
        )}
        emptyText="No residents found"
        style={styles.page}
        contentContainerStyle={styles.list}
      />
      {!isCramped && (packageRoomAvailable || settings?.allowQuickScan) && (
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
              onPress={() => navigation.navigate(SCREEN_NAMES.APP_QUICK_SCAN_PACKAGE)}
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
  list: { gap: 10, paddingHorizontal: 15, paddingBottom: SPACE.large },
  footer: { gap: SPACE.small },
  scan: { gap: SPACE.small, backgroundColor: COLOR_GREY_500 },
  scanText: { color: COLOR_BLACK_800, textTransform: 'uppercase' },
});
