import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { LongList } from '@/components/lists/LongList';
import { SPACE } from '@/components/theme/tokens';
import { selectZone } from '@/core/building/state';
import { SCREEN_NAMES, type ScreenNavigation } from '@/core/navigation';
import { useAppSelector } from '@/core/store';
import { getDeviceNameById } from '../deviceName';
import { EmptyBox } from '../EmptyBox';
import {
  selectButterflymxAccesses,
  selectKeylessAccessButterflymxDoors,
} from '../state/keylessAccess';
import { HistoryRow } from './HistoryRow';
import { OPEN_METHODS } from './labels';
import { releaseTime } from './releaseTime';

/** When doors were opened, and how. */
export function Access() {
  const navigation = useNavigation<ScreenNavigation>();
  const releases = useAppSelector(selectButterflymxAccesses);
  const doors = useAppSelector(selectKeylessAccessButterflymxDoors);
  const zone = useAppSelector(selectZone);
  return (
    <LongList
      data={releases}
      keyExtractor={({ id }) => id}
      contentContainerStyle={styles.content}
      ListEmptyComponent={<EmptyBox text="You don't have any access yet" />}
      renderItem={({ item }) => (
        <HistoryRow
          title={getDeviceNameById(doors, item.relationships?.device?.data?.id)}
          label={OPEN_METHODS[item.attributes.release_method ?? '']}
          kind={item.attributes.door_release_type ?? ''}
          time={releaseTime(item, zone)}
          onPress={() =>
            navigation.navigate(SCREEN_NAMES.APP_KEYLESS_ACCESS_HISTORY_DETAILS, {
              historyItem: item,
            })
          }
        />
      )}
    />
  );
}

const styles = StyleSheet.create({ content: { padding: SPACE.large } });
