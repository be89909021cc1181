import { format } from 'date-fns/format';
import { startOfMonth } from 'date-fns/startOfMonth';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { Fab } from '@/components/Fab';
import { PagedList } from '@/components/lists/PagedList';
import { MonthPicker } from '@/components/pickers/MonthPicker';
import { COLOR_BASE_WHITE } from '@/components/theme/tokens';
import { selectBuildingFeedFlags, useZone } from '@/core/building/state';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { usePagedList, type Page } from '@/core/requests/usePagedList';
import { selectUserId, selectUserRole } from '@/core/session/state';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { useNow, useToday } from '@/core/time/clock';
import { fromZone, toZone } from '@/core/time/zones';
import { areInOrder, firstDayOf, monthsFrom } from '../data/eventTimes';
import { getEvents } from '../data/getEvents';
import { useEarlierEvents } from '../data/useEarlierEvents';
import type { EventRecord } from '../records';
import { selectItems } from '../state/eventLists';
import {
  selectDisplayedMonthTimestamp,
  selectMonthChoices,
  selectSelectedMonthTimestamp,
  setDisplayedMonth,
} from '../state/events';
import { agendaOf, type AgendaDay } from './agenda';
import { Row } from './Row';

const PAGE = 50;

/** What is on in the building: the selected month and the five after it, day by day. */
export function Calendar() {
  const dispatch = useAppDispatch();
  const zone = useZone();
  const role = useAppSelector(selectUserRole);
  const isResident = role === 'Client';
  const hasAccount = useAppSelector(selectUserId) !== null;
  const { servicesAvailable } = useAppSelector(selectBuildingFeedFlags);
  const hasServices = isResident && servicesAvailable;
  const known = useAppSelector(selectItems);
  const selected = useAppSelector(selectSelectedMonthTimestamp);
  const displayed = useAppSelector(selectDisplayedMonthTimestamp);
  const choices = useAppSelector(selectMonthChoices);

  const today = new Date(`${useToday(zone)}T00:00:00`);
  const midnight = fromZone(today, zone).getTime();
  // A trainer's page begins with today. The days with classes before it are asked for one by one, until
  // the next day begins or a month is chosen.
  const view = `${today.getTime()} ${choices}`;
  const [asked, setAsked] = useState({ view, days: 0 });
  const daysBack = asked.view === view ? asked.days : 0;
  const month = startOfMonth(firstDayOf(selected, today));
  const loadFrom = async (skip: number): Promise<Page<EventRecord>> => {
    const items = await dispatch(getEvents({ ...monthsFrom(selected, zone), skip, limit: PAGE }));
    const isLast = !hasAccount || items.length < PAGE;
    if (isLast || areInOrder(items)) return { items, isLast };
    // No day is known in full before the end.
    const rest = await loadFrom(skip + PAGE);
    return { items: [...items, ...rest.items], isLast: true };
  };
  const events = usePagedList(
    (_, skip) => loadFrom(skip),
    ['events', 'calendar', format(month, 'yyyy-MM')],
    // A trainer's last week comes first, and may fill a page.
    { skips: true, isShown: ({ date }) => date >= midnight },
  );
  useEarlierEvents();

  const last = events.items.at(-1);
  const agenda = agendaOf(known, {
    month,
    today,
    now: useNow(),
    loadedUntil: events.isAtEnd ? Infinity : last ? toZone(last.date, zone).getTime() : null,
    // Trainers still check people in after a class.
    beginsToday: role !== 'Trainer',
  });
  const past = agenda.filter(({ date }) => date < today.getTime()).length;
  const days = agenda.slice(Math.max(past - daysBack, 0));

  const showMonth = (date: Date | number) => {
    const first = startOfMonth(date).getTime();
    if (first !== startOfMonth(displayed).getTime()) dispatch(setDisplayedMonth(first));
  };
  // The title may still name a month that was looked at before.
  const firstMonth = month.getTime();
  useEffect(() => {
    dispatch(setDisplayedMonth(firstMonth));
  }, [dispatch, firstMonth]);

  return (
    <View style={styles.page}>
      {/* It lies above the list; the Tab key finds it first. */}
      <MonthPicker />
      <PagedList
        list={{ ...events, items: days, idOf: ({ id }: AgendaDay) => id }}
        ListHeaderComponent={
          past > daysBack ? (
            <Button
              transparent
              size="medium"
              onPress={() => setAsked({ view, days: daysBack + 1 })}
            >
              Earlier events
            </Button>
          ) : undefined
        }
        renderItem={(day) => <Row day={day} />}
        emptyText="There are no events in these months"
        onInView={([first]) => first && showMonth(first.date)}
        // Also when the chosen month is the one that the list began with.
        showsFirstAfter={`${firstMonth} ${choices}`}
        contentContainerStyle={[styles.days, hasServices && styles.aboveButton]}
      />
      {hasServices && (
        <Fab
          text="services"
          onPress={() => NavigationService.returnTo(SCREEN_NAMES.APP_SERVICES)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR_BASE_WHITE },
  days: { paddingVertical: 12 },
  aboveButton: { paddingBottom: 92 },
});
