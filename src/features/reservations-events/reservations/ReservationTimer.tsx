import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { EmptyNote } from '@/components/EmptyNote';
import { ScrollViewFooter } from '@/components/forms/ScrollViewFooter';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { TimePicker } from '@/components/pickers/TimePicker';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import {
  COLOR_BLACK_800,
  COLOR_BLUE_500,
  COLOR_GREY_100,
  COLOR_GREY_300,
  RADIUS,
  SPACE,
} from '@/components/theme/tokens';
import { hideMessage, showMessage } from '@/core/flashMessage';
import type { ScreenProps } from '@/core/navigation';
import { useRequest } from '@/core/requests/useRequest';
import { useAppSelector } from '@/core/store';
import { useNow } from '@/core/time/clock';
import { dayMinutesToHoursMinutes } from '@/core/utils/time';
import { getTimeScopes } from '../api/reservations';
import { momentOf } from '../data/amenityDays';
import { endOf, fitToAmenity, getTimeProblem, getTimeSlots, isRunFree } from '../data/timeSlots';
import type { AmenityRecord, TimeSelection } from '../records';
import { selectAmenityZone } from '../state/reservations';
import { goToQuestions } from './goToQuestions';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    /** The day as in "2026-06-10". */
    ReservationTimer: { amenity: AmenityRecord; date: string };
  }
}

const warn = (message: string) => showMessage({ type: 'warning', message });

/** The hours of a booking, out of the slots of its day. */
export function ReservationTimer({ navigation, route }: ScreenProps<'ReservationTimer'>) {
  const { amenity, date } = route.params;
  const zone = useAppSelector(selectAmenityZone);
  const now = useNow();
  const [picked, setPicked] = useState<TimeSelection | null>(null);
  const { data, error, reload } = useRequest(
    () => getTimeScopes(amenity.id, momentOf(date, zone)),
    ['reservations/slots', amenity.id, date, zone],
  );

  const slots = getTimeSlots(amenity, date, data?.data ?? [], zone, now);
  // Meanwhile it may have begun, or somebody else may have been quicker.
  const selection = picked && isRunFree(picked, slots, amenity) ? picked : null;

  const choose = (choice: TimeSelection) => {
    const { selection: next, problem } = fitToAmenity(choice, slots, amenity);
    if (problem) warn(problem);
    else hideMessage();
    setPicked(next);
  };

  const goOn = () => {
    const problem = getTimeProblem(selection, amenity);
    if (!selection || problem) return warn(problem);
    goToQuestions(navigation, { amenity, timeTypeAmenity: { date, selectedTime: selection } });
  };

  if (!data) return error ? <LoadFailure error={error} onRetry={reload} /> : <Loading />;
  return (
    <View style={styles.page}>
      <ScrollView style={styles.page}>
        {slots.length > 0 ? (
          <TimePicker
            timeScopes={slots}
            disabledSlots={slots.flatMap((slot) => (slot.isFree ? [] : slot.startTime))}
            selectedTime={selection}
            timeRange={!amenity.maxTime || amenity.timeInterval < amenity.maxTime}
            onTimePick={choose}
          />
        ) : (
          <EmptyNote title="No slots available" />
        )}
      </ScrollView>
      <ScrollViewFooter style={styles.footer}>
        {selection && (
          <View style={styles.choice}>
            <Time title="START TIME" minutes={selection.startTime} />
            <Time title="END TIME" minutes={endOf(selection, amenity)} />
          </View>
        )}
        <Button
          size="large"
          disabled={!selection}
          style={[styles.button, !selection && styles.off]}
          onPress={goOn}
        >
          Next
        </Button>
      </ScrollViewFooter>
    </View>
  );
}

const Time = ({ title, minutes }: { title: string; minutes: number }) => (
  <Text>
    {`${title} `}
    <Text style={styles.bold}>{dayMinutesToHoursMinutes(minutes)}</Text>
  </Text>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR_GREY_100 },
  footer: { gap: SPACE.medium },
  choice: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    columnGap: SPACE.medium,
    padding: SPACE.medium,
    borderWidth: 1,
    borderColor: COLOR_BLACK_800,
    borderRadius: RADIUS.medium,
  },
  bold: { fontWeight: 'bold' },
  button: { borderRadius: RADIUS.round, backgroundColor: COLOR_BLUE_500 },
  off: { backgroundColor: COLOR_GREY_300 },
});
