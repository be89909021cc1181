import { ApiService } from '@/core/api/ApiService';
import { complete, withLists } from '@/core/api/lists';
import { path } from '@/core/links/paths';
import { changes } from '@/core/requests/answers';
import type { ReservationRequest } from '../data/reservationRequest';
import type { AmenityRecord, ReservationRecord, TimeSlot } from '../records';

/** What an amenity has that was never set up in full. Without limits of its own it has none. */
export function completeAmenity(amenity: AmenityRecord): AmenityRecord {
  const whole = complete(amenity, {
    name: '',
    price: 0,
    timeInterval: 60,
    minTime: 0,
    maxTime: 0,
    questions: [],
    daysAvailable: [],
    unavailableSlots: { regular: [], weekly: [] },
    multidaySlots: [],
    managerialBooking: [],
  });
  return {
    ...whole,
    unavailableSlots: complete(whole.unavailableSlots, { regular: [], weekly: [] }),
    multidaySlots: whole.multidaySlots.map((slot) => complete(slot, { weekdays: [] })),
  };
}

export async function getAmenities() {
  const answer = await withLists(ApiService.get<AmenityRecord[]>('/amenity'));
  return { ...answer, data: answer.data.map(completeAmenity) };
}

export const getMyBookings = () => withLists(ApiService.get<ReservationRecord[]>('/reservation'));

/** The server refuses with an answer that has no `amenityId`; its `message` says why. */
type BookingAnswer = Partial<Omit<ReservationRecord, 'amenityId'>> & {
  amenityId?: AmenityRecord | number;
  message?: string;
};

export const addBooking = (amenityId: number, request: ReservationRequest) =>
  changes(
    'reservations',
    ApiService.post<BookingAnswer>(path`/amenity/${amenityId}/reservation`, request),
  );

export const cancelBooking = (reservationId: number) =>
  changes(
    'reservations',
    ApiService.post<ReservationRecord>(path`/reservation/${reservationId}/cancel`),
  );

/** The slots of a day, by the moment at which it begins in the building. */
export const getTimeScopes = (amenityId: number, dayStart: number) =>
  withLists(ApiService.get<TimeSlot[]>(path`/amenity/${amenityId}/availability/${dayStart}`));

/** Everybody's stays there from now on. */
export const getAmenityReservations = (amenityId: number, now: number) =>
  withLists(
    ApiService.get<ReservationRecord[]>(path`/reservation/multiday/amenity/${amenityId}/${now}`),
  );

/** Fails for a code that isn't valid. */
export const providePromocode = (code: string) =>
  ApiService.get<{ amount: number }>(path`/reward/reservation/${code}`);
