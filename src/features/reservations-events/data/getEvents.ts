import { shiftDate } from '@/core/building/timezones';
import { newestLoad } from '@/core/requests/newestLoad';
import { selectPopulatedBuilding, selectUserId, selectUserRole } from '@/core/session/state';
import type { AsyncAction, RootState } from '@/core/store';
import { serverNow } from '@/core/time/clock';
import * as api from '../api/events';
import type { EventRecord } from '../records';
import { setItems, setLoading } from '../state/events';
import { areInOrder, comingMonths } from './eventTimes';

/** Somebody attends what they signed up for, and what lists them among its people. */
const withGoing = (events: EventRecord[], userId: number | null) =>
  events.map((event) => ({
    ...event,
    going: Boolean(
      event.signed || (userId !== null && event.clients.some(({ id }) => id === userId)),
    ),
  }));

/** Trainers still check people in after a class. */
const startFor = (state: RootState, start: number) =>
  selectUserRole(state) === 'Trainer' ? shiftDate(start, -7) : start;

const loadFirstPage = newestLoad();
const loadNewest = newestLoad();
const dayOf = (time: number) => new Date(time).toDateString();

/** Loads the events of a time into the store, and tells what the server sent. */
const loadRange =
  ({ start, end, skip, limit = Infinity }: api.EventsPage): AsyncAction<EventRecord[]> =>
  async (dispatch, getState) => {
    const state = getState();
    const isKnown = state.events.items?.some(({ date }) => date >= start && date <= end);
    const from = startFor(state, start);
    /** It only adds to what is there. */
    const isFurther = Boolean(skip);

    const request = () =>
      api.getEvents({ start: from, end, skip, limit: limit === Infinity ? undefined : limit });
    const store = (events: EventRecord[]) => {
      const last = events.at(-1);
      // A full page says nothing about the time after its last event; in another order, about none.
      const isFull = last && events.length >= limit;
      const known = isFull ? (areInOrder(events) ? last.date : from) : end;
      const range = { start: from, end: known, isExact: true };
      dispatch(setItems(withGoing(events, selectUserId(state)), range, !isFurther));
    };

    if (isFurther) {
      const events = await request();
      store(events);
      return events;
    }
    return loadFirstPage({
      request,
      onAnswer: store,
      // What is on screen already needs no spinner, but ends the one of an earlier load.
      onLoading: (isLoading) => (isLoading && isKnown) || dispatch(setLoading(isLoading)),
      question: `${dayOf(from)} ${dayOf(end)}`,
    });
  };

/** One event anew, by its start; others that begin at the same time come with it. */
export const loadOne =
  (date: number): AsyncAction<EventRecord[]> =>
  async (dispatch, getState) => {
    const userId = selectUserId(getState());
    // The server may leave out what begins at the end.
    const range = { start: date, end: date + 1 };
    const events = await api.getEvents(range);
    dispatch(setItems(withGoing(events, userId), range));
    return events;
  };

const askFor = (state: RootState, { start, end }: api.EventsPage) =>
  selectUserId(state) === null
    ? api.getTrainingEvents({ start, end }, selectPopulatedBuilding(state)?.code)
    : api.getEvents({ start, end });

/** All events of the coming months. Those before today and after these months stay as they are. */
const loadComing = (): AsyncAction<EventRecord[]> => async (dispatch, getState) => {
  const state = getState();
  const userId = selectUserId(state);
  const { start, end } = comingMonths(state);
  const range = { start: startFor(state, start), end, isExact: true };
  return loadNewest({
    request: () => askFor(state, range),
    onAnswer: (events) => dispatch(setItems(withGoing(events, userId), range, true)),
    onLoading: (isLoading) => (isLoading && state.events.items) || dispatch(setLoading(isLoading)),
  });
};

const MINUTE = 60_000;
/** How many days ago the longest event may have begun. */
const LONGEST = 60;

/**
 * What began before today and is still on, such as an exhibition or last night's party. Hardly anything
 * of a long answer is left, so `useEarlierEvents` asks for it rarely.
 */
export const loadEarlier = (): AsyncAction<EventRecord[]> => async (dispatch, getState) => {
  const state = getState();
  const { start: today } = comingMonths(state);
  const range = { start: shiftDate(today, -LONGEST), end: startFor(state, today), isExact: true };
  const events = await askFor(state, range);
  const left = events.filter(({ date, duration }) => date + duration * MINUTE > serverNow());
  dispatch(setItems(withGoing(left, selectUserId(state)), range, true));
  return left;
};

/**
 * Loads events into the store: those of a time, or of all coming months. A leisure building that is
 * looked at without an account has only the latter.
 */
export const getEvents =
  (page?: api.EventsPage): AsyncAction<EventRecord[]> =>
  (dispatch, getState) =>
    dispatch(page && selectUserId(getState()) !== null ? loadRange(page) : loadComing());
