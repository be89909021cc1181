import { addMonths } from 'date-fns/addMonths';
import { createSelector } from 'reselect';
import { listOf } from '@/core/api/lists';
import { newestLoad } from '@/core/requests/newestLoad';
import { selectUserId } from '@/core/session/state';
import { addSlice, type AsyncAction, type RootState } from '@/core/store';
import { serverNow } from '@/core/time/clock';
import * as api from '../api';
import type { AppointmentRecord, ServiceQuestion, ShopItem } from '../records';

type ServicesState = {
  services: ShopItem[] | null;
  appointments: AppointmentRecord[] | null;
  servicesQuestions: ServiceQuestion[];
  loadingAppointments: boolean;
  loadingServices: boolean;
  loadingServicesQuestions: boolean;
};

export const servicesInitialState: ServicesState = {
  services: null,
  appointments: null,
  servicesQuestions: [],
  loadingAppointments: false,
  loadingServices: false,
  loadingServicesQuestions: false,
};

export const SERVICES_ACTION_TYPES = {
  SET_SERVICES: 'SET_SERVICES',
  SET_APPOINTMENTS: 'SET_APPOINTMENTS',
  SET_LOADING_APPOINTMENTS: 'SET_LOADING_APPOINTMENTS',
  SET_LOADING_SERVICES: 'SET_LOADING_SERVICES',
  SET_SERVICES_QUESTIONS: 'SET_SERVICES_QUESTIONS',
  SET_LOADING_SERVICES_QUESTIONS: 'SET_LOADING_SERVICES_QUESTIONS',
} as const;

const TYPES = SERVICES_ACTION_TYPES;

export const setServices = (services: ShopItem[]) => ({ type: TYPES.SET_SERVICES, services });
export const setAppointments = (appointments: AppointmentRecord[]) => ({
  type: TYPES.SET_APPOINTMENTS,
  appointments,
});
export const setServicesQuestions = (servicesQuestions: ServiceQuestion[]) => ({
  type: TYPES.SET_SERVICES_QUESTIONS,
  servicesQuestions,
});
export const setLoadingAppointments = (loadingAppointments: boolean) => ({
  type: TYPES.SET_LOADING_APPOINTMENTS,
  loadingAppointments,
});
export const setLoadingServices = (loadingServices: boolean) => ({
  type: TYPES.SET_LOADING_SERVICES,
  loadingServices,
});
export const setLoadingServicesQuestions = (loadingServicesQuestions: boolean) => ({
  type: TYPES.SET_LOADING_SERVICES_QUESTIONS,
  loadingServicesQuestions,
});

type ServicesAction = ReturnType<
  | typeof setServices
  | typeof setAppointments
  | typeof setServicesQuestions
  | typeof setLoadingAppointments
  | typeof setLoadingServices
  | typeof setLoadingServicesQuestions
>;

export function servicesReducer(
  state: ServicesState = servicesInitialState,
  action: ServicesAction,
): ServicesState {
  switch (action.type) {
    case TYPES.SET_SERVICES:
      return { ...state, services: action.services };
    case TYPES.SET_APPOINTMENTS:
      return { ...state, appointments: action.appointments };
    case TYPES.SET_SERVICES_QUESTIONS:
      return { ...state, servicesQuestions: action.servicesQuestions };
    case TYPES.SET_LOADING_APPOINTMENTS:
      return { ...state, loadingAppointments: action.loadingAppointments };
    case TYPES.SET_LOADING_SERVICES:
      return { ...state, loadingServices: action.loadingServices };
    case TYPES.SET_LOADING_SERVICES_QUESTIONS:
      return { ...state, loadingServicesQuestions: action.loadingServicesQuestions };
    default:
      return state;
  }
}

declare module '@/core/store/rootReducer' {
  interface RootState {
    services: ServicesState;
  }
}
addSlice('services', servicesReducer);

export const selectServicesData = (state: RootState) => state.services.services;
export const selectAppointmentsData = (state: RootState) => state.services.appointments;
export const selectServicesQuestions = (state: RootState) => state.services.servicesQuestions;
export const selectLoadingAppointments = (state: RootState) => state.services.loadingAppointments;
export const selectLoadingServices = (state: RootState) => state.services.loadingServices;
export const selectLoadingServicesQuestions = (state: RootState) =>
  state.services.loadingServicesQuestions;

/** The shop's items of a service. Each list is made once, so that screens may depend on it. */
export const selectServicesByCategory = createSelector([selectServicesData], (services) => {
  const found = new Map<number, ShopItem[]>();
  return (bookingType: number): ShopItem[] | null => {
    if (!services) return null;
    const items =
      found.get(bookingType) ?? services.filter((item) => item.bookingType === bookingType);
    found.set(bookingType, items);
    return items;
  };
});

const sortAscendingly = (appointments: AppointmentRecord[]) =>
  appointments.sort((one, other) => one.date - other.date);

const atTime = (_: RootState, now: number) => now;

/** Who is still expected, or at work, isn't history. */
const isOver = ({ date, duration }: AppointmentRecord, now: number) =>
  date + (duration ?? 0) * 60_000 <= now;

export const selectUpcomingVisits = createSelector(
  [selectAppointmentsData, atTime],
  (appointments, now) =>
    appointments && sortAscendingly(appointments.filter((one) => !isOver(one, now))),
);

export const selectVisitHistory = createSelector(
  [selectAppointmentsData, atTime],
  (appointments, now) =>
    appointments && sortAscendingly(appointments.filter((one) => isOver(one, now))),
);

const loadShop = newestLoad();

export const getServicesData = (): AsyncAction => async (dispatch) => {
  await loadShop({
    request: api.getServices,
    onAnswer: ({ data }) => dispatch(setServices(data)),
    onLoading: (isLoading) => dispatch(setLoadingServices(isLoading)),
  });
};

const sortByOrder = <Item extends { order: number }>(items: Item[]) =>
  [...items].sort((one, other) => one.order - other.order);

const loadQuestions = newestLoad();

export const getServicesQuestionsData = (): AsyncAction<ServiceQuestion[]> => async (dispatch) => {
  const { data } = await loadQuestions({
    request: api.getServicesQuestions,
    onAnswer: (answer) => {
      const questions = answer.data.map((question) => ({
        ...question,
        answers: sortByOrder(listOf(question.answers)),
      }));
      dispatch(setServicesQuestions(sortByOrder(questions)));
    },
    onLoading: (isLoading) => dispatch(setLoadingServicesQuestions(isLoading)),
  });
  return data;
};

const loadAppointments = newestLoad();

/** From five months ago until a year from now. */
export const getAppointmentsData = (): AsyncAction => async (dispatch, getState) => {
  const clientId = selectUserId(getState());
  const now = serverNow();
  const [from, to] = [addMonths(now, -5), addMonths(now, 12)].map(Number);
  await loadAppointments({
    request: async () => api.getAppointments(from, to, clientId),
    onAnswer: ({ data }) => dispatch(setAppointments(data)),
    onLoading: (isLoading) => dispatch(setLoadingAppointments(isLoading)),
  });
};
