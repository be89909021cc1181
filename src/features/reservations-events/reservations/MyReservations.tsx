import { EmptyNote } from '@/components/EmptyNote';
import { getBuildingFileLink } from '@/core/links/fileLinks';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { useStoredList } from '@/core/requests/useStoredList';
import { useAppSelector } from '@/core/store';
import { useNow } from '@/core/time/clock';
import { getDateLine, isUpcoming, statusOf } from '../data/bookings';
import { getMyBookingsData, selectAmenityZone, selectMyBookings } from '../state/reservations';
import { CardGrid } from './CardGrid';
import { ReservationBox } from './ReservationBox';

/** The resident's bookings that are still to come, or under way. */
export function MyReservations() {
  const zone = useAppSelector(selectAmenityZone);
  const list = useStoredList(selectMyBookings, getMyBookingsData, ['reservations']);
  const now = useNow();

  return (
    <CardGrid
      list={list}
      items={list.items.filter((booking) => isUpcoming(booking, zone, now))}
      renderCard={(booking) => (
        <ReservationBox
          key={booking.id}
          amenity={booking.amenityId.name}
          picture={getBuildingFileLink(booking.amenityId.image)}
          date={getDateLine(booking, zone)}
          label={statusOf(booking)}
          confirmed={booking.approved}
          cancelled={booking.cancelled}
          onPress={() =>
            NavigationService.navigate(SCREEN_NAMES.APP_RESERVATION_DETAILS, { booking })
          }
        />
      )}
      empty={
        <EmptyNote
          title={
            list.items.length > 0
              ? 'You have no upcoming reservations'
              : "You don't have any bookings"
          }
        />
      }
    />
  );
}
