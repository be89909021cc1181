import { StyleSheet, View } from 'react-native';
import { PagedList } from '@/components/lists/PagedList';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_500,
  COLOR_ORANGE_400,
  COLOR_ORANGE_600,
  LIST_ROW,
  RADIUS,
  SPACE,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { useHasLargeText } from '@/components/useHasLargeText';
import { selectBuildingData } from '@/core/building/state';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { usePagedList } from '@/core/requests/usePagedList';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { formatInZone } from '@/core/time/zones';
import { getNotificationsData } from '../data/getNotificationsData';
import type { NotificationRecord } from '../records';
import { selectNotifications } from '../state/portal';

/** What the building's management announces. */
export function Portal({ navigation }: ScreenProps<'Portal'>) {
  const dispatch = useAppDispatch();
  const announcements = useAppSelector(selectNotifications);
  const list = usePagedList(
    async () => ({ items: await dispatch(getNotificationsData()), isLast: true }),
    ['announcements'],
  );

  const open = ({ id }: NotificationRecord) =>
    navigation.navigate(SCREEN_NAMES.APP_ANNOUNCEMENT, { id });

  return (
    <PagedList
      list={list}
      // They know which ones were read.
      items={announcements ?? []}
      renderItem={(announcement) => (
        <Row announcement={announcement} onPress={() => open(announcement)} />
      )}
      emptyText="There are no announcements yet."
    />
  );
}

type RowProps = { announcement: NotificationRecord; onPress: () => void };

function Row({ announcement, onPress }: RowProps) {
  const { title, description, createdAt, isOpen } = announcement;
  const { timezone } = useAppSelector(selectBuildingData);
  const hasLargeText = useHasLargeText();
  return (
    <Touchable onPress={onPress} style={[styles.row, hasLargeText && styles.stacked]}>
      <View style={[styles.texts, hasLargeText && styles.whole]}>
        <Text size="large" numberOfLines={hasLargeText ? 2 : 1} style={styles.title}>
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

const styles = StyleSheet.create({
  row: {
    ...LIST_ROW,
    minHeight: 72,
    paddingVertical: SPACE.medium,
    paddingHorizontal: SPACE.large,
    backgroundColor: COLOR_BASE_WHITE,
  },
  // The date goes below.
  stacked: { flexWrap: 'wrap', justifyContent: 'flex-end' },
  whole: { flexBasis: '100%' },
  texts: { flex: 1, gap: 2 },
  title: { fontWeight: 'bold' },
  end: { alignItems: 'flex-end', gap: 4 },
  new: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  dot: { width: 8, height: 8, borderRadius: RADIUS.round, backgroundColor: COLOR_ORANGE_400 },
  newText: { fontSize: 12, fontWeight: '600', color: COLOR_ORANGE_600 },
  date: { fontSize: 12, color: COLOR_BLACK_500 },
});
