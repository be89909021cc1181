import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Calendar, type CalendarDay } from '@/components/calendar/Calendar';
import { OptionRow } from '@/components/lists/OptionRow';
import { Loading } from '@/components/Loading';
import { TimePicker } from '@/components/pickers/TimePicker';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE, COLOR_BLACK_200, COLOR_GREY_800 } from '@/components/theme/tokens';
import { hideMessage, showMessage } from '@/core/flashMessage';
import { leave, type ScreenProps } from '@/core/navigation';
import { useFailureMessage } from '@/core/requests/useFailureMessage';
import { useRequest } from '@/core/requests/useRequest';
import { useSubmit } from '@/core/requests/useSubmit';
import { useAppDispatch } from '@/core/store';
import { useNow } from '@/core/time/clock';
import { formatInZone, timeOf } from '@/core/time/zones';
import {
  timeframeOptions,
  timeframeTimestampOptions,
} from '@/features/maintenance-requests/data/constants';
import { assigneeOf } from '@/features/maintenance-requests/data/references';
import { getStaffDisabledTimeScopesByDate } from '../api';
import { useBuildingZone } from '../order/useBuildingZone';
import { WorkOrderPage } from '../order/WorkOrderPage';
import type { WorkOrderProps } from '../records';
import { takeStep } from '../state/workOrders';
import {
  CLOCK,
  clockAt,
  getDisabledTimeSlots,
  getTimeScopes,
  hasBegun,
  isDayTaken,
} from './freeTimes';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    APP_SCHEDULE_DATE_TIME_FORM: { maintenanceId: number };
  }
}

/** Asks for the day of the visit, then for its time. The time saves it. */
export const MaintenanceRequestScheduleDateForm = ({
  route,
}: ScreenProps<'APP_SCHEDULE_DATE_TIME_FORM'>) => (
  <WorkOrderPage id={route.params.maintenanceId}>
    {(order) => <VisitForm maintenanceRequest={order} />}
  </WorkOrderPage>
);

function VisitForm({ maintenanceRequest }: WorkOrderProps) {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  /** The order as the person knows it: nothing here shows when its plan changes meanwhile. */
  const [known] = useState(maintenanceRequest);
  const now = formatInZone(useNow(), CLOCK, useBuildingZone(maintenanceRequest));
  const today = now.slice(0, 10);
  const [month, setMonth] = useState(today);
  const [day, setDay] = useState('');
  const [startTime, setStartTime] = useState<number>();

  const { data, error, isLoading } = useAvailability(assigneeOf(maintenanceRequest)?.id, month);
  useFailureMessage(error);

  const hasRanges = Boolean(maintenanceRequest.clientTimeframePreference);
  /** Those that aren't over yet. */
  const rangesOn = (one: string) => timeframeOptions.filter(({ end }) => !hasBegun(one, end, now));

  const pickDay = (picked: string) => {
    // What is still said of the last step would lie on the latest times.
    hideMessage();
    setDay(picked);
  };
  const { submit: pickTime, isSubmitting } = useSubmit(async (time: number) => {
    setStartTime(time);
    // The repair then begins anew. The photos before it stay: they prove the damage.
    const step = () => ({
      scheduledDate: timeOf(`${clockAt(day, time)}Z`),
      status: 'In Progress',
      startRepairDate: null,
    });
    const news = await dispatch(takeStep(known, step));
    showMessage(
      news
        ? { type: 'warning', message: news }
        : { type: 'success', message: 'Date saved successfully' },
    );
    leave(navigation);
  });

  if (isLoading || isSubmitting) return <Loading style={styles.page} />;
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      {!day ? (
        <Calendar
          initialMonth={month}
          onMonthChange={setMonth}
          minDay={today}
          isDisabled={(one) =>
            isDayTaken(one, now, data) || (hasRanges && rangesOn(one).length === 0)
          }
          onDayPress={pickDay}
          renderDay={DayBox}
        />
      ) : hasRanges ? (
        <>
          <Text size="heading" accessibilityRole="header" style={styles.heading}>
            Select Time Range
          </Text>
          {rangesOn(day).map(({ value, label }) => {
            const time = Number(timeframeTimestampOptions[value]);
            return (
              <OptionRow
                key={value}
                kind="radio"
                text={label}
                isChosen={startTime === time}
                onPress={() => pickTime(time)}
              />
            );
          })}
        </>
      ) : (
        <TimePicker
          timeScopes={getTimeScopes()}
          disabledSlots={getDisabledTimeSlots(day, now, data)}
          selectedTime={{ startTime }}
          onTimePick={(picked) => pickTime(picked.startTime)}
        />
      )}
    </ScrollView>
  );
}

const DayBox = ({ number, isDisabled }: CalendarDay) => (
  <View style={[styles.day, isDisabled && styles.taken]}>
    <Text>{number}</Text>
  </View>
);

/** When the assignee has time in the month of a day. */
function useAvailability(id: number | undefined, day: string) {
  const [year, month] = day.split('-').map(Number);
  return useRequest(
    async () => (await getStaffDisabledTimeScopesByDate({ id: id ?? 0, year, month })).data,
    id ? `${id} ${year}-${month}` : null,
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR_BASE_WHITE },
  content: { padding: 16 },
  day: { width: '100%', height: '100%', alignItems: 'center', justifyContent: 'center' },
  taken: {
    borderWidth: 2,
    borderRadius: 6,
    borderColor: COLOR_BLACK_200,
    backgroundColor: COLOR_GREY_800,
  },
  heading: { marginBottom: 15, fontWeight: '600' },
});
