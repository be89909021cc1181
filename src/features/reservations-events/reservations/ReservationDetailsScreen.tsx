import { CalendarBlankIcon } from 'phosphor-react-native/src/icons/CalendarBlank';
import { ClockIcon } from 'phosphor-react-native/src/icons/Clock';
import { InfoIcon } from 'phosphor-react-native/src/icons/Info';
import { TagIcon } from 'phosphor-react-native/src/icons/Tag';
import { StyleSheet, View } from 'react-native';
import { ConfirmationModal } from '@/components/dialogs/ConfirmationModal';
import { useQuestion } from '@/components/dialogs/useQuestion';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, COLOR_RED_500, SPACE } from '@/components/theme/tokens';
import { showMessage } from '@/core/flashMessage';
import { getBuildingFileLink } from '@/core/links/fileLinks';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { unlessDone } from '@/core/requests/failures';
import { useRequest } from '@/core/requests/useRequest';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { formatInZone } from '@/core/time/zones';
import {
  getCancelQuestion,
  getPriceText,
  getTimeRange,
  isPaidBooking,
  timeText,
} from '../data/bookings';
import type { Instant, ReservationRecord } from '../records';
import {
  cancelBooking,
  getMyBookingsData,
  selectAmenityZone,
  selectMyBookings,
} from '../state/reservations';
import { myReservationsNext } from './myReservationsNext';
import { ReservationDetails } from './ReservationDetails';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    ReservationDetails: { booking: ReservationRecord };
  }
}

const CANCELLED = 'Cancellation Completed';
const PAID = 'Please contact the property management team to cancel this paid reservation';

/** One of the resident's bookings, which they can cancel while it costs nothing. */
export function ReservationDetailsScreen({ navigation, route }: ScreenProps<'ReservationDetails'>) {
  const { booking: given } = route.params;
  const dispatch = useAppDispatch();
  const zone = useAppSelector(selectAmenityZone);
  // The management may have cancelled or approved it meanwhile, or an answer got lost.
  useRequest(() => dispatch(getMyBookingsData()), ['reservations/booking', given.id]);
  const booking = useAppSelector(selectMyBookings).find(({ id }) => id === given.id) ?? given;
  const { amenityId: amenity, date, endDate, cancelled, refunded } = booking;

  const isCancelled = async () =>
    (await dispatch(getMyBookingsData())).some((held) => held.id === booking.id && held.cancelled);

  const cancelling = useQuestion(async () => {
    await dispatch(cancelBooking(booking)).catch(unlessDone(isCancelled));
    if (!navigation.isFocused()) return showMessage({ type: 'success', message: CANCELLED });
    navigation.replace(SCREEN_NAMES.APP_CONFIRM_SUCCESS, myReservationsNext(CANCELLED));
  });
  const askToCancel = () =>
    isPaidBooking(booking)
      ? showMessage({ type: 'warning', message: PAID, duration: 3000 })
      : cancelling.ask();

  const dateText = (moment: Instant) => formatInZone(moment, 'MM/dd/yyyy', zone);
  const withTime = (minutes: number | null | undefined, moment: Instant) =>
    [timeText(minutes), dateText(moment)].filter(Boolean).join(' ');

  return (
    <ReservationDetails
      title={amenity.name}
      image={getBuildingFileLink(amenity.image)}
      buttonText="Cancel Reservation"
      buttonContainerStyle={styles.cancel}
      onButtonPress={cancelled ? undefined : askToCancel}
    >
      <Text accessibilityRole="header" size="title" style={styles.heading}>
        Reservation Summary
      </Text>
      {amenity.multiDayBooking && endDate ? (
        <>
          <Row Icon={CalendarBlankIcon} title="Check-in Time">
            {withTime(amenity.checkInTime, date)}
          </Row>
          <Row Icon={CalendarBlankIcon} title="Check-out Time">
            {withTime(amenity.checkOutTime, endDate)}
          </Row>
        </>
      ) : (
        <Row Icon={CalendarBlankIcon} title="Date">
          {dateText(date)}
        </Row>
      )}
      {!amenity.multiDayBooking && (
        <Row Icon={ClockIcon} title="Time">
          {getTimeRange(booking)}
        </Row>
      )}
      <Row Icon={TagIcon} title="Price">
        {getPriceText(booking)}
      </Row>
      {cancelled && (
        <Row Icon={InfoIcon} title="Refund">
          {refunded ? 'Yes' : 'No'}
        </Row>
      )}
      <ConfirmationModal {...cancelling.dialog} contentText={getCancelQuestion(booking, zone)} />
    </ReservationDetails>
  );
}

type RowProps = { Icon: typeof ClockIcon; title: string; children: string };

const Row = ({ Icon, title, children }: RowProps) => (
  <View style={styles.row}>
    <Icon size={24} color={COLOR_BLACK_500} />
    <View style={styles.texts}>
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.text}>{children}</Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  heading: { marginBottom: SPACE.medium, fontWeight: '600' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.medium,
    paddingVertical: SPACE.small,
  },
  texts: { flex: 1 },
  title: { fontWeight: '500' },
  text: { color: COLOR_BLACK_500 },
  cancel: { width: '70%', backgroundColor: COLOR_RED_500 },
});
