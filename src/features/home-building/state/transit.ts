import { addSlice, type RootState } from '@/core/store';
import type { TransitData } from '../records';

type TransitState = { loading: boolean; transitData: TransitData | null };

export const transitInitialState: TransitState = { loading: false, transitData: null };

/** Events, reservations, the survey and guest passes share "SET_LOADING". */
const TRANSIT_ACTION_TYPES = {
  SET_TRANSIT_DATA: 'SET_TRANSIT_DATA',
  SET_LOADING: 'SET_LOADING',
} as const;

const TYPES = TRANSIT_ACTION_TYPES;

export const setTransitData = (data: TransitData | null) => ({
  type: TYPES.SET_TRANSIT_DATA,
  data,
});
export const setLoading = (loading: boolean) => ({ type: TYPES.SET_LOADING, loading });

type TransitAction = ReturnType<typeof setTransitData | typeof setLoading>;

export function transitReducer(
  state: TransitState = transitInitialState,
  action: TransitAction,
): TransitState {
  switch (action.type) {
    case TYPES.SET_TRANSIT_DATA:
      return { ...state, transitData: action.data };
    case TYPES.SET_LOADING:
      return { ...state, loading: action.loading };
    default:
      return state;
  }
}

declare module '@/core/store/rootReducer' {
  interface RootState {
    transit: TransitState;
  }
}
addSlice('transit', transitReducer);

export const selectTransitData = (state: RootState) => state.transit.transitData;
