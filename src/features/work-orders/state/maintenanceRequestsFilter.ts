import { createSelector } from 'reselect';
import { mergeById } from '@/core/requests/usePagedList';
import { addSlice, type RootState } from '@/core/store';
import { getMaintenanceRequestTypeFromTab } from '@/core/utils/text';
import type { MaintenanceRequestRecord } from '@/features/maintenance-requests/records';
import type { MaintenanceFilter, MaintenanceRequestType } from '../records';

type WorkOrderLists = Record<MaintenanceRequestType, MaintenanceRequestRecord[]>;

/**
 * What the staff's lists are filtered by, and how many work orders each tab has. The lists here hold
 * what the server has handed out last; the screens show what `useWorkOrders` keeps up to date.
 */
type MaintenanceRequestsFilterState = WorkOrderLists & {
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

export const updateFilterData = (filterData: Partial<MaintenanceRequestsFilterState>) => ({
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
>;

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
      const { filter, filterApplied } = maintenanceRequestsFilterInitialState;
      // The text that is searched for still stands in the lists' search field.
      return { ...state, filter, filterApplied };
    }
    case TYPES.RESET_REQUESTS_DATA:
      return { ...state, ...NO_REQUESTS };
    case TYPES.GET_MAINTENACE_REQUESTS: {
      const [list, page = []] = Object.entries(action.data)[0] as [
        MaintenanceRequestType,
        MaintenanceRequestRecord[]?,
      ];
      return { ...state, [list]: action.isFirst ? page : mergeById(state[list], page) };
    }
    case TYPES.UPDATE_ASSIGNEE_REQUESTS_DATA: {
      const { id, status = '', assignee } = action.data ?? {};
      const list = LIST_BY_STATUS[status];
      if (!list) return state;
      const changed = state[list].map((one) => (one.id === id ? { ...one, assignee } : one));
      return { ...state, [list]: changed };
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
