import { createSelector } from 'reselect';
import { complete } from '@/core/api/lists';
import { RequestFailure } from '@/core/requests/failures';
import { newestLoad } from '@/core/requests/newestLoad';
import { addSlice, type AsyncAction, type RootState } from '@/core/store';
import * as api from '../api/reservations';
import type { ReservationRequest } from '../data/reservationRequest';
import type { AmenityRecord, ReservationRecord } from '../records';

type ReservationsState = {
  amenities: AmenityRecord[];
  myBookings: ReservationRecord[];
  loading: boolean;
};

export const reservationsInitialState: ReservationsState = {
  amenities: [],
  myBookings: [],
  loading: false,
};

export const RESERVATIONS_ACTION_TYPES = {
  SET_AMENITIES: 'SET_AMENITIES',
  SET_MY_BOOKINGS: 'SET_MY_BOOKINGS',
  SET_LOADING: 'SET_LOADING',
  ADD_BOOKING: 'ADD_BOOKING',
  CANCEL_BOOKING: 'CANCEL_BOOKING',
} as const;

const TYPES = RESERVATIONS_ACTION_TYPES;

export const setLoading = (loading: boolean) => ({ type: TYPES.SET_LOADING, loading });
export const setAmenities = (data: AmenityRecord[]) => ({ type: TYPES.SET_AMENITIES, data });

type ReservationsAction =
  | ReturnType<typeof setLoading | typeof setAmenities>
  | { type: typeof TYPES.SET_MY_BOOKINGS; data: ReservationRecord[] }
  | { type: typeof TYPES.ADD_BOOKING; data: ReservationRecord }
  | { type: typeof TYPES.CANCEL_BOOKING; booking: ReservationRecord };

/** The list may have been loaded anew, with the booking, before its own answer came. */
const withoutBooking = ({ myBookings }: ReservationsState, { id }: ReservationRecord) =>
  myBookings.filter((held) => held.id !== id);

export function reservationsReducer(
  state: ReservationsState = reservationsInitialState,
  action: ReservationsAction,
): ReservationsState {
  switch (action.type) {
    case TYPES.SET_AMENITIES:
      return { ...state, amenities: action.data };
    case TYPES.SET_MY_BOOKINGS:
      return { ...state, myBookings: action.data };
    case TYPES.ADD_BOOKING:
      return { ...state, myBookings: [action.data, ...withoutBooking(state, action.data)] };
    case TYPES.CANCEL_BOOKING: {
      const { booking } = action;
      const myBookings = state.myBookings.map((held) => (held.id === booking.id ? booking : held));
      return { ...state, myBookings };
    }
    case TYPES.SET_LOADING:
      return { ...state, loading: action.loading };
    default:
      return state;
  }
}

declare module '@/core/store/rootReducer' {
  interface RootState {
    reservations: ReservationsState;
  }
}
addSlice('reservations', reservationsReducer);

type StoredBooking = Omit<ReservationRecord, 'amenityId'> & {
  amenityId?: AmenityRecord | number | null;
};

const nameless = ({ amenityId, endDate }: StoredBooking) =>
  api.completeAmenity({
    id: amenityId,
    name: 'Amenity',
    multiDayBooking: Boolean(endDate),
  } as AmenityRecord);

/** The server's record may hold its amenity's id alone, or nothing of one that is gone. */
const withAmenity = (booking: StoredBooking, known?: AmenityRecord): ReservationRecord => ({
  ...complete(booking, { chargeAmount: 0 }),
  amenityId:
    booking.amenityId && typeof booking.amenityId === 'object'
      ? api.completeAmenity(booking.amenityId)
      : (known ?? nameless(booking)),
});

const loadAmenities = newestLoad();
const loadMyBookings = newestLoad();

export const getAmenitiesData = (): AsyncAction<AmenityRecord[]> => async (dispatch) => {
  const { data } = await loadAmenities({
    request: api.getAmenities,
    onAnswer: (answer) => dispatch(setAmenities(answer.data)),
    onLoading: (loading) => dispatch(setLoading(loading)),
  });
  return data;
};

export const getMyBookingsData = (): AsyncAction<ReservationRecord[]> => async (dispatch) => {
  const { data } = await loadMyBookings({
    request: async () => {
      const answer = await api.getMyBookings();
      return { ...answer, data: answer.data.map((booking) => withAmenity(booking)) };
    },
    onAnswer: (answer) => dispatch({ type: TYPES.SET_MY_BOOKINGS, data: answer.data }),
    onLoading: (loading) => dispatch(setLoading(loading)),
  });
  return data;
};

/** Fails with the server's own words when it refuses the booking. */
export const addBooking =
  (amenity: AmenityRecord, request: ReservationRequest): AsyncAction<ReservationRecord> =>
  async (dispatch) => {
    const { data, status } = await api.addBooking(amenity.id, request);
    if (!data?.amenityId) {
      const { message } = data ?? {};
      throw new RequestFailure(message ? 'refused' : 'failed', { status, message });
    }
    const booking = withAmenity(data as ReservationRecord, amenity);
    dispatch({ type: TYPES.ADD_BOOKING, data: booking });
    return booking;
  };

export const cancelBooking =
  ({ id, amenityId: amenity }: ReservationRecord): AsyncAction =>
  async (dispatch) => {
    const { data } = await api.cancelBooking(id);
    dispatch({ type: TYPES.CANCEL_BOOKING, booking: withAmenity(data, amenity) });
  };

export const selectLoading = (state: RootState) => state.reservations.loading;
export const selectAmenities = (state: RootState) => state.reservations.amenities;

const timeOf = ({ date }: ReservationRecord) => new Date(date).getTime();

export const selectMyBookings = createSelector(
  [(state: RootState) => state.reservations.myBookings],
  (bookings) => [...bookings].sort((one, other) => timeOf(one) - timeOf(other)),
);

/**
 * The clock of a building without a zone is that of UTC: so its server reckons, too. Until its record
 * has come, the user's own one tells.
 */
export const selectAmenityZone = ({ building, session }: RootState) => {
  const own = session.user?.buildingId;
  const { timezone } = building.building ?? (typeof own === 'object' ? own : null) ?? {};
  return timezone ?? '';
};
