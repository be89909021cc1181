import { createSelector } from 'reselect';
import { newestLoad } from '@/core/requests/newestLoad';
import { addSlice, type AsyncAction, type RootState } from '@/core/store';
import * as api from '../api';
import type { BookingCategory, BookingTypeRecord } from '../records';

type BookingTypesState = {
  types: BookingTypeRecord[];
  categories: BookingCategory[];
  loadingTypesAndCategories: boolean;
};

export const bookingTypesInitialState: BookingTypesState = {
  types: [],
  categories: [],
  loadingTypesAndCategories: false,
};

export const BOOKING_TYPES_ACTIONS = {
  SET_BOOKING_TYPES: 'SET_BOOKING_TYPES',
  SET_BOOKING_CATEGORIES: 'SET_BOOKING_CATEGORIES',
  SET_BOOKING_LOADING: 'SET_BOOKING_LOADING',
} as const;

export const setBookingTypesAction = (types: BookingTypeRecord[]) => ({
  type: BOOKING_TYPES_ACTIONS.SET_BOOKING_TYPES,
  types,
});
export const setBookingCategoriesAction = (categories: BookingCategory[]) => ({
  type: BOOKING_TYPES_ACTIONS.SET_BOOKING_CATEGORIES,
  categories,
});
export const setLoadingAction = (loadingTypesAndCategories: boolean) => ({
  type: BOOKING_TYPES_ACTIONS.SET_BOOKING_LOADING,
  loadingTypesAndCategories,
});

type BookingTypesAction = ReturnType<
  typeof setBookingTypesAction | typeof setBookingCategoriesAction | typeof setLoadingAction
>;

export function bookingTypesReducer(
  state: BookingTypesState = bookingTypesInitialState,
  action: BookingTypesAction,
): BookingTypesState {
  switch (action.type) {
    case BOOKING_TYPES_ACTIONS.SET_BOOKING_TYPES:
      return { ...state, types: action.types };
    case BOOKING_TYPES_ACTIONS.SET_BOOKING_CATEGORIES:
      return { ...state, categories: action.categories };
    case BOOKING_TYPES_ACTIONS.SET_BOOKING_LOADING:
      return { ...state, loadingTypesAndCategories: action.loadingTypesAndCategories };
    default:
      return state;
  }
}

declare module '@/core/store/rootReducer' {
  interface RootState {
    bookingTypes: BookingTypesState;
  }
}
addSlice('bookingTypes', bookingTypesReducer);

const byOrder = (one: { order: number }, other: { order: number }) => one.order - other.order;

export const selectBookingTypes = createSelector(
  [(state: RootState) => state.bookingTypes.types],
  (types) => [...types].sort(byOrder),
);
export const selectActiveBookingTypes = createSelector([selectBookingTypes], (types) =>
  types.filter(({ active }) => active === true),
);
export const selectBookingCategories = createSelector(
  [(state: RootState) => state.bookingTypes.categories],
  (categories) => [...categories].sort(byOrder),
);
export const selectLoadingTypesAndCategory = (state: RootState) =>
  state.bookingTypes.loadingTypesAndCategories;

const loadTypesAndCategories = newestLoad();

/** Both lists, or none when one of them doesn't come. */
export const getBookingTypesAndCategories = (): AsyncAction => async (dispatch) => {
  await loadTypesAndCategories({
    request: () => Promise.all([api.getBookingTypes(), api.getBookingCategories()]),
    onAnswer: ([types, categories]) => {
      dispatch(setBookingTypesAction(types.data));
      dispatch(setBookingCategoriesAction(categories.data));
    },
    onLoading: (isLoading) => dispatch(setLoadingAction(isLoading)),
  });
};
