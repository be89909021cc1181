import { format } from 'date-fns/format';
import { StyleSheet, View } from 'react-native';
import { Loading } from '@/components/Loading';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE } from '@/components/theme/tokens';
import { useZone } from '@/core/building/state';
import { isOstrevin } from '@/core/config';
import { getEventImageLink } from '@/core/links/fileLinks';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { useRequest } from '@/core/requests/useRequest';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { useNow, useToday } from '@/core/time/clock';
import { endText } from '@/features/reservations-events/data/eventTimes';
import { useEarlierEvents } from '@/features/reservations-events/data/useEarlierEvents';
import type { EventRecord } from '@/features/reservations-events/records';
import { selectItems, selectUpcomingItems } from '@/features/reservations-events/state/eventLists';
import { selectUpcoming } from '@/features/reservations-events/state/events';
import { loadUpcomingEvents, nextEvents } from '../../data/loadUpcomingEvents';
import { CardRow, NOT_THERE_YET, PictureCard, RowNote } from '../cards';

/** The date is given as the clock of the event's building reads it. */
function timeOf({ date, duration, canceled }: EventRecord) {
  const clock = (time: number) => format(time, 'h:mm a');
  const between = isOstrevin() ? '\n' : ' | ';
  const hours = `${clock(date)} - ${endText({ date, duration })}`;
  return `${format(date, 'MMM dd')}${between}${canceled ? 'Cancelled' : hours}`;
}

/** What is on in the building, and what begins within seven days. */
export function UpcomingEvents() {
  const dispatch = useAppDispatch();
  const today = useToday(useZone());
  const events = nextEvents(useAppSelector(selectUpcomingItems), useAppSelector(selectItems), {
    today: new Date(`${today}T00:00:00`).getTime(),
    now: useNow(),
  });
  const { error, isLoading } = useRequest(
    () => dispatch(loadUpcomingEvents()),
    ['events', 'upcoming', today],
  );
  useEarlierEvents();
  // What has been on since an earlier day may be there first.
  const isMissing = useAppSelector(selectUpcoming) === null;

  if (isMissing && isLoading) return <Loading isSmall style={styles.loading} />;
  if (isMissing && error) return <RowNote>{NOT_THERE_YET}</RowNote>;
  if (events.length === 0) return <RowNote>No upcoming events</RowNote>;
  return (
    <CardRow>
      {events.map((event) => (
        <PictureCard
          key={event.id}
          uri={event.image ? getEventImageLink(event.image) : ''}
          onPress={() =>
            NavigationService.navigate(SCREEN_NAMES.APP_EVENT, {
              id: event.id,
              eventType: event.type?.name,
            })
          }
          style={styles.card}
        >
          <Text style={[styles.time, isOstrevin() && styles.brandTime]}>{timeOf(event)}</Text>
          <View style={[styles.foot, isOstrevin() && styles.brandFoot]}>
            <Text numberOfLines={3} style={[styles.name, isOstrevin() && styles.brandName]}>
              {event.name}
            </Text>
          </View>
        </PictureCard>
      ))}
    </CardRow>
  );
}

const styles = StyleSheet.create({
  loading: { height: 144 },
  card: { justifyContent: 'space-between' },
  time: {
    alignSelf: 'center',
    width: '90%',
    marginTop: 8,
    paddingVertical: 4,
    borderRadius: 14,
    overflow: 'hidden',
    fontSize: 9,
    lineHeight: 14,
    textAlign: 'center',
    color: COLOR_BASE_WHITE,
    backgroundColor: 'rgba(0, 0, 0, 0.8)',
  },
  brandTime: { width: '100%', marginTop: 0, borderRadius: 0, fontSize: 12, lineHeight: 16 },
  foot: { padding: 10 },
  brandFoot: { alignSelf: 'center', width: '80%', paddingHorizontal: 0 },
  name: { fontWeight: '500', color: COLOR_BASE_WHITE },
  brandName: { textAlign: 'center' },
});
