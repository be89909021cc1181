import { createSelector } from 'reselect';
import { toZone } from '@/core/time/zones';
import type { EventRecord } from '../records';
import { selectStoredItems, selectUpcoming } from './events';

/*
 * Screens get every event with its start as the clock of its building reads it, so that they can
 * format it and sort it into days without knowing the zone. Kept apart from the slice, which the
 * header of the calendar needs from the start.
 */
function inBuildingTime(event: EventRecord): EventRecord {
  const zone = event.buildingInfo?.timezone;
  return zone ? { ...event, date: toZone(event.date, zone).getTime() } : event;
}

export const selectItems = createSelector([selectStoredItems], (items) =>
  (items ?? []).map(inBuildingTime),
);
export const selectUpcomingItems = createSelector([selectUpcoming], (upcoming) =>
  (upcoming ?? []).map(inBuildingTime),
);
export const selectEventById = createSelector([selectItems], (items) => {
  const events = new Map(items.map((event) => [event.id, event]));
  return (id: number) => events.get(id);
});
