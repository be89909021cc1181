import { page } from '@/components/lazyComponent';

/** The feature's screens, by the names in the shell's table. */
export const reservationScreens = {
  Calendar: page(() => import('./calendar/Calendar'), 'Calendar'),
  Event: page(() => import('./event/Event'), 'Event'),
  CheckIn: page(() => import('./check-in/CheckIn'), 'CheckIn'),
  CheckInNew: page(() => import('./check-in/CheckInNew'), 'CheckInNew'),
  ReserveScreen: page(() => import('./reservations/ReserveScreen'), 'ReserveScreen'),
  ReservationCalendar: page(
    () => import('./reservations/ReservationCalendar'),
    'ReservationCalendar',
  ),
  ReservationTimer: page(() => import('./reservations/ReservationTimer'), 'ReservationTimer'),
  ReservationQuestions: page(
    () => import('./reservations/ReservationQuestions'),
    'ReservationQuestions',
  ),
  ReservationSummary: page(
    () => import('./reservations/summary/ReservationSummary'),
    'ReservationSummary',
  ),
  ReservationDetailsScreen: page(
    () => import('./reservations/ReservationDetailsScreen'),
    'ReservationDetailsScreen',
  ),
  ReservationsTabNavigator: page(
    () => import('./reservations/ReservationsTabNavigator'),
    'ReservationsTabNavigator',
  ),
};
