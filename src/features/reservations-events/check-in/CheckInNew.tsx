import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { EmptyNote } from '@/components/EmptyNote';
import { LongList } from '@/components/lists/LongList';
import { SearchField } from '@/components/lists/SearchField';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { Text } from '@/components/Text';
import {
  BORDER,
  COLOR_BASE_WHITE,
  COLOR_GREEN_500,
  COLOR_GREY_100,
  COLOR_RED_500,
  RADIUS,
  SPACE,
} from '@/components/theme/tokens';
import type { ScreenProps } from '@/core/navigation';
import { useRequest } from '@/core/requests/useRequest';
import { getEventsClients } from '../api/events';
import type { EventRecord } from '../records';
import { AttendeeRemovalModal } from './AttendeeRemovalModal';
import { ResidentItemWithGuests } from './ResidentItemWithGuests';
import { useRemoval } from './useAttendeeActions';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    CheckInNew: { event: EventRecord };
  }
}

/** A manager's list at the door: who has signed up, who has come, and who is taken off. */
export function CheckInNew({ route }: ScreenProps<'CheckInNew'>) {
  const { id, cost, collectGuestsInfo } = route.params.event;
  const [search, setSearch] = useState('');
  // The numbers are those of the whole event, whoever is searched for.
  const all = useAttendees(id, '');
  const { data, error, reload, refresh, isRefreshing } = useAttendees(id, search);
  const removal = useRemoval(id);
  /** Who has been checked in here: the next load of the list may take a while. */
  const [arrived, setArrived] = useState<string[]>([]);

  return (
    <View style={styles.page}>
      <SearchField
        placeholder="Search by name"
        delay={200}
        maxLength={35}
        onSearch={setSearch}
        style={styles.search}
      />
      <LongList
        data={data?.attendees ?? []}
        // Whoever was removed and has come back may stand there twice.
        keyExtractor={(attendee, index) => `${index}-${attendee.id}`}
        onRefresh={refresh}
        refreshing={isRefreshing}
        contentContainerStyle={styles.list}
        ListHeaderComponent={
          <View style={styles.head}>
            <View style={styles.pair}>
              <AnalyticsBlock title="Total signed up" value={all.data && (all.data.taken ?? 0)} />
              <AnalyticsBlock
                title="Total checked in"
                value={all.data && (all.data.checkedIn ?? 0)}
              />
            </View>
            <ExplanationCard />
          </View>
        }
        renderItem={({ item }) => (
          <ResidentItemWithGuests
            item={item}
            cost={cost}
            collectGuestsInfo={Boolean(collectGuestsInfo)}
            arrived={arrived}
            eventId={id}
            onArrived={(key) => setArrived((keys) => [...keys, key])}
            onRemove={removal.ask}
          />
        )}
        ListEmptyComponent={
          data ? (
            <EmptyNote title={search ? 'No results matching your search' : 'No residents yet'} />
          ) : error ? (
            <LoadFailure error={error} onRetry={reload} />
          ) : (
            <Loading />
          )
        }
      />
      <AttendeeRemovalModal isPaid={cost > 0} {...removal.dialog} />
    </View>
  );
}

const useAttendees = (id: number, search: string) =>
  useRequest(
    async () => (await getEventsClients(id, search)).data,
    ['events/attendees', id, search],
  );

type BlockProps = { title: string; value?: number };

const AnalyticsBlock = ({ title, value = undefined }: BlockProps) => (
  <View style={[styles.box, styles.half]}>
    <Text size="caption">{title}</Text>
    <Text size="heading" style={styles.bold}>
      {value ?? '-'}
    </Text>
  </View>
);

const ExplanationCard = () => (
  <View style={[styles.box, styles.pair]}>
    <Text size="caption" style={styles.half}>
      {'Pull resident left - '}
      <Text style={styles.checkIn}>Check-in</Text>
    </Text>
    <Text size="caption" style={styles.half}>
      {'Pull resident right - '}
      <Text style={styles.remove}>Remove</Text>
    </Text>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: SPACE.medium, backgroundColor: COLOR_BASE_WHITE },
  search: { marginHorizontal: SPACE.medium },
  list: { flexGrow: 1, paddingBottom: SPACE.large },
  head: { gap: SPACE.small, padding: SPACE.medium },
  pair: { flexDirection: 'row', gap: SPACE.small },
  half: { flex: 1 },
  box: {
    ...BORDER,
    padding: SPACE.medium,
    borderRadius: RADIUS.medium,
    backgroundColor: COLOR_GREY_100,
  },
  bold: { fontWeight: 'bold' },
  checkIn: { color: COLOR_GREEN_500 },
  remove: { color: COLOR_RED_500 },
});
