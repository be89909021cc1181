import { StyleSheet, View } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { ScrollView } from '@/components/ScrollView';
import { useHasLargeText } from '@/components/useHasLargeText';
import { config } from '@/core/config';
import { openContact } from '@/core/links/openContact';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { useFailureMessage } from '@/core/requests/useFailureMessage';
import { KeylessButton, useKeylessButtonRoom } from '@/features/home-building';
import type { GroupRecord } from '../records';
import { GroupBox, SuggestBox } from './GroupBox';
import { useGroups } from './useGroups';

/** The groups of the building, joined or not. */
export function Groups({ navigation }: ScreenProps<'Groups'>) {
  const { groups, error, isLoading, reload } = useGroups();
  const isEmpty = groups.length === 0;
  const room = useKeylessButtonRoom();
  const tile = [styles.tile, useHasLargeText() && styles.wide];
  useFailureMessage(error, !isEmpty);

  const open = (group: GroupRecord) =>
    group.joined
      ? navigation.navigate(SCREEN_NAMES.APP_GROUP_VIEW, { groupId: group.id })
      : navigation.navigate(SCREEN_NAMES.APP_GROUP_PREVIEW, { group });

  if (isEmpty && error) return <LoadFailure error={error} onRetry={reload} />;
  if (isEmpty && isLoading) return <Loading />;
  return (
    <View style={styles.page}>
      <ScrollView
        ignoreContentSize
        onRefresh={reload}
        isRefreshing={isLoading}
        contentContainerStyle={[styles.grid, room]}
      >
        {groups.map((group) => (
          <View key={group.id} style={tile}>
            <GroupBox group={group} onPress={() => open(group)} />
          </View>
        ))}
        <View style={tile}>
          <SuggestBox onPress={() => void openContact('mailto', config.SUPPORT_EMAIL)} />
        </View>
      </ScrollView>
      <KeylessButton />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', padding: 8 },
  tile: { width: '50%', padding: 8 },
  wide: { width: '100%' },
});
