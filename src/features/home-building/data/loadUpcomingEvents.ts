import { selectBuildingData } from '@/core/building/state';
import type { AsyncAction } from '@/core/store';
import { serverNow } from '@/core/time/clock';
import { fromZone, toZone } from '@/core/time/zones';
import { getEvents } from '@/features/reservations-events/data/getEvents';
import { setUpcoming } from '@/features/reservations-events/state/events';

/** Seven days of the building's calendar, from the midnight before this moment. */
export function upcomingWeek(now: number, timezone: string) {
  const today = toZone(now, timezone);
  const midnightIn = (days: number) => {
    const day = new Date(today.getFullYear(), today.getMonth(), today.getDate() + days);
    return fromZone(day, timezone).getTime();
  };
  return { start: midnightIn(0), end: midnightIn(7) };
}

export const loadUpcomingEvents = (): AsyncAction => async (dispatch, getState) => {
  const { timezone } = selectBuildingData(getState());
  const week = upcomingWeek(serverNow(), timezone);
  dispatch(setUpcoming(await dispatch(getEvents({ ...week, limit: 10 }))));
};
