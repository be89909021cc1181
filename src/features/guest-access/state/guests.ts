import { newestLoad } from '@/core/requests/newestLoad';
import { addSlice, type AsyncAction, type RootState } from '@/core/store';
import { getGuestsData } from '../api';
import type { GuestRecord } from '../records';

export type GuestsState = { guests: GuestRecord[] };

export const guestsInitialState: GuestsState = { guests: [] };

export const GUESTS_ACTION_TYPES = {
  SET_GUESTS: 'GUESTS/SET_GUESTS',
  ADD_GUEST: 'GUESTS/ADD_GUEST',
  UPDATE_GUEST: 'GUESTS/UPDATE_GUEST',
} as const;

const TYPES = GUESTS_ACTION_TYPES;

type GuestsAction =
  | { type: typeof TYPES.SET_GUESTS; guests: GuestRecord[] }
  | { type: typeof TYPES.ADD_GUEST | typeof TYPES.UPDATE_GUEST; data: GuestRecord };

export function guestsReducer(
  state: GuestsState = guestsInitialState,
  action: GuestsAction,
): GuestsState {
  switch (action.type) {
    case TYPES.SET_GUESTS:
      return { ...state, guests: action.guests };
    case TYPES.ADD_GUEST:
      return { ...state, guests: [action.data, ...state.guests] };
    case TYPES.UPDATE_GUEST: {
      const { data } = action;
      const guests = state.guests.map((guest) => (guest.id === data.id ? data : guest));
      return { ...state, guests };
    }
    default:
      return state;
  }
}

declare module '@/core/store/rootReducer' {
  interface RootState {
    guests: GuestsState;
  }
}
addSlice('guests', guestsReducer);

export const selectGuests = (state: RootState) => state.guests.guests;

const loadGuests = newestLoad();

export const fetchGuests = (): AsyncAction<GuestRecord[]> => async (dispatch) => {
  const { data } = await loadGuests({
    request: getGuestsData,
    onAnswer: ({ data: guests }) => dispatch({ type: TYPES.SET_GUESTS, guests }),
  });
  return data;
};
