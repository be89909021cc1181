import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { PagedList } from '@/components/lists/PagedList';
import { SPACE } from '@/components/theme/tokens';
import { useZone } from '@/core/building/state';
import { SCREEN_NAMES, type ScreenNavigation } from '@/core/navigation';
import { useAppSelector } from '@/core/store';
import { getDeviceNameById } from '../deviceName';
import { EmptyBox } from '../EmptyBox';
import {
  selectButterflymxAccesses,
  selectKeylessAccessButterflymxDoors,
  setButterflymxAccesses,
} from '../state/keylessAccess';
import { useIntercomList } from '../useIntercomList';
import { getButterflyMXAccesses } from '../vendors/butterflymx/api';
import { HistoryRow } from './HistoryRow';
import { OPEN_METHODS } from './labels';
import { releaseTime } from './releaseTime';

/** When doors were opened, and how. */
export function Access() {
  const navigation = useNavigation<ScreenNavigation>();
  const doors = useAppSelector(selectKeylessAccessButterflymxDoors);
  const zone = useZone();
  const list = useIntercomList(
    selectButterflymxAccesses,
    getButterflyMXAccesses,
    setButterflymxAccesses,
    ['doorReleases'],
  );
  return (
    <PagedList
      list={list}
      contentContainerStyle={styles.content}
      empty={<EmptyBox text="You don't have any access yet" />}
      renderItem={(release) => (
        <HistoryRow
          title={getDeviceNameById(doors, release.relationships?.device?.data?.id)}
          label={OPEN_METHODS[release.attributes.release_method ?? '']}
          kind={release.attributes.door_release_type ?? ''}
          time={releaseTime(release, zone)}
          onPress={() =>
            navigation.navigate(SCREEN_NAMES.APP_KEYLESS_ACCESS_HISTORY_DETAILS, {
              historyItem: release,
            })
          }
        />
      )}
    />
  );
}

const styles = StyleSheet.create({ content: { padding: SPACE.large } });
