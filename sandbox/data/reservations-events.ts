/*
 * Builds a short list of five amenities from common defaults, with new amenity objects on each
 * call but one shared `EVERY_DAY` array.
 */
import type { AmenityRecord } from '../../src/features/reservations-events/records.ts';

const EVERY_DAY = [0, 1, 2, 3, 4, 5, 6];

/**
 * `fields` comes last and wins: the studio's `maxTime` of 60 replaces 120.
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
  multiDayBooking: false,
  price: 0,
  timeInterval: 30,
  minTime: 30,
  maxTime: 120,
  availableEndTime: 22 * 60,
  questions: [],
  daysAvailable: EVERY_DAY,
  unavailableSlots: { regular: [], weekly: [] },
  ...fields,
});

/**
 * Ids and names match those in the fuller reservations list.
 */
export const amenities = () => [
  amenity(1, 'Rooftop pool', 'pool.jpg', { capacity: 12 }),
  amenity(2, 'Fitness studio', 'gym.jpg', { maxTime: 60 }),
  amenity(3, 'Grill terrace', 'terrace.jpg', { maxTime: 180 }),
  amenity(4, 'Screening room with lounge and kitchen', 'cinema.jpg', { price: 25 }),
  amenity(5, 'Guest suite', 'suite.jpg', { multiDayBooking: true, price: 95 }),
];
