import type { AmenityRecord } from '../records';
import { momentOf } from './amenityDays';

/* For tests: amenities in Chicago. 2026-06-10 is a Wednesday, the 14th a Sunday. */

export const ZONE = 'America/Chicago';
export const midnight = (day: string) => momentOf(day, ZONE);

export const amenity = (fields: Partial<AmenityRecord> = {}): AmenityRecord => ({
  id: 1,
  name: 'Lounge',
  description: 'With a kitchen',
  multiDayBooking: false,
  price: 10,
  timeInterval: 30,
  minTime: 30,
  maxTime: 120,
  availableEndTime: 1320,
  questions: [],
  daysAvailable: [1, 2, 3, 4, 5],
  unavailableSlots: { regular: [], weekly: [] },
  multidaySlots: [],
  managerialBooking: [],
  ...fields,
});
export const suite = (fields: Partial<AmenityRecord> = {}) =>
  amenity({ multiDayBooking: true, price: 100, ...fields });
