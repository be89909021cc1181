import { newestLoad } from '@/core/requests/newestLoad';
import { addSlice, type AsyncAction, type RootState } from '@/core/store';
import { getVisits, type VisitsQuery } from '../api';
import type { GuestPassVisit } from '../records';

type GuestPassesState = {
  /** How many check-ins the history has found, in all of its pages. */
  total: number;
  isLoading?: boolean;
};

export const guestPassesInitialState: GuestPassesState = { total: 0, isLoading: false };

export const GUEST_PASSES_ACTION_TYPES = {
  SET_TOTAL_COUNT: 'SET_TOTAL_COUNT',
  SET_LOADING: 'SET_LOADING',
} as const;

const TYPES = GUEST_PASSES_ACTION_TYPES;

type GuestPassesAction =
  | { type: typeof TYPES.SET_TOTAL_COUNT; total: number }
  | { type: typeof TYPES.SET_LOADING; isLoading?: boolean };

export function guestPassesReducer(
  state: GuestPassesState = guestPassesInitialState,
  action: GuestPassesAction,
): GuestPassesState {
  switch (action.type) {
    case TYPES.SET_TOTAL_COUNT:
      return { ...state, total: action.total };
    case TYPES.SET_LOADING:
      // Other slices say "SET_LOADING", too, and name their flag `loading`: that clears this one.
      return { ...state, isLoading: action.isLoading };
    default:
      return state;
  }
}

declare module '@/core/store/rootReducer' {
  interface RootState {
    guestPasses: GuestPassesState;
  }
}
addSlice('guestPasses', guestPassesReducer);

export const selectVisitorsTotal = (state: RootState) => state.guestPasses.total;

const loadVisits = newestLoad();

/** A page of the history. */
export const fetchVisits =
  (wanted: VisitsQuery, skip: number, limit: number): AsyncAction<GuestPassVisit[]> =>
  async (dispatch) => {
    const { data } = await loadVisits({
      request: () => getVisits(wanted, skip, limit),
      onAnswer: ({ data: { total } }) => dispatch({ type: TYPES.SET_TOTAL_COUNT, total }),
      question: JSON.stringify(wanted),
    });
    return data.history;
  };
