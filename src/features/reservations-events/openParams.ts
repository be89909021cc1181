import type { AmenityRecord, EventRecord, ReservationRecord } from './records';

/**
 * What the screens that are still to come are given when they open. Each takes its line along into
 * its own file and makes it exact.
 */
declare module '@/core/navigation/params' {
  interface ScreenParams {
    Event: { id: number | string; eventType?: string };
    CheckIn: { event: EventRecord };
    CheckInNew: { event: EventRecord };
    /** The tab to open, if not the first. */
    Reservations: { screen?: 'Amenities' | 'MyBookings' } | undefined;
    Reserve: { amenity: AmenityRecord };
    ReservationCalendar: { amenity: AmenityRecord };
    ReservationTimer: { amenity: AmenityRecord; date: unknown };
    ReservationQuestions: { reservationData: unknown };
    ReservationSummary: { reservationData: unknown };
    ReservationDetails: { booking: ReservationRecord };
  }
}
