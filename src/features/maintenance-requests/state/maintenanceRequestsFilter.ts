import { createSelector } from 'reselect';
import { onSignOut } from '@/core/session/signOut';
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

type FilterData = Partial<Omit<MaintenanceRequestsFilterState, 'filter' | MaintenanceRequestType>>;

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
export const addRequestsPage = (data: Partial<WorkOrderLists>) => ({
  type: TYPES.GET_MAINTENACE_REQUESTS,
  data,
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
>;

/** A work order that changed meanwhile takes its old place; it never stands there twice. */
function mergeById(held: MaintenanceRequestRecord[], page: MaintenanceRequestRecord[]) {
  const merged = new Map(held.map((request) => [request.id, request]));
  page.forEach((request) => merged.set(request.id, request));
  return [...merged.values()];
}

const LIST_BY_STATUS: Partial<Record<string, MaintenanceRequestType>> = {
  Pending: 'maintenanceRequestsPending',
  'In Progress': 'maintenanceRequestsScheduled',
};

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
      const { maintenanceRequestsCompleted } = state;
      return {
        ...maintenanceRequestsFilterInitialState,
        maintenanceRequestsPending,
        maintenanceRequestsScheduled,
        maintenanceRequestsCompleted,
      };
    }
    case TYPES.RESET_REQUESTS_DATA:
      return { ...state, ...NO_REQUESTS };
    case TYPES.GET_MAINTENACE_REQUESTS: {
      const [list, page = []] = Object.entries(action.data)[0] as [
        MaintenanceRequestType,
        MaintenanceRequestRecord[]?,
      ];
      return { ...state, [list]: mergeById(state[list], page) };
    }
    case TYPES.UPDATE_ASSIGNEE_REQUESTS_DATA: {
      const { id, status = '', assignee } = action.data ?? {};
      const list = LIST_BY_STATUS[status];
      if (!list) return state;
      return {
        ...state,
        [list]: state[list].map((request) =>
          request.id === id ? { ...request, assignee } : request,
        ),
      };
    }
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
onSignOut('work orders', { clear: (dispatch) => dispatch(resetRequestData()) });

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
  (startDay, endDay) => ({ startDay, endDay }),
);

export const selectMaintenanceRequestsFilterSearch = () => (state: RootState) =>
  state.maintenanceRequestsFilter.search;
export const selectMaintenanceRequestsIsFilterApplied = () => (state: RootState) =>
  state.maintenanceRequestsFilter.filterApplied;
