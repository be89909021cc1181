import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Badge } from '@/components/Badge';
import { Button } from '@/components/Button';
import { ScrollViewFooter } from '@/components/forms/ScrollViewFooter';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { Note } from '@/components/Note';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE, SPACE } from '@/components/theme/tokens';
import { NavigationService, SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { isManager, isTeam } from '@/core/session/roles';
import { selectUserRole } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { RewardPoints, useReward } from '@/features/loyalty-rewards';
import { getModalDate, getModalHours, momentsOf } from '../data/eventTimes';
import { useEvent } from '../data/loadEvent';
import { useAddToCalendar } from '../device-calendar/useAddToCalendar';
import type { EventRecord } from '../records';
import { EventActionPanel } from './EventActionPanel';
import { EventFacts } from './EventFacts';
import { EventHeader } from './EventHeader';
import { ResidentFooter } from './ResidentFooter';
import { useEventActions } from './useEventActions';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    /** `eventType` is the name of its type: a reminder has other contents and another title. */
    Event: { id: number; eventType?: string };
  }
}

const { APP_CALENDAR, APP_CHECK_IN, APP_CHECK_IN_NEW } = SCREEN_NAMES;

/** One event or class, and what the signed-in person can do about it. */
export function Event({ navigation, route }: ScreenProps<'Event'>) {
  const { id, eventType } = route.params ?? {};
  const { event, error, isLoading, reload, refresh, isRefreshing } = useEvent(Number(id ?? 0));

  useEffect(() => {
    if (id === undefined) navigation.replace(APP_CALENDAR);
  }, [id, navigation]);

  if (event) {
    return (
      <EventPage
        event={event}
        isReminder={eventType === 'Reminder'}
        onRefresh={refresh}
        isRefreshing={isRefreshing}
      />
    );
  }
  if (isLoading) return <Loading />;
  if (error) return <LoadFailure error={error} onRetry={reload} />;
  return (
    <Note
      text="This event is not available any more."
      action="Back to the calendar"
      onPress={() => NavigationService.returnTo(APP_CALENDAR)}
    />
  );
}

type Props = {
  event: EventRecord;
  isReminder: boolean;
  onRefresh: () => void;
  isRefreshing: boolean;
};

function EventPage({ event, isReminder, onRefresh, isRefreshing }: Props) {
  const { name, date, duration, image, canceled, going } = event;
  const role = useAppSelector(selectUserRole);
  const reward = useReward('event:sign-up');
  const team = useEventActions(event);

  const phoneCalendar = useAddToCalendar({
    getEntry: () => {
      const { start, end } = momentsOf(event);
      return {
        title: name,
        startDate: start.toISOString(),
        endDate: end.toISOString(),
        location: event.place || 'Location',
        allDay: false,
        notes: event.description ?? '',
      };
    },
  });

  const checkIn = () =>
    NavigationService.navigate(isManager(role) ? APP_CHECK_IN_NEW : APP_CHECK_IN, { event });

  return (
    <View style={styles.page}>
      <ScrollView onRefresh={onRefresh} isRefreshing={isRefreshing}>
        <EventHeader event={event} onPressAddToCalendar={phoneCalendar.add} />
        <View style={styles.panel}>
          {canceled && (
            <Badge color="red" style={styles.canceled}>
              Canceled
            </Badge>
          )}
          {image ? (
            <>
              <View style={styles.title}>
                <Text size="title" accessibilityRole="header" style={styles.name}>
                  {name}
                </Text>
                {reward.isAvailableRewardPoints && !going && (
                  <RewardPoints {...reward.isAvailableRewardPoints.activity} />
                )}
              </View>
              <Text size="large">{`${getModalHours(date, duration)} | ${getModalDate(date)}`}</Text>
              {isTeam(role) && <EventActionPanel isCanceled={Boolean(canceled)} {...team} />}
            </>
          ) : null}
          <EventFacts
            event={event}
            isReminder={isReminder}
            hasCounts={role !== null && role !== 'Client'}
          />
        </View>
      </ScrollView>
      {!isReminder && role === 'Client' && (
        <ResidentFooter event={event} reward={reward} offerCalendar={phoneCalendar.offer} />
      )}
      {!isReminder && (role === 'Trainer' || isManager(role)) && (
        <ScrollViewFooter>
          <Button size="large" disabled={canceled || Boolean(team.running)} onPress={checkIn}>
            Check in
          </Button>
        </ScrollViewFooter>
      )}
      {team.questions}
      {phoneCalendar.dialogs}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR_BASE_WHITE },
  panel: {
    gap: SPACE.large,
    marginTop: -20,
    padding: 20,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: COLOR_BASE_WHITE,
  },
  canceled: { paddingHorizontal: SPACE.small },
  title: { flexDirection: 'row', alignItems: 'flex-start', gap: SPACE.small },
  name: { flex: 1, minWidth: 0, fontWeight: '600' },
});
