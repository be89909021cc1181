import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Calendar } from '@/components/calendar/Calendar';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { ScrollView } from '@/components/ScrollView';
import { COLOR_BASE_WHITE, COLOR_BLACK_800 } from '@/components/theme/tokens';
import { hideMessage, showMessage } from '@/core/flashMessage';
import type { ScreenNavigation } from '@/core/navigation';
import { useRequest } from '@/core/requests/useRequest';
import { useAppSelector } from '@/core/store';
import { serverNow, useNow } from '@/core/time/clock';
import { daysBetween } from '@/core/time/days';
import { getAmenityReservations } from '../api/reservations';
import { dayOf, isDayClosed } from '../data/amenityDays';
import { dollars, getPricePerDay } from '../data/amenityPrices';
import {
  getStayProblem,
  getTakenStays,
  isDayAlreadyReserved,
  isNightTaken,
  isStayFree,
  pickDay,
  type Stay,
} from '../data/stays';
import type { AmenityRecord } from '../records';
import { selectAmenityZone } from '../state/reservations';
import { goToQuestions } from './goToQuestions';
import { StayDay } from './StayDay';
import { StayFooter } from './StayFooter';

type Props = { amenity: AmenityRecord; minDay: string; maxDay?: string };

const MARKS = { startDay: 'taken from then on', endDay: 'free from then on', fullDay: 'taken' };

/** A check-in and a check-out, between those of others. */
export function StayCalendar({ amenity, minDay, maxDay }: Props) {
  const navigation = useNavigation<ScreenNavigation>();
  const zone = useAppSelector(selectAmenityZone);
  const today = dayOf(useNow(), zone);
  const [picked, setPicked] = useState<Stay | null>(null);

  const { data, error, reload } = useRequest(
    () => getAmenityReservations(amenity.id, serverNow()),
    ['reservations/stays', amenity.id],
  );
  // Without them, somebody could choose what is taken.
  if (!data) return error ? <LoadFailure error={error} onRetry={reload} /> : <Loading />;

  const taken = getTakenStays(data.data, amenity, zone);
  const isFree = (wanted: Stay) => isStayFree(wanted, taken, amenity, zone);
  // Meanwhile somebody else may have been quicker.
  const stay = picked && isFree(picked) ? picked : null;
  const priceOf = (day: string) => dollars(getPricePerDay(amenity, day, zone));
  const warn = (message: string) => showMessage({ type: 'warning', message });

  const choose = (day: string) => {
    const next = pickDay(stay, day, { canBegin: (first) => !isNightTaken(first, taken), isFree });
    const problem = next && getStayProblem(next, amenity);
    if (problem) warn(problem);
    else hideMessage();
    setPicked(problem ? null : next);
  };

  const goOn = () => {
    if (!stay) return warn('Incorrect time dates selected');
    goToQuestions(navigation, { amenity, daysTypeAmenity: stay });
  };

  return (
    <View style={styles.page}>
      <ScrollView style={styles.page}>
        <Calendar
          initialMonth={minDay}
          minDay={minDay}
          maxDay={maxDay}
          isDisabled={(day) => isDayClosed(amenity, day, zone)}
          chosenDays={stay ? daysBetween(stay.startDay, stay.endDay) : []}
          chosenColor={COLOR_BLACK_800}
          onDayPress={choose}
          renderDay={(day) => (
            <StayDay
              {...day}
              mark={isDayAlreadyReserved(day.day, taken, today)}
              price={priceOf(day.day)}
            />
          )}
          describeDay={(day) => {
            const mark = isDayAlreadyReserved(day, taken, today);
            return [mark !== 'fullDay' && priceOf(day), mark && MARKS[mark]]
              .filter(Boolean)
              .join(', ');
          }}
        />
      </ScrollView>
      <StayFooter stay={stay} amenity={amenity} onReserve={goOn} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: COLOR_BASE_WHITE } });
