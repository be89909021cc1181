import { selectZone } from '@/core/building/state';
import type { AsyncAction } from '@/core/store';
import { serverNow } from '@/core/time/clock';
import { fromZone, toZone } from '@/core/time/zones';
import { isOver } from '@/features/reservations-events/data/eventTimes';
import { getEvents } from '@/features/reservations-events/data/getEvents';
import type { EventRecord } from '@/features/reservations-events/records';
import { setUpcoming } from '@/features/reservations-events/state/events';

/** Seven days of the building's calendar, from the midnight before this moment. */
export function weekFrom(now: number, timezone: string) {
  const today = toZone(now, timezone);
  const midnightIn = (days: number) => {
    const day = new Date(today.getFullYear(), today.getMonth(), today.getDate() + days);
    return fromZone(day, timezone).getTime();
  };
  return { start: midnightIn(0), end: midnightIn(7) };
}

/** The row needs ten of them, but this morning's and, in some order, next week's may come first. */
const MOST = 200;

export const loadUpcomingEvents = (): AsyncAction => async (dispatch, getState) => {
  const week = weekFrom(serverNow(), selectZone(getState()));
  dispatch(setUpcoming(await dispatch(getEvents({ ...week, limit: MOST }))));
};

/** Of those of today and later and those of earlier days, which lie apart: what is on, and the next ones. */
export const nextEvents = (
  coming: EventRecord[],
  known: EventRecord[],
  { today, now }: { today: number; now: number },
) =>
  [...known.filter(({ date }) => date < today), ...coming.filter(({ date }) => date >= today)]
    .filter((event) => !isOver(event, now))
    .sort((one, other) => one.date - other.date)
    .slice(0, 10);
