import { EmptyNote } from '@/components/EmptyNote';
import { getBuildingFileLink } from '@/core/links/fileLinks';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { useStoredList } from '@/core/requests/useStoredList';
import { KeylessButton } from '@/features/home-building';
import { getAmenitiesData, selectAmenities } from '../state/reservations';
import { CardGrid } from './CardGrid';
import { ReservationBox } from './ReservationBox';

/** What the building has to offer. */
export function Reservations() {
  const list = useStoredList(selectAmenities, getAmenitiesData, ['amenities']);

  return (
    <>
      <CardGrid
        list={list}
        items={list.items.filter(({ hidden }) => !hidden)}
        renderCard={(amenity) => (
          <ReservationBox
            key={amenity.id}
            amenity={amenity.name}
            picture={getBuildingFileLink(amenity.image)}
            onPress={() => NavigationService.navigate(SCREEN_NAMES.APP_RESERVE, { amenity })}
          />
        )}
        empty={list.items.length > 0 ? <></> : <EmptyNote title="No Amenities available" />}
      />
      <KeylessButton />
    </>
  );
}
