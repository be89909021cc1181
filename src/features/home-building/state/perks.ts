import { createSelector, weakMapMemoize } from 'reselect';
import { addSlice, type RootState } from '@/core/store';
import type { PerkRecord } from '../records';

type PerksState = { neighbourhoodPerks: PerkRecord[] | null; loading: boolean };

export const neighbourhoodPerksInitialState: PerksState = {
  neighbourhoodPerks: null,
  loading: false,
};

export const NEIGHBOURHOOD_PERKS_ACTION_TYPES = {
  SET_NEIGHBOURHOOD_PERKS: 'SET_NEIGHBOURHOOD_PERKS',
  SET_LOADING_NEIGHBOURHOOD_PERKS: 'SET_LOADING_NEIGHBOURHOOD_PERKS',
} as const;

const TYPES = NEIGHBOURHOOD_PERKS_ACTION_TYPES;

export const setNeighbourhoodPerks = (data: PerkRecord[]) => ({
  type: TYPES.SET_NEIGHBOURHOOD_PERKS,
  data,
});
export const setLoading = (loading: boolean) => ({
  type: TYPES.SET_LOADING_NEIGHBOURHOOD_PERKS,
  loading,
});

type PerksAction = ReturnType<typeof setNeighbourhoodPerks | typeof setLoading>;

export function neighbourhoodPerksReducer(
  state: PerksState = neighbourhoodPerksInitialState,
  action: PerksAction,
): PerksState {
  switch (action.type) {
    case TYPES.SET_NEIGHBOURHOOD_PERKS:
      return { ...state, neighbourhoodPerks: action.data };
    case TYPES.SET_LOADING_NEIGHBOURHOOD_PERKS:
      return { ...state, loading: action.loading };
    default:
      return state;
  }
}

declare module '@/core/store/rootReducer' {
  interface RootState {
    perks: PerksState;
  }
}
addSlice('perks', neighbourhoodPerksReducer);

export const selectNeighbourhoodPerks = (state: RootState) => state.perks.neighbourhoodPerks;

export const getNeighbourhoodPerksByBuildingId = (
  perks: PerkRecord[] | null,
  buildingId: number | null,
) => perks?.filter((perk) => perk.buildingId === buildingId);

export const selectNeighbourhoodPerksByBuildingId = createSelector(
  [selectNeighbourhoodPerks],
  (perks) =>
    weakMapMemoize((buildingId: number | null) =>
      getNeighbourhoodPerksByBuildingId(perks, buildingId),
    ),
);
