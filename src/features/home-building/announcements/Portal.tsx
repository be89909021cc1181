import { StyleSheet, View } from 'react-native';
import { LongList } from '@/components/lists/LongList';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_500,
  COLOR_GREY_400,
  COLOR_ORANGE_400,
  COLOR_ORANGE_600,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { selectBuildingData } from '@/core/building/state';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { useFailureMessage } from '@/core/requests/useFailureMessage';
import { useOnForeground } from '@/core/requests/useOnForeground';
import { useRequest } from '@/core/requests/useRequest';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { formatInZone } from '@/core/time/zones';
import { getNotificationsData } from '../data/getNotificationsData';
import type { NotificationRecord } from '../records';
import { selectNotifications } from '../state/portal';

/** What the building's management announces. */
export function Portal({ navigation }: ScreenProps<'Portal'>) {
  const dispatch = useAppDispatch();
  const announcements = useAppSelector(selectNotifications);
  const { error, reload, refresh, isRefreshing } = useRequest(() =>
    dispatch(getNotificationsData()),
  );
  useFailureMessage(error, Boolean(announcements));
  useOnForeground(reload);

  const open = ({ id }: NotificationRecord) =>
    navigation.navigate(SCREEN_NAMES.APP_ANNOUNCEMENT, { id });

  if (!announcements) {
    return error ? <LoadFailure error={error} onRetry={reload} /> : <Loading />;
  }
  return (
    <LongList
      data={announcements}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => <Row announcement={item} onPress={() => open(item)} />}
      ItemSeparatorComponent={Divider}
      ListEmptyComponent={<Text style={styles.empty}>There are no announcements yet.</Text>}
      refreshing={isRefreshing}
      onRefresh={refresh}
    />
  );
}

type RowProps = { announcement: NotificationRecord; onPress: () => void };

function Row({ announcement, onPress }: RowProps) {
  const { title, description, createdAt, isOpen } = announcement;
  const { timezone } = useAppSelector(selectBuildingData);
  return (
    <Touchable onPress={onPress} style={styles.row}>
      <View style={styles.texts}>
        <Text size="large" numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        {description ? <Text numberOfLines={1}>{description}</Text> : null}
      </View>
      <View style={styles.end}>
        {!isOpen && (
          <View style={styles.new}>
            <View style={styles.dot} />
            <Text style={styles.newText}>NEW</Text>
          </View>
        )}
        <Text style={styles.date}>{formatInZone(createdAt, 'MM/dd/yyyy', timezone)}</Text>
      </View>
    </Touchable>
  );
}

const Divider = () => <View style={styles.divider} />;

const styles = StyleSheet.create({
  empty: { margin: 24, textAlign: 'center', color: COLOR_BLACK_500 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 72,
    paddingVertical: 12,
    paddingHorizontal: 16,
    backgroundColor: COLOR_BASE_WHITE,
  },
  texts: { flex: 1, gap: 2 },
  title: { fontWeight: 'bold' },
  end: { alignItems: 'flex-end', gap: 4 },
  new: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: COLOR_ORANGE_400 },
  newText: { fontSize: 12, fontWeight: '600', color: COLOR_ORANGE_600 },
  date: { fontSize: 12, color: COLOR_BLACK_500 },
  divider: { height: 1, backgroundColor: COLOR_GREY_400 },
});
