import { shiftDate } from '@/core/building/timezones';
import { newestLoad } from '@/core/requests/newestLoad';
import { selectUserId, selectUserRole } from '@/core/session/state';
import type { AsyncAction } from '@/core/store';
import * as api from '../api';
import type { EventRecord } from '../records';
import { setItems, setLoading } from '../state/events';

/** Somebody attends what they signed up for, and what lists them among its people. */
const withGoing = (events: EventRecord[], userId: number | null) =>
  events.map((event) => ({
    ...event,
    going: Boolean(event.signed || event.clients?.some(({ id }) => id === userId)),
  }));

const loadFirstPage = newestLoad();
const dayOf = (time: number) => new Date(time).toDateString();

/** Loads the events of a time into the store, and tells what the server sent. */
export const getEvents =
  ({ start, end, skip, limit }: api.EventsPage): AsyncAction<EventRecord[]> =>
  async (dispatch, getState) => {
    const state = getState();
    const isKnown = state.events.items?.some(({ date }) => date >= start && date <= end);
    // Trainers still check people in after a class.
    const from = selectUserRole(state) === 'Trainer' ? shiftDate(start, -7) : start;

    const request = () => api.getEvents({ start: from, end, skip, limit });
    const store = (events: EventRecord[]) =>
      dispatch(setItems(withGoing(events, selectUserId(state)), { start: from, end }, !skip));

    if (skip) {
      const { data } = await request();
      store(data);
      return data;
    }
    const { data } = await loadFirstPage({
      request,
      onAnswer: (answer) => store(answer.data),
      // What is on screen already needs no spinner, but ends the one of an earlier load.
      onLoading: (isLoading) => (isLoading && isKnown) || dispatch(setLoading(isLoading)),
      question: `${dayOf(from)} ${dayOf(end)}`,
    });
    return data;
  };
