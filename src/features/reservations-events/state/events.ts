import { addSlice, type RootState } from '@/core/store';
import { serverNow } from '@/core/time/clock';
import type { EventRecord } from '../records';

type EventsState = {
  items: EventRecord[] | null;
  /** What the home page shows. Other loads leave it alone, whatever month the calendar is at. */
  upcoming: EventRecord[] | null;
  loading: boolean;
  /** The month from which the calendar lists and loads. */
  monthTimestamp: number;
  /** How often somebody has chosen a month. With each time the list begins anew. */
  monthChoices: number;
  /** The month in view, which the calendar's title names. */
  displayedMonthTimestamp: number;
  isPickerVisible: boolean;
};

const appStart = serverNow();

export const eventsInitialState: EventsState = {
  items: null,
  upcoming: null,
  loading: false,
  monthTimestamp: appStart,
  monthChoices: 0,
  displayedMonthTimestamp: appStart,
  isPickerVisible: false,
};

export const EVENTS_ACTION_TYPES = {
  SET_ITEMS: 'SET_ITEMS',
  SET_UPCOMING: 'SET_UPCOMING',
  SET_GOING: 'SET_GOING',
  SET_CANCELED: 'SET_CANCELED',
  SET_LOADING: 'SET_LOADING',
  DELETE_EVENT: 'DELETE_EVENT',
  SET_MONTH_NAME: 'SET_MONTH_NAME',
  SET_DISPLAYED_MONTH: 'SET_DISPLAYED_MONTH',
  SET_CHECK_IN: 'SET_CHECK_IN',
  SET_PICKER_VISIBLE: 'SET_PICKER_VISIBLE',
} as const;

const TYPES = EVENTS_ACTION_TYPES;

type TimeRange = {
  start: number;
  end: number;
  /** The load speaks for just this time, and not for the whole months that it touches. */
  isExact?: boolean;
};

export const setItems = (
  items: EventRecord[],
  range: TimeRange | null = null,
  replaceRange = false,
) => ({ type: TYPES.SET_ITEMS, items, range, replaceRange });
export const setUpcoming = (items: EventRecord[]) => ({ type: TYPES.SET_UPCOMING, items });
export const setLoading = (loading: boolean) => ({ type: TYPES.SET_LOADING, loading });
export const setGoing = (id: number, going: boolean) => ({ type: TYPES.SET_GOING, id, going });
export const setCanceled = (id: number, cancel: boolean) => ({
  type: TYPES.SET_CANCELED,
  id,
  cancel,
});
export const deleteEventFromList = (id: number) => ({ type: TYPES.DELETE_EVENT, id });
export const setMonthName = (timestamp: number) => ({ type: TYPES.SET_MONTH_NAME, timestamp });
export const setDisplayedMonth = (timestamp: number) => ({
  type: TYPES.SET_DISPLAYED_MONTH,
  timestamp,
});
export const setCheckIn = (clients: number[], guests: number[], id: number) => ({
  type: TYPES.SET_CHECK_IN,
  data: { clients, guests, id },
});
export const setPickerVisible = (isVisible: boolean) => ({
  type: TYPES.SET_PICKER_VISIBLE,
  isVisible,
});

type EventsAction = ReturnType<
  | typeof setItems
  | typeof setUpcoming
  | typeof setLoading
  | typeof setGoing
  | typeof setCanceled
  | typeof deleteEventFromList
  | typeof setMonthName
  | typeof setDisplayedMonth
  | typeof setCheckIn
  | typeof setPickerVisible
>;

const firstOfMonth = (timestamp: number, monthsAhead = 0) => {
  const date = new Date(timestamp);
  return new Date(date.getFullYear(), date.getMonth() + monthsAhead, 1).getTime();
};

/**
 * A load of a range speaks for the whole months that it touches, unless it says otherwise. Its first page replaces what is
 * stored of them; a further one adds to it. An event that was moved leaves its former month.
 */
function withLoadedItems(
  state: EventsState,
  { items, range, replaceRange }: ReturnType<typeof setItems>,
): EventsState {
  if (!range) return { ...state, items };
  const from = range.isExact ? range.start : firstOfMonth(range.start);
  const until = range.isExact ? range.end : firstOfMonth(range.end, 1);
  const stored = state.items ?? [];
  const isInside = ({ date }: EventRecord) => date >= from && date < until;

  const inside = replaceRange ? [] : stored.filter(isInside);
  const merged = new Map([...inside, ...items].map((event) => [event.id, event]));
  const outside = stored.filter((event) => !isInside(event) && !merged.has(event.id));
  return { ...state, items: [...merged.values(), ...outside] };
}

const withEvent = (
  state: EventsState,
  id: number,
  change: (event: EventRecord) => Partial<EventRecord>,
): EventsState => ({
  ...state,
  items: (state.items ?? []).map((event) =>
    event.id === id ? { ...event, ...change(event) } : event,
  ),
});

const withParticipation = <Person extends { id: number }>(people: Person[], ids: number[]) =>
  people.map((person) => (ids.includes(person.id) ? { ...person, participation: true } : person));

export function eventsReducer(
  state: EventsState = eventsInitialState,
  action: EventsAction,
): EventsState {
  switch (action.type) {
    case TYPES.SET_ITEMS:
      return withLoadedItems(state, action);
    case TYPES.SET_UPCOMING:
      return { ...state, upcoming: action.items };
    case TYPES.SET_GOING:
      return withEvent(state, action.id, () => ({ going: action.going }));
    case TYPES.SET_CANCELED:
      return withEvent(state, action.id, () => ({ canceled: action.cancel }));
    case TYPES.SET_CHECK_IN:
      return withEvent(state, action.data.id, ({ clients, guests }) => ({
        clients: withParticipation(clients, action.data.clients),
        guests: withParticipation(guests, action.data.guests),
      }));
    case TYPES.DELETE_EVENT: {
      const isOther = ({ id }: EventRecord) => id !== action.id;
      return {
        ...state,
        items: state.items && state.items.filter(isOther),
        upcoming: state.upcoming && state.upcoming.filter(isOther),
      };
    }
    case TYPES.SET_LOADING:
      return { ...state, loading: action.loading };
    case TYPES.SET_MONTH_NAME:
      return {
        ...state,
        monthTimestamp: action.timestamp,
        monthChoices: state.monthChoices + 1,
      };
    case TYPES.SET_DISPLAYED_MONTH:
      return { ...state, displayedMonthTimestamp: action.timestamp };
    case TYPES.SET_PICKER_VISIBLE:
      return { ...state, isPickerVisible: action.isVisible };
    default:
      return state;
  }
}

declare module '@/core/store/rootReducer' {
  interface RootState {
    events: EventsState;
  }
}
addSlice('events', eventsReducer);

export const monthNameOf = (timestamp: number) =>
  new Date(timestamp).toLocaleDateString('en-US', { month: 'long' });

export const selectStoredItems = (state: RootState) => state.events.items;
export const selectUpcoming = (state: RootState) => state.events.upcoming;
export const selectLoading = (state: RootState) => state.events.loading;
export const selectPickerVisible = (state: RootState) => state.events.isPickerVisible;
export const selectSelectedMonthTimestamp = (state: RootState) => state.events.monthTimestamp;
export const selectMonthChoices = (state: RootState) => state.events.monthChoices;
export const selectDisplayedMonthTimestamp = (state: RootState) =>
  state.events.displayedMonthTimestamp;
export const selectDisplayedMonthName = (state: RootState) =>
  monthNameOf(state.events.displayedMonthTimestamp);
