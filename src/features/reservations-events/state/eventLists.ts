import { createSelector } from 'reselect';
import type { RootState } from '@/core/store';
import { toZone } from '@/core/time/zones';
import type { EventRecord } from '../records';
import './events';

/*
 * Screens get every event with its start as the clock of its building reads it, so that they can
 * format it and sort it into days without knowing the zone. Kept apart from the slice, which the
 * header of the calendar needs from the start.
 */
function inBuildingTime(event: EventRecord): EventRecord {
  const zone = event.buildingInfo?.timezone;
  return zone ? { ...event, date: toZone(event.date, zone).getTime() } : event;
}

const selectStoredItems = (state: RootState) => state.events.items;

export const selectItems = createSelector([selectStoredItems], (items) =>
  (items ?? []).map(inBuildingTime),
);
export const selectUpcomingItems = createSelector(
  [(state: RootState) => state.events.upcoming],
  (upcoming) => (upcoming ?? []).map(inBuildingTime),
);
export const selectEventById = createSelector([selectItems], (items) => {
  const events = new Map(items.map((event) => [event.id, event]));
  return (id: number) => events.get(id);
});
