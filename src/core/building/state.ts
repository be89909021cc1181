import { createSelector } from 'reselect';
import { newestLoad } from '@/core/requests/newestLoad';
import { addSlice, useAppSelector, type AsyncAction, type RootState } from '@/core/store';
import { isEmail, isPhoneNum, isUrl } from '@/core/utils/validators';
import { getBuilding } from './api';
import type { BuildingRecord } from './records';
import { TIMEZONES } from './timezones';

type BuildingState = { building: BuildingRecord | null; loading: boolean };

export const buildingInitialState: BuildingState = { building: null, loading: false };

export const BUILDING_ACTION_TYPES = {
  SET_BUILDING: 'SET_BUILDING',
  SET_LOADING_BUILDING: 'SET_LOADING_BUILDING',
} as const;

export const setBuilding = (building: BuildingRecord) => ({
  type: BUILDING_ACTION_TYPES.SET_BUILDING,
  building,
});
export const setLoading = (loading: boolean) => ({
  type: BUILDING_ACTION_TYPES.SET_LOADING_BUILDING,
  loading,
});

type BuildingAction = ReturnType<typeof setBuilding> | ReturnType<typeof setLoading>;

export function buildingReducer(
  state: BuildingState = buildingInitialState,
  action: BuildingAction,
): BuildingState {
  switch (action.type) {
    case BUILDING_ACTION_TYPES.SET_BUILDING:
      return { ...state, building: action.building };
    case BUILDING_ACTION_TYPES.SET_LOADING_BUILDING:
      return { ...state, loading: action.loading };
    default:
      return state;
  }
}

declare module '@/core/store/rootReducer' {
  interface RootState {
    building: BuildingState;
  }
}
addSlice('building', buildingReducer);

export function selectBuildingIdFromSession(state: RootState): number | null {
  const building = state.session.user?.buildingId;
  return (typeof building === 'object' ? building?.id : building) ?? null;
}

const loadBuilding = newestLoad();

export const getBuildingData = (): AsyncAction => async (dispatch, getState) => {
  const id = selectBuildingIdFromSession(getState());
  if (id === null) throw new Error("Couldn't find building of this user.");
  await loadBuilding({
    request: () => getBuilding(id),
    onAnswer: ({ data }) => dispatch(setBuilding(data)),
    onLoading: (isLoading) => dispatch(setLoading(isLoading)),
    question: String(id),
  });
};

const selectBuilding = (state: RootState) => state.building.building;

export const selectLoadingBuilding = (state: RootState) => state.building.loading;

export const selectBuildingData = createSelector([selectBuilding], (building) => ({
  address: building?.address ?? '',
  image: building?.image ?? '',
  link: building?.link ?? '',
  logo: building?.logo ?? '',
  name: building?.name ?? '',
  timezone: building?.timezone ?? '',
}));

/** Whose clock counts: that of the building, wherever the phone is. Staff may serve several. */
export const selectZone = ({ building, session }: RootState, id?: number | null) => {
  const served = session.user?.buildingIds?.find((one) => one?.id === id);
  const own = session.user?.buildingId;
  return (
    served?.timezone ||
    building.building?.timezone ||
    (typeof own === 'object' && own?.timezone) ||
    TIMEZONES.CT
  );
};
export const useZone = () => useAppSelector((state) => selectZone(state));

/** The building's switches, under the names that the features use. Off while none is loaded. */
export const selectBuildingFeedFlags = createSelector([selectBuilding], (building) => ({
  ...(building ?? ({} as Partial<BuildingRecord>)),
  guestsAccess: building?.guestAccess,
  customInboxAvailable: building?.chatCustom,
  parkingAvailable: building?.parkingManagementAvailable,
  allFeedFlags: building,
}));
export type BuildingFeedFlags = ReturnType<typeof selectBuildingFeedFlags>;

type ContactLink = { title: string } & Partial<
  Record<'link' | 'phone' | 'email' | 'param', string>
>;

const CONTACTS = [
  { field: 'emergencyPhone', title: 'Emergency Phone' },
  { field: 'textConcierge', title: 'Text Concierge' },
] as const;

export const selectExistingLinks = createSelector([selectBuilding], (building) =>
  CONTACTS.flatMap(({ field, title }): ContactLink[] => {
    const value = building?.[field] ?? '';
    if (isUrl(value)) return [{ link: value, title }];
    if (isPhoneNum(value)) return [{ phone: value, param: field, title }];
    return isEmail(value) ? [{ email: value, title }] : [];
  }),
);
