import { createSelector } from 'reselect';
import { SESSION_ACTION_TYPES } from '@/core/session/state';
import { addSlice, type RootState } from '@/core/store';
import type { AmenityRecord, ReservationRecord } from '../records';

export type ReservationsState = {
  amenities: AmenityRecord[];
  myBookings: ReservationRecord[];
  loading: boolean;
  /** The bookings by days of the amenity whose calendar was opened last. */
  amenityReservations: ReservationRecord[];
};

export const reservationsInitialState: ReservationsState = {
  amenities: [],
  myBookings: [],
  loading: false,
  amenityReservations: [],
};

export const RESERVATIONS_ACTION_TYPES = {
  SET_AMENITIES: 'SET_AMENITIES',
  SET_MY_BOOKINGS: 'SET_MY_BOOKINGS',
  SET_LOADING: 'SET_LOADING',
  ADD_BOOKING: 'ADD_BOOKING',
  CANCEL_BOOKING: 'CANCEL_BOOKING',
  SET_AMENITY_RESERVATIONS: 'SET_AMENITY_RESERVATIONS',
} as const;

const TYPES = RESERVATIONS_ACTION_TYPES;

export const setLoading = (loading: boolean) => ({ type: TYPES.SET_LOADING, loading });
export const setAmenities = (data: AmenityRecord[]) => ({ type: TYPES.SET_AMENITIES, data });

type ReservationsAction =
  | ReturnType<typeof setLoading | typeof setAmenities>
  | {
      type: typeof TYPES.SET_MY_BOOKINGS | typeof TYPES.SET_AMENITY_RESERVATIONS;
      data: ReservationRecord[];
    }
  | { type: typeof TYPES.ADD_BOOKING; data: ReservationRecord }
  | { type: typeof TYPES.CANCEL_BOOKING; booking: ReservationRecord }
  | { type: typeof SESSION_ACTION_TYPES.SET_LOGGED_OUT };

export function reservationsReducer(
  state: ReservationsState = reservationsInitialState,
  action: ReservationsAction,
): ReservationsState {
  switch (action.type) {
    case TYPES.SET_AMENITIES:
      return { ...state, amenities: action.data };
    case TYPES.SET_MY_BOOKINGS:
      return { ...state, myBookings: action.data };
    case TYPES.SET_AMENITY_RESERVATIONS:
      return { ...state, amenityReservations: action.data };
    case TYPES.ADD_BOOKING:
      return { ...state, myBookings: [action.data, ...state.myBookings] };
    case TYPES.CANCEL_BOOKING: {
      const { booking } = action;
      const myBookings = state.myBookings.map((held) => (held.id === booking.id ? booking : held));
      return { ...state, myBookings };
    }
    case TYPES.SET_LOADING:
      return { ...state, loading: action.loading };
    case SESSION_ACTION_TYPES.SET_LOGGED_OUT:
      return reservationsInitialState;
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

export const selectLoading = (state: RootState) => state.reservations.loading;
export const selectAmenities = (state: RootState) => state.reservations.amenities;
export const selectAmenityReservations = (state: RootState) =>
  state.reservations.amenityReservations;

const timeOf = ({ date }: ReservationRecord) => new Date(date).getTime();

export const selectMyBookings = createSelector(
  [(state: RootState) => state.reservations.myBookings],
  (bookings) => [...bookings].sort((one, other) => timeOf(one) - timeOf(other)),
);
