/** Milliseconds since 1970, or ISO text where the server sends text. */
export type Instant = number | string;

type PersonName = { firstName: string; lastName: string };

type EventClient = {
  id: number;
  user: PersonName & { avatar?: string | null };
  /** Set once the person has been checked in. */
  participation?: boolean;
};

type EventGuest = PersonName & {
  id: number;
  /** The resident who brings the guest. */
  clientId: number;
  participation?: boolean;
};

/** An event or a class. Prices are in dollars. */
export type EventRecord = {
  id: number;
  name: string;
  /** Null once the type has been deleted. */
  type?: { name: string; icon: string; color: string } | null;
  date: number;
  /** In minutes. */
  duration: number;
  place?: string | null;
  description?: string | null;
  image?: string | null;
  file?: string | null;
  cost: number;
  capacity: number;
  taken: number;
  freeSpots: number;
  guestCount?: number;
  guestsAllowed?: boolean;
  /** The most guests that a resident may bring; none or 0 means no limit. */
  guestsAmount?: number | null;
  collectGuestsInfo?: boolean;
  householdMembersAllowed?: boolean;
  hideAttendees?: boolean;
  signUpLink?: string | null;
  buildingInfo?: { timezone?: string | null; signUpLink?: string | null } | null;
  buildingId?: number | { id: number; name: string } | null;
  trainerId?: PersonName | null;
  clients: EventClient[];
  guests: EventGuest[];
  signed?: boolean;
  canceled?: boolean;
  /** The app's own mark: the signed-in person attends. */
  going?: boolean;
};

/** Times of day are minutes since midnight, weekdays count from 0 for Sunday, prices are dollars. */
export type AmenityRecord = {
  id: number;
  name: string;
  image?: string | null;
  description?: string | null;
  agreement?: string | null;
  regulation?: string | null;
  hidden?: boolean;
  /** Booked by days, from a check-in to a check-out, and not by slots of one day. */
  multiDayBooking: boolean;
  isPaid?: boolean;
  price: number;
  extraFee?: number | null;
  extraFeeName?: string | null;
  timeInterval: number;
  minTime: number;
  /** 0 is no limit. */
  maxTime: number;
  availableEndTime: number;
  capacity?: number | null;
  weeklyLimiter?: number | null;
  questions: { id?: number; question: string; isRequired: boolean; answer?: string }[];
  isSignatureRequired?: boolean;
  daysAvailable: number[];
  startDate?: Instant | null;
  endDate?: Instant | null;
  bookingWindow?: number | null;
  noticeRequired?: boolean;
  unavailableSlots: {
    regular: { date: Instant; startTime: number; endTime: number }[];
    weekly: { date: number; startTime: number; endTime: number }[];
  };
  multidaySlots: {
    startDate: Instant;
    price: number | string;
    repeats: boolean;
    weekdays: number[];
  }[];
  managerialBooking: { startDate: Instant; endDate: Instant }[];
  minimumDays?: number | null;
  maxConsecutiveDays?: number | null;
  checkInTime?: number | null;
  checkOutTime?: number | null;
};

/** A slot of an amenity's day, and how many have booked it. */
export type TimeSlot = { startTime: number; reservations: number };

/** From one slot to another, or a single one. `endTime` is where the last slot starts. */
export type TimeSelection = { startTime: number; endTime?: number };

export type ReservationRecord = {
  id: number;
  amenityId: AmenityRecord;
  date: Instant;
  startTime?: number;
  endTime?: number;
  /** The check-out day of a booking by days. */
  endDate?: Instant | null;
  approved?: boolean;
  cancelled?: boolean;
  cancelledBy?: string | null;
  refunded?: boolean;
  chargeAmount?: number | null;
};

declare module '@/core/requests/records' {
  interface Records {
    events: true;
    'events/attendees': true;
    reservations: true;
    'reservations/stays': true;
    'reservations/booking': true;
    'reservations/slots': true;
    amenities: true;
  }
}
