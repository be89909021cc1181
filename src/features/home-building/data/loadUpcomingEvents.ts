import { selectBuildingData } from '@/core/building/state';
import type { AsyncAction } from '@/core/store';
import { serverNow } from '@/core/time/clock';
import { fromZone, toZone } from '@/core/time/zones';
import { isOver } from '@/features/reservations-events/data/eventTimes';
import { getEvents } from '@/features/reservations-events/data/getEvents';
import type { EventRecord } from '@/features/reservations-events/records';
import { setUpcoming } from '@/features/reservations-events/state/events';

/**
 * Seven days of the building's calendar, from the midnight before this moment, with the seven before
 * them: what has begun there may still be on.
 */
export function weeksAround(now: number, timezone: string) {
  const today = toZone(now, timezone);
  const midnightIn = (days: number) => {
    const day = new Date(today.getFullYear(), today.getMonth(), today.getDate() + days);
    return fromZone(day, timezone).getTime();
  };
  return { start: midnightIn(-7), end: midnightIn(7) };
}

export const loadUpcomingEvents = (): AsyncAction => async (dispatch, getState) => {
  const { timezone } = selectBuildingData(getState());
  dispatch(setUpcoming(await dispatch(getEvents(weeksAround(serverNow(), timezone)))));
};

/** The next ten, with those that are on. */
export const notOver = (events: EventRecord[], now: number) =>
  events
    .filter((event) => !isOver(event, now))
    .sort((one, other) => one.date - other.date)
    .slice(0, 10);
