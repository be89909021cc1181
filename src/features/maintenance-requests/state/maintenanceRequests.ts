import { createSelector } from 'reselect';
import { addSlice, type RootState } from '@/core/store';
import { serverNow } from '@/core/time/clock';
import type { MaintenanceIntegrationConfig, MaintenanceRequestRecord } from '../records';

type MaintenanceRequestsState = {
  maintenanceRequests: MaintenanceRequestRecord[];
  /**
   * Of whichever property-management system was asked last; empty until one has been loaded. A form
   * reads its own from `useMaintenanceChoices`.
   */
  config: MaintenanceIntegrationConfig;
  loading: boolean;
  /** The server's answer as it came: the emergencies that await the staff. */
  isEmergency: MaintenanceRequestRecord[] | boolean;
};

export const maintenanceRequestsInitialState: MaintenanceRequestsState = {
  maintenanceRequests: [],
  config: {},
  loading: false,
  isEmergency: false,
};

export const MAINTENANCE_REQUESTS_ACTION_TYPES = {
  SET_REQUESTS: 'MAINTENANCE_REQUESTS/SET_REQUESTS',
  CREATE_REQUEST: 'MAINTENANCE_REQUESTS/CREATE_REQUEST',
  UPDATE_REQUEST: 'MAINTENANCE_REQUESTS/UPDATE_REQUEST',
  REAL_PAGE_CONFIG: 'MAINTENANCE_REQUESTS/REAL_PAGE_CONFIG',
  ENTRATA_CONFIG: 'MAINTENANCE_REQUESTS/ENTRATA_CONFIG',
  YARDI_CONFIG: 'MAINTENANCE_REQUESTS/YARDI_CONFIG',
  SALESFORCE_CONFIG: 'MAINTENANCE_REQUESTS/SALESFORCE_CONFIG',
  RESMAN_CONFIG: 'MAINTENANCE_REQUESTS/RESMAN_CONFIG',
  SET_LOADING_CONFIG: 'MAINTENANCE_REQUESTS/SET_LOADING_CONFIG',
  /** The feed and the groups share this one; each acts on its own ids only. */
  ADD_COMMENT: 'ADD_COMMENT',
  SET_IS_EMERGENCY: 'MAINTENANCE_REQUESTS/SET_IS_EMERGENCY',
} as const;

const TYPES = MAINTENANCE_REQUESTS_ACTION_TYPES;

export const setRequests = (maintenanceRequests: MaintenanceRequestRecord[]) => ({
  type: TYPES.SET_REQUESTS,
  maintenanceRequests,
});
export const createRequest = (maintenanceRequest: MaintenanceRequestRecord) => ({
  type: TYPES.CREATE_REQUEST,
  maintenanceRequest,
});
export const updateRequest = (maintenanceRequest: MaintenanceRequestRecord) => ({
  type: TYPES.UPDATE_REQUEST,
  maintenanceRequest,
});
export const setLoading = (loading: boolean) => ({ type: TYPES.SET_LOADING_CONFIG, loading });
export const setIsEmergency = (isEmergency: MaintenanceRequestsState['isEmergency']) => ({
  type: TYPES.SET_IS_EMERGENCY,
  isEmergency,
});
export const addComment = (maintenanceId: number, message: string, author: string) => ({
  type: TYPES.ADD_COMMENT,
  maintenanceId,
  message,
  author,
  createdAt: serverNow(),
});

export type ConfigActionType = (typeof TYPES)[
  'REAL_PAGE_CONFIG' | 'ENTRATA_CONFIG' | 'YARDI_CONFIG' | 'SALESFORCE_CONFIG' | 'RESMAN_CONFIG'];
type ConfigAction = { type: ConfigActionType; config: MaintenanceIntegrationConfig };
type MaintenanceRequestsAction =
  | ConfigAction
  | ReturnType<
      | typeof setRequests
      | typeof createRequest
      | typeof updateRequest
      | typeof setLoading
      | typeof setIsEmergency
      | typeof addComment
    >;

/** The request with the comment on top, for a screen whose request the list may not hold. */
export function withComment(
  request: MaintenanceRequestRecord,
  { message, author, createdAt }: ReturnType<typeof addComment>,
): MaintenanceRequestRecord {
  const comments = request.comments ?? [];
  const id = `${request.id}_${comments.length}`;
  return { ...request, comments: [{ id, message, author, createdAt }, ...comments] };
}

export function maintenanceRequestsReducer(
  state: MaintenanceRequestsState = maintenanceRequestsInitialState,
  action: MaintenanceRequestsAction,
): MaintenanceRequestsState {
  const { maintenanceRequests } = state;
  switch (action.type) {
    case TYPES.SET_REQUESTS:
      return { ...state, maintenanceRequests: action.maintenanceRequests };
    case TYPES.CREATE_REQUEST:
      return { ...state, maintenanceRequests: [...maintenanceRequests, action.maintenanceRequest] };
    case TYPES.UPDATE_REQUEST:
      return {
        ...state,
        maintenanceRequests: maintenanceRequests.map((request) =>
          request.id === action.maintenanceRequest.id ? action.maintenanceRequest : request,
        ),
      };
    case TYPES.ADD_COMMENT:
      return {
        ...state,
        maintenanceRequests: maintenanceRequests.map((request) =>
          request.id === action.maintenanceId ? withComment(request, action) : request,
        ),
      };
    case TYPES.REAL_PAGE_CONFIG:
    case TYPES.ENTRATA_CONFIG:
    case TYPES.YARDI_CONFIG:
    case TYPES.SALESFORCE_CONFIG:
    case TYPES.RESMAN_CONFIG:
      return { ...state, config: action.config };
    case TYPES.SET_LOADING_CONFIG:
      return { ...state, loading: action.loading };
    case TYPES.SET_IS_EMERGENCY:
      return { ...state, isEmergency: action.isEmergency };
    default:
      return state;
  }
}

declare module '@/core/store/rootReducer' {
  interface RootState {
    maintenanceRequests: MaintenanceRequestsState;
  }
}
addSlice('maintenanceRequests', maintenanceRequestsReducer);

export const selectMaintenanceRequests = (state: RootState) =>
  state.maintenanceRequests.maintenanceRequests;

export const getCommentsByMaintenanceId = (list: MaintenanceRequestRecord[], id: number) =>
  list.find((request) => request.id === id)?.comments;

export const selectCommentsByMaintenanceId = createSelector(
  [selectMaintenanceRequests],
  (list) => (id: number) => getCommentsByMaintenanceId(list, id),
);

const selectConfig = (state: RootState) => state.maintenanceRequests.config;
export const selectMaintenanceRequestsRealPageConfig = selectConfig;
export const selectMaintenanceRequestsEntrataConfig = selectConfig;
export const selectMaintenanceRequestsYardiConfig = selectConfig;
export const selectMaintenanceRequestsSalesforceConfig = selectConfig;
export const selectMaintenanceRequestsResmanConfig = selectConfig;

export const selectLoadingMaintenanceConfig = (state: RootState) =>
  state.maintenanceRequests.loading;
export const selectLoadingRealPageConfig = selectLoadingMaintenanceConfig;

/** An empty list means that no emergency awaits anybody. */
export const selectIsEmergency = ({ maintenanceRequests: { isEmergency } }: RootState) =>
  Array.isArray(isEmergency) ? isEmergency.length > 0 : Boolean(isEmergency);
