import type { AmenityRecord, EventRecord } from '../../src/features/reservations-events/records.ts';
import { at } from '../clock.ts';

const EVERY_DAY = [0, 1, 2, 3, 4, 5, 6];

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

export const amenities = () => [
  amenity(1, 'Rooftop pool', 'pool.jpg', { capacity: 12 }),
  amenity(2, 'Fitness studio', 'gym.jpg', { maxTime: 60 }),
  amenity(3, 'Grill terrace', 'terrace.jpg', { maxTime: 180 }),
  amenity(4, 'Screening room with lounge and kitchen', 'cinema.jpg', { price: 25 }),
  amenity(5, 'Guest suite', 'suite.jpg', { multiDayBooking: true, price: 95 }),
];

const TYPES = {
  class: { name: 'Class', icon: 'meditate', color: '#9086FF' },
  event: { name: 'Event', icon: 'event', color: '#E3B65E' },
  reminder: { name: 'Reminder', icon: 'bell', color: '#89A7BD' },
};

const event = (
  id: number,
  type: keyof typeof TYPES,
  name: string,
  start: string,
  fields: Partial<EventRecord>,
): EventRecord => ({
  id,
  name,
  type: TYPES[type],
  date: Date.parse(start),
  duration: 60,
  cost: 0,
  capacity: 20,
  taken: 4,
  freeSpots: 16,
  buildingId: 1,
  buildingInfo: { timezone: 'America/Chicago' },
  ...fields,
});

/** From today on, so that there is always something to come. */
export const events = () => [
  event(1, 'class', 'Morning yoga', at('7:30'), { image: 'yoga.jpg', place: 'Roof terrace' }),
  event(2, 'event', 'Courtyard market', at('17:00', 1), { image: 'market.jpg', duration: 180 }),
  event(3, 'reminder', 'Windows are cleaned', at('9:00', 2), { duration: 240 }),
  event(4, 'event', 'Wine and cheese with the neighbors from both towers', at('19:00', 3), {
    image: 'terrace.jpg',
    duration: 90,
    cost: 15,
  }),
  event(5, 'class', 'Spin class', at('18:15', 4), { image: 'gym.jpg', duration: 45 }),
  event(6, 'event', 'Movie night', at('20:00', 6), { image: 'cinema.jpg', duration: 130 }),
  event(7, 'class', 'Morning yoga', at('7:30', 9), { image: 'yoga.jpg', place: 'Roof terrace' }),
  event(8, 'event', 'Pool opening', at('12:00', 33), { image: 'pool.jpg', duration: 240 }),
];
