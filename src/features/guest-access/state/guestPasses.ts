import { newestLoad } from '@/core/requests/newestLoad';
import { addSlice, type AsyncAction, type RootState } from '@/core/store';
import { getVisits, type VisitsQuery } from '../api';
import type { GuestPassVisit } from '../records';

type GuestPassesState = {
  visits: GuestPassVisit[];
  /** How many visits there are in all; `visits` holds the first hundred. */
  total: number;
  isLoading?: boolean;
};

export const guestPassesInitialState: GuestPassesState = { visits: [], total: 0, isLoading: false };

export const GUEST_PASSES_ACTION_TYPES = {
  SET_VISITORS: 'SET_VISITORS',
  SET_TOTAL_COUNT: 'SET_TOTAL_COUNT',
  SET_LOADING: 'SET_LOADING',
} as const;

const TYPES = GUEST_PASSES_ACTION_TYPES;

type GuestPassesAction =
  | { type: typeof TYPES.SET_VISITORS; visits: GuestPassVisit[] }
  | { type: typeof TYPES.SET_TOTAL_COUNT; total: number }
  | { type: typeof TYPES.SET_LOADING; isLoading?: boolean };

export function guestPassesReducer(
  state: GuestPassesState = guestPassesInitialState,
  action: GuestPassesAction,
): GuestPassesState {
  switch (action.type) {
    case TYPES.SET_VISITORS:
      return { ...state, visits: action.visits };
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

export const selectVisitors = (state: RootState) => state.guestPasses.visits;
export const selectVisitorsTotal = (state: RootState) => state.guestPasses.total;

const FIRST_HUNDRED = [0, 100] as const;
const loadVisits = newestLoad();

export const fetchVisits =
  (wanted: VisitsQuery): AsyncAction<{ history: GuestPassVisit[]; total: number }> =>
  async (dispatch) => {
    const { data } = await loadVisits({
      request: () => getVisits(wanted, ...FIRST_HUNDRED),
      onAnswer: ({ data: { history, total } }) => {
        dispatch({ type: TYPES.SET_VISITORS, visits: history });
        dispatch({ type: TYPES.SET_TOTAL_COUNT, total });
      },
      question: JSON.stringify(wanted),
    });
    return data;
  };
