import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { Calendar } from '@/components/calendar/Calendar';
import { ScrollView } from '@/components/ScrollView';
import { COLOR_BASE_WHITE } from '@/components/theme/tokens';
import { forgetDraftsOf } from '@/core/forms/drafts';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { useAppSelector } from '@/core/store';
import { useNow } from '@/core/time/clock';
import { getBookableDays, isDayClosed } from '../data/amenityDays';
import type { AmenityRecord } from '../records';
import { selectAmenityZone } from '../state/reservations';
import { StayCalendar } from './StayCalendar';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    ReservationCalendar: { amenity: AmenityRecord };
  }
}

/** The day of a booking or, where it is one of several days, the stay. */
export function ReservationCalendar({ navigation, route }: ScreenProps<'ReservationCalendar'>) {
  const { amenity } = route.params;
  const zone = useAppSelector(selectAmenityZone);
  const { minDay, maxDay } = getBookableDays(amenity, zone, useNow());

  // Each booking begins here, and is made or given up once this is left.
  const { id } = amenity;
  useEffect(() => () => forgetDraftsOf(`amenity ${id}`), [id]);

  if (amenity.multiDayBooking) return <StayCalendar amenity={amenity} {...{ minDay, maxDay }} />;
  return (
    <ScrollView style={styles.page}>
      <Calendar
        initialMonth={minDay}
        minDay={minDay}
        maxDay={maxDay}
        isDisabled={(day) => isDayClosed(amenity, day, zone)}
        onDayPress={(date) =>
          navigation.navigate(SCREEN_NAMES.APP_RESERVATION_TIMER, { amenity, date })
        }
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: COLOR_BASE_WHITE } });
