import { MagnifyingGlassIcon } from 'phosphor-react-native/src/icons/MagnifyingGlass';
import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { LongList } from '@/components/lists/LongList';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, COLOR_GREY_400, COLOR_PRIMARY, RADIUS } from '@/components/theme/tokens';
import { selectBuildingData } from '@/core/building/state';
import { useRequest } from '@/core/requests/useRequest';
import { useAppSelector } from '@/core/store';
import { formatInZone } from '@/core/time/zones';
import { getUserActivityHistory } from '../api';
import type { LoyaltyHistoryItem } from '../records';
import { HISTORY_LOOKS } from './historyLooks';

/** What has moved the resident's points, level and balance, the latest first, month by month. */
export function ActivityHistory() {
  const { timezone } = useAppSelector(selectBuildingData);
  const { data, error, reload } = useRequest(getUserActivityHistory, ['loyalty/history']);

  if (!data) return error ? <LoadFailure error={error} onRetry={reload} /> : <Loading />;
  if (data.data.length === 0) return <NoActivities />;

  const entries = [...data.data].sort((one, other) => other.createdAt - one.createdAt);
  const monthOf = ({ createdAt }: LoyaltyHistoryItem) =>
    formatInZone(createdAt, 'MMMM yyyy', timezone);
  return (
    <LongList
      data={entries}
      keyExtractor={(_, index) => String(index)}
      renderItem={({ item, index }) => {
        const month = monthOf(item);
        const isFirst = index === 0 || monthOf(entries[index - 1]) !== month;
        return (
          <>
            {isFirst && <Month title={month} />}
            <Entry entry={item} timezone={timezone} />
          </>
        );
      }}
      contentContainerStyle={styles.list}
    />
  );
}

function Month({ title }: { title: string }) {
  const [month, year] = title.split(' ');
  return (
    <Text accessibilityRole="header" size="title" style={styles.month}>
      {month} <Text style={styles.muted}>{year}</Text>
    </Text>
  );
}

function Entry({ entry, timezone }: { entry: LoyaltyHistoryItem; timezone: string }) {
  const look = HISTORY_LOOKS[entry.type];
  return (
    <View style={styles.entry}>
      <View style={[styles.badge, { backgroundColor: look?.background }]}>
        {look && <look.icon size={20} weight="light" color={look.color} />}
      </View>
      <View style={styles.texts}>
        <Text>{entry.text}</Text>
        <Text size="caption" style={styles.muted}>
          {formatInZone(entry.createdAt, 'dd LLLL, h:mm a', timezone)}
        </Text>
      </View>
    </View>
  );
}

const NoActivities = () => (
  <Card style={styles.empty}>
    <MagnifyingGlassIcon size={40} color={COLOR_PRIMARY} />
    <Text accessibilityRole="header" size="heading" style={styles.emptyTitle}>
      You don&apos;t have any activities yet
    </Text>
    <Text style={[styles.muted, styles.centered]}>
      Start exploring and engaging with our loyalty program to begin earning rewards and enjoying
      exclusive benefits.
    </Text>
  </Card>
);

const styles = StyleSheet.create({
  list: { padding: 16, paddingTop: 0 },
  month: { marginTop: 16, marginBottom: 4, fontWeight: '600' },
  muted: { color: COLOR_BLACK_500, fontSize: 14, fontWeight: '400' },
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderColor: COLOR_GREY_400,
  },
  badge: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RADIUS.round,
  },
  texts: { flex: 1, gap: 2 },
  empty: { alignItems: 'center', gap: 12, margin: 16 },
  emptyTitle: { fontWeight: '600', textAlign: 'center' },
  centered: { textAlign: 'center' },
});
