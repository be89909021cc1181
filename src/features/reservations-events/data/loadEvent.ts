import { useRequest } from '@/core/requests/useRequest';
import { selectUserId } from '@/core/session/state';
import { useAppDispatch, useAppSelector, type AsyncAction } from '@/core/store';
import type { EventRecord } from '../records';
import { selectEventById } from '../state/eventLists';
import { deleteEventFromList } from '../state/events';
import { getEvents, loadEarlier, loadOne } from './getEvents';

/** Loads an event anew: only what begins at the same time, as long as it is still there. */
const loadEvent =
  (id: number): AsyncAction =>
  async (dispatch, getState) => {
    const { events } = getState();
    const isIt = (event: EventRecord) => event.id === id;
    const known = events.items?.find(isIt);
    if (known && selectUserId(getState()) !== null) {
      const found = await dispatch(loadOne(known.date));
      if (found.some(isIt)) return;
    }
    if ((await dispatch(getEvents())).some(isIt)) return;
    if ((await dispatch(loadEarlier())).some(isIt)) return;
    // These answers don't reach as far as the calendar, where a deleted event would stay.
    dispatch(deleteEventFromList(id));
  };

/** What the server says of an event now; nothing once it was deleted. */
export const askForEvent =
  (id: number): AsyncAction<EventRecord | undefined> =>
  async (dispatch, getState) => {
    await dispatch(loadEvent(id));
    return selectEventById(getState())(id);
  };

/** Whether the signed-in person is signed up by now, such as after a lost answer. */
export const isGoingTo =
  (id: number): AsyncAction<boolean> =>
  async (dispatch) =>
    Boolean((await dispatch(askForEvent(id)))?.going);

/** An event of the store. It loads when it isn't there yet, and follows what becomes of it. */
export function useEvent(id: number) {
  const dispatch = useAppDispatch();
  const event = useAppSelector(selectEventById)(id);
  const load = useRequest(() => dispatch(loadEvent(id)), ['events', 'one', id]);
  return { ...load, event };
}
