/*
 * Provides the bookable amenities of the demo and the reservations that two residents hold for
 * them. Both lists are functions because their dates are counted from the current day through
 * `day`, so each call gives dates that fit the moment. Dates are midnights in milliseconds, times
 * of day are minutes since midnight. The reservations point to amenities by id, so the ids in the
 * two lists have to match.
 */
import type {
  AmenityRecord,
  ReservationRecord,
} from '../../src/features/reservations-events/records.ts';
import { at } from '../clock.ts';

/**
 * Weekdays here run from 0 to 6, whereas the weekly entries of `unavailableSlots` use 1 to 7, so
 * numbers can't be copied from one to the other.
 */
const EVERY_DAY = [0, 1, 2, 3, 4, 5, 6];
/**
 * `day(1)` is the midnight one day ahead and `day(-3)` the one three days back.
 */
const day = (days: number) => Date.parse(at('0:00', days));
/**
 * From minute 0 to minute 1440, to be spread beside a `date` that closes the whole day.
 */
const ALL_DAY = { startTime: 0, endTime: 24 * 60 };

/**
 * `fields` replaces a default as a whole and doesn't merge into it. An amenity that sets
 * `unavailableSlots` therefore has to give both `regular` and `weekly`, even when one is empty.
 */
const amenity = (
  id: number,
  name: string,
  image: string,
  fields: Partial<AmenityRecord> = {},
): AmenityRecord => ({
  id,
  name,
  image,
  description: `${name} on the ground floor. Please leave it as you would like to find it.`,
  multiDayBooking: false,
  price: 0,
  timeInterval: 30,
  minTime: 30,
  maxTime: 120,
  availableEndTime: 22 * 60,
  questions: [],
  daysAvailable: EVERY_DAY,
  unavailableSlots: { regular: [], weekly: [] },
  multidaySlots: [],
  managerialBooking: [],
  ...fields,
});

/**
 * The noon cleaning of the studio is 720 to 780, one hour from 12:00. In the guest suite one
 * special price is the string '129.5' and the other the number 180, so code that reads them meets
 * both forms.
 */
export const amenities = () => [
  amenity(1, 'Rooftop pool', 'pool.jpg', {
    description: 'Open from eight in the morning, with twelve loungers and a view of the river.',
    regulation: 'terms-of-service.pdf',
    capacity: 12,
    weeklyLimiter: 5,
  }),
  amenity(2, 'Fitness studio', 'gym.jpg', {
    description: 'A room of your own with mats, weights and a mirror.',
    maxTime: 60,
    capacity: 1,
    // Cleaned every day at noon.
    unavailableSlots: {
      regular: [],
      weekly: [1, 2, 3, 4, 5, 6, 7].map((date) => ({ date, startTime: 720, endTime: 780 })),
    },
  }),
  amenity(3, 'Grill terrace', 'terrace.jpg', {
    description: 'Two gas grills and a table for ten. The desk confirms each reservation.',
    minTime: 60,
    maxTime: 180,
    capacity: 1,
    noticeRequired: true,
    bookingWindow: 60,
    daysAvailable: [0, 3, 4, 5, 6],
    questions: [
      { question: 'How many people will come?', isRequired: true },
      { question: 'Do you bring music?', isRequired: false },
    ],
  }),
  amenity(4, 'Screening room with lounge and kitchen', 'cinema.jpg', {
    description: 'Sixteen seats, a projector and a kitchen for the popcorn.',
    isPaid: true,
    price: 12.5,
    minTime: 60,
    maxTime: 240,
    capacity: 1,
    extraFee: 20,
    extraFeeName: 'Cleaning',
    agreement: 'terms-of-service.pdf',
    regulation: 'terms-of-service.pdf',
    isSignatureRequired: true,
    questions: [{ question: 'What will you show?', isRequired: true }],
  }),
  amenity(5, 'Guest suite', 'suite.jpg', {
    description: 'A bedroom for two with a bath, on the third floor.',
    multiDayBooking: true,
    isPaid: true,
    price: 95,
    extraFee: 45,
    extraFeeName: 'Linen',
    agreement: 'terms-of-service.pdf',
    checkInTime: 15 * 60,
    checkOutTime: 11 * 60,
    maxConsecutiveDays: 10,
    bookingWindow: 180,
    multidaySlots: [
      { startDate: day(0), repeats: true, weekdays: [5, 6], price: '129.5' },
      { startDate: day(24), repeats: false, weekdays: [], price: 180 },
    ],
    managerialBooking: [{ startDate: day(13), endDate: day(13) }],
    unavailableSlots: { regular: [{ date: day(20), ...ALL_DAY }], weekly: [] },
  }),
  amenity(6, 'Camping gear', 'bikes.jpg', {
    description: 'A tent for four, mats and a stove, to take along.',
    multiDayBooking: true,
    minimumDays: 2,
    unavailableSlots: { regular: [], weekly: [{ date: 7, ...ALL_DAY }] },
  }),
  amenity(7, 'Winter garden', 'market.jpg', { hidden: true }),
];

/**
 * The three fields taken out of the record come back below as plain numbers, and `clientId` is
 * added to tell whose reservation it is.
 */
export type DemoReservation = Omit<ReservationRecord, 'amenityId' | 'date' | 'endDate'> & {
  clientId: number;
  amenityId: number;
  date: number;
  /**
   * Set for stays over several days, which then have no start and end time.
   */
  endDate?: number;
};

/**
 * Both ids are also written out in the valet parking data and have to stay equal there.
 */
const MAYA = 101;
const LENA = 110;

export const reservations = (): DemoReservation[] => {
  // Takes full hours and returns minutes: `hours(18, 19)` gives 1080 and 1140.
  const hours = (startTime: number, endTime: number) => ({
    startTime: startTime * 60,
    endTime: endTime * 60,
  });
  // The charged amounts are written by hand but follow from the amenities above. For the screening
  // room, two hours are four steps of 30 minutes at 12.5, plus the fee of 20, which makes 70. For
  // the suite, two nights at 95 plus 45 make 235. Whoever changes a price should change these too.
  const list: Omit<DemoReservation, 'id'>[] = [
    { clientId: MAYA, amenityId: 1, date: day(-3), ...hours(10, 11), approved: true },
    { clientId: MAYA, amenityId: 2, date: day(1), ...hours(18, 19), approved: true },
    { clientId: MAYA, amenityId: 3, date: day(4), ...hours(17, 19), approved: false },
    {
      clientId: MAYA,
      amenityId: 4,
      date: day(5),
      ...hours(20, 22),
      cancelled: true,
      cancelledBy: 'PropertyManager',
      refunded: true,
      chargeAmount: 70,
    },
    {
      clientId: MAYA,
      amenityId: 5,
      date: day(33),
      endDate: day(35),
      approved: true,
      chargeAmount: 235,
    },
    { clientId: LENA, amenityId: 2, date: day(1), ...hours(9, 10), approved: true },
    { clientId: LENA, amenityId: 4, date: day(2), ...hours(19, 21), approved: true },
    { clientId: LENA, amenityId: 5, date: day(3), endDate: day(6), approved: true },
    { clientId: LENA, amenityId: 5, date: day(8), endDate: day(10), approved: true },
  ];
  // Ids follow the position, from 1 to 9, so a new entry in the middle shifts all later ones.
  return list.map((reservation, index) => ({ id: index + 1, ...reservation }));
};
