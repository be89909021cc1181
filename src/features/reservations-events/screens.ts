import { page } from '@/components/lazyComponent';

/** The feature's screens, by the names in the shell's table. `null` is still to come. */
export const reservationScreens = {
  Calendar: page(() => import('./calendar/Calendar'), 'Calendar'),
  Event: null,
  CheckIn: null,
  CheckInNew: null,
  ReserveScreen: null,
  ReservationCalendar: null,
  ReservationTimer: null,
  ReservationQuestions: null,
  ReservationSummary: null,
  ReservationDetailsScreen: null,
  Reservations: null,
  MyReservations: null,
  ReservationsTabNavigator: null,
};
