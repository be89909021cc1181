import { createSelector } from 'reselect';
import { mergeById } from '@/core/requests/usePagedList';
import { SESSION_ACTION_TYPES, type setUser } from '@/core/session/state';
import { addSlice, type RootState } from '@/core/store';
import { getMaintenanceRequestTypeFromTab } from '@/core/utils/text';
import type {
  MaintenanceFilter,
  MaintenanceRequestRecord,
  MaintenanceRequestType,
} from '../records';

type WorkOrderLists = Record<MaintenanceRequestType, MaintenanceRequestRecord[]>;

/** The staff's work orders: the lists of the three tabs and what they are filtered by. */
export type MaintenanceRequestsFilterState = WorkOrderLists & {
  filter: MaintenanceFilter;
  filterApplied: boolean;
  search: string;
  pendingCount?: number;
  scheduledCount?: number;
  completedCount?: number;
  /** Whose filter and search these are. */
  accountId?: number | null;
  /** How often the lists were emptied. What was asked for before that is out of date. */
  resets?: number;
};

const NO_REQUESTS: WorkOrderLists = {
  maintenanceRequestsPending: [],
  maintenanceRequestsScheduled: [],
  maintenanceRequestsCompleted: [],
};

export const maintenanceRequestsFilterInitialState: MaintenanceRequestsFilterState = {
  filter: { statuses: [], buildingIds: [], priority: [] },
  filterApplied: false,
  search: '',
  ...NO_REQUESTS,
};

/** The second one is spelled so. */
export const MAINTENANCE_REQUESTS_FILTER_ACTION_TYPES = {
  UPDATE_FILTER: 'MAINTENANCE_REQUESTS_FILTER/UPDATE_FILTER',
  GET_MAINTENACE_REQUESTS: 'MAINTENANCE_REQUESTS_FILTER/GET_MAINTENACE_REQUESTS',
  CLEAR_FILTER: 'MAINTENANCE_REQUESTS_FILTER/CLEAR_FILTER',
  RESET_REQUESTS_DATA: 'MAINTENANCE_REQUESTS_FILTER/RESET_REQUESTS_DATA',
  UPDATE_FILTER_PROPERTIES: 'MAINTENANCE_REQUESTS_FILTER/UPDATE_FILTER_PROPERTIES',
  UPDATE_ASSIGNEE_REQUESTS_DATA: 'UPDATE_ASSIGNEE_REQUESTS_DATA',
} as const;

const TYPES = MAINTENANCE_REQUESTS_FILTER_ACTION_TYPES;

type FilterData = Partial<
  Omit<MaintenanceRequestsFilterState, 'filter' | 'resets' | MaintenanceRequestType>
>;

export const updateFilterData = (filterData: FilterData) => ({
  type: TYPES.UPDATE_FILTER,
  filterData,
});
export const updateFilterProperties = (filterProperties: Partial<MaintenanceFilter>) => ({
  type: TYPES.UPDATE_FILTER_PROPERTIES,
  filterProperties,
});
export const clearFilter = () => ({ type: TYPES.CLEAR_FILTER });
export const resetRequestData = () => ({ type: TYPES.RESET_REQUESTS_DATA });
export const resetMaintenanceRequests = resetRequestData;
/** A first page takes the place of what was there. */
export const addRequestsPage = (data: Partial<WorkOrderLists>, isFirst = false) => ({
  type: TYPES.GET_MAINTENACE_REQUESTS,
  data,
  isFirst,
});
export const updateAssigneeRequestsData = (data?: MaintenanceRequestRecord) => ({
  type: TYPES.UPDATE_ASSIGNEE_REQUESTS_DATA,
  data,
});

type FilterAction = ReturnType<
  | typeof updateFilterData
  | typeof updateFilterProperties
  | typeof clearFilter
  | typeof resetRequestData
  | typeof addRequestsPage
  | typeof updateAssigneeRequestsData
  | typeof setUser
>;

const LIST_BY_STATUS: Partial<Record<string, MaintenanceRequestType>> = {
  Pending: 'maintenanceRequestsPending',
  'In Progress': 'maintenanceRequestsScheduled',
};

const empty = (state: MaintenanceRequestsFilterState): MaintenanceRequestsFilterState => ({
  ...state,
  ...NO_REQUESTS,
  resets: (state.resets ?? 0) + 1,
});

/** Where it has left its list for another one, all load anew: the counts change, too. */
function withAssignee(state: MaintenanceRequestsFilterState, order: MaintenanceRequestRecord) {
  const list = LIST_BY_STATUS[order.status ?? ''];
  if (!list) return state;
  if (!state[list].some(({ id }) => id === order.id)) return empty(state);
  const { assignee, status, scheduledDate, startRepairDate, beforeRepairPhotos } = order;
  const changed = { assignee, status, scheduledDate, startRepairDate, beforeRepairPhotos };
  return {
    ...state,
    [list]: state[list].map((held) => (held.id === order.id ? { ...held, ...changed } : held)),
  };
}

export function maintenanceRequestsFilterReducer(
  state: MaintenanceRequestsFilterState = maintenanceRequestsFilterInitialState,
  action: FilterAction,
): MaintenanceRequestsFilterState {
  switch (action.type) {
    case TYPES.UPDATE_FILTER:
      return { ...state, ...action.filterData };
    case TYPES.UPDATE_FILTER_PROPERTIES:
      return { ...state, filter: { ...state.filter, ...action.filterProperties } };
    case TYPES.CLEAR_FILTER: {
      const { maintenanceRequestsPending, maintenanceRequestsScheduled } = state;
      const { maintenanceRequestsCompleted, resets } = state;
      return {
        ...maintenanceRequestsFilterInitialState,
        maintenanceRequestsPending,
        maintenanceRequestsScheduled,
        maintenanceRequestsCompleted,
        resets,
      };
    }
    case SESSION_ACTION_TYPES.SET_USER: {
      // Whoever signs in next may work for other buildings, which the last one's filter would hide.
      const isSomebodyElse = state.accountId && state.accountId !== action.user.user?.id;
      return isSomebodyElse ? empty(maintenanceRequestsFilterInitialState) : state;
    }
    case TYPES.RESET_REQUESTS_DATA:
      return empty(state);
    case TYPES.GET_MAINTENACE_REQUESTS: {
      const [list, page = []] = Object.entries(action.data)[0] as [
        MaintenanceRequestType,
        MaintenanceRequestRecord[]?,
      ];
      return { ...state, [list]: action.isFirst ? page : mergeById(state[list], page) };
    }
    case TYPES.UPDATE_ASSIGNEE_REQUESTS_DATA:
      return action.data ? withAssignee(state, action.data) : state;
    default:
      return state;
  }
}

declare module '@/core/store/rootReducer' {
  interface RootState {
    maintenanceRequestsFilter: MaintenanceRequestsFilterState;
  }
}
addSlice('maintenanceRequestsFilter', maintenanceRequestsFilterReducer);

export const selectMaintenanceRequestsData = (state: RootState) => state.maintenanceRequestsFilter;
export const selectMaintenanceRequestsFilterData = (state: RootState) =>
  state.maintenanceRequestsFilter.filter;

export const selectTabCountStatuses = createSelector(
  [selectMaintenanceRequestsData],
  ({ pendingCount, completedCount, scheduledCount }) => ({
    pendingCount,
    completedCount,
    scheduledCount,
  }),
);

export const selectStaffMaintenanceRequestsByType = (tab?: string) => (state: RootState) =>
  state.maintenanceRequestsFilter[getMaintenanceRequestTypeFromTab(tab)];

export const selectStaffMaintenanceRequests = createSelector(
  [selectMaintenanceRequestsData],
  (slice) => (tab?: string) => slice[getMaintenanceRequestTypeFromTab(tab)],
);

const selectFilterField =
  <Field extends keyof MaintenanceFilter>(field: Field) =>
  (state: RootState) =>
    state.maintenanceRequestsFilter.filter[field];

export const selectMaintenanceRequestsFilterStatuses = selectFilterField('statuses');
export const selectMaintenanceRequestsFilterBuildings = selectFilterField('buildingIds');
export const selectMaintenanceRequestsFilterPriority = selectFilterField('priority');
export const selectMaintenanceRequestsFilterYardiIds = selectFilterField('phases');
export const selectMaintenanceRequestsFilterClients = selectFilterField('clients');
export const selectMaintenanceRequestsFilterAssignees = selectFilterField('assignees');

export const selectMaintenanceRequestsFilterDates = createSelector(
  [selectFilterField('startDay'), selectFilterField('endDay')],
  (startDay, endDay) => [startDay, endDay] as const,
);

export const selectMaintenanceRequestsFilterSearch = () => (state: RootState) =>
  state.maintenanceRequestsFilter.search;
export const selectMaintenanceRequestsIsFilterApplied = () => (state: RootState) =>
  state.maintenanceRequestsFilter.filterApplied;
