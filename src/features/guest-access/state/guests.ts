import { unlessGone } from '@/core/requests/failures';
import { newestLoad } from '@/core/requests/newestLoad';
import { addSlice, type AsyncAction, type RootState } from '@/core/store';
import { addNewGuest, deleteGuestData, getGuestsData, updateGuestData } from '../api';
import type { GuestRecord } from '../records';

type GuestsState = { guests: GuestRecord[] };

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
    case TYPES.ADD_GUEST: {
      const { data } = action;
      // A list that was loading meanwhile may have brought the guest along.
      return { ...state, guests: [data, ...state.guests.filter(({ id }) => id !== data.id)] };
    }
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

/** One of them as the server knows them now. */
export const fetchGuest =
  (id: number): AsyncAction<GuestRecord> =>
  async (dispatch) => {
    const guest = (await dispatch(fetchGuests())).find((one) => one.id === id);
    if (!guest) throw new Error('This guest has been deleted meanwhile.');
    return guest;
  };

export const addGuest =
  (body: FormData): AsyncAction<GuestRecord> =>
  async (dispatch) => {
    const { data } = await addNewGuest(body);
    dispatch({ type: TYPES.ADD_GUEST, data });
    return data;
  };

export const updateGuest =
  (body: FormData, id: number): AsyncAction<GuestRecord> =>
  async (dispatch) => {
    const { data } = await updateGuestData(body, id);
    dispatch({ type: TYPES.UPDATE_GUEST, data });
    return data;
  };

/** The guest leaves the list at once: the next load of it may fail. */
export const deleteGuest =
  (id: number): AsyncAction =>
  async (dispatch, getState) => {
    await deleteGuestData(id).catch(unlessGone);
    const guests = selectGuests(getState()).filter((guest) => guest.id !== id);
    dispatch({ type: TYPES.SET_GUESTS, guests });
  };
