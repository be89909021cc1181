import { createSelector } from 'reselect';
import type { Answer } from '@/core/api/HttpClient';
import { failing } from '@/core/requests/failures';
import { newestLoad } from '@/core/requests/newestLoad';
import { onSignOut } from '@/core/session/signOut';
import { addSlice, type AsyncAction, type RootState } from '@/core/store';
import * as api from '../api';
import type { MaintenanceIntegrationConfig, MaintenanceRequestRecord } from '../records';
import { resetRequestData } from './maintenanceRequestsFilter';

export type MaintenanceRequestsState = {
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
  createdAt: Date.now(),
});

type ConfigActionType = (typeof TYPES)[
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
onSignOut('maintenance requests', { clear: (dispatch) => dispatch(setRequests([])) });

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

const loadRequests = newestLoad();

/** A resident of a Salesforce building has service requests there, too. */
export const getMaintenanceRequests =
  (withSalesforce: boolean): AsyncAction =>
  async (dispatch) => {
    await loadRequests({
      request: async () => {
        const { data: requests } = await api.getMaintenanceRequests();
        if (!withSalesforce) return requests;
        const { data: others } = await api.getSalesforceMaintenanceRequests();
        return [...requests, ...others];
      },
      onAnswer: (requests) => dispatch(setRequests(requests)),
    });
  };

/** The list shows requests to a property-management system only once that has taken them up. */
export const createMaintenanceRequest =
  (body: FormData, isKeptOut: boolean): AsyncAction<MaintenanceRequestRecord> =>
  async (dispatch) => {
    const { data } = await failing(api.createMaintenanceRequest(body));
    if (!isKeptOut) dispatch(createRequest(data));
    // The staff's lists load anew.
    dispatch(resetRequestData());
    return data;
  };

export const updateMaintenanceRequest =
  (body: FormData, id: number): AsyncAction =>
  async (dispatch) => {
    const { data } = await failing(api.updateMaintenanceRequest(body, id));
    dispatch(updateRequest(data));
    dispatch(resetRequestData());
  };

/** Results in the comment, for `withComment`. */
export const addMaintenanceComment =
  (id: number, message: string, author: string): AsyncAction<ReturnType<typeof addComment>> =>
  async (dispatch) => {
    await failing(api.addMaintenanceComment(id, message));
    const comment = addComment(id, message, author);
    dispatch(comment);
    return comment;
  };

const loadConfig = newestLoad();

type ConfigCall<Config> = (
  buildingId: number,
  propertyId?: string | null,
) => Promise<Answer<Config>>;

const getConfig =
  <Config extends MaintenanceIntegrationConfig>(type: ConfigActionType, call: ConfigCall<Config>) =>
  (buildingId: number, propertyId?: string | null): AsyncAction<Config> =>
  async (dispatch) => {
    const { data } = await loadConfig({
      request: () => call(buildingId, propertyId),
      onAnswer: ({ data: config }) => dispatch({ type, config }),
      onLoading: (isLoading) => dispatch(setLoading(isLoading)),
      question: [type, buildingId, propertyId].join(),
    });
    return data;
  };

export const getMaintenanceRequestsRealPageConfig = getConfig(
  TYPES.REAL_PAGE_CONFIG,
  api.getRealPageConfig,
);
export const getMaintenanceRequestsEntrataConfig = getConfig(
  TYPES.ENTRATA_CONFIG,
  api.getEntrataConfig,
);
export const getMaintenanceRequestsYardiConfig = getConfig(TYPES.YARDI_CONFIG, api.getYardiConfig);
export const getMaintenanceRequestsSalesforceConfig = getConfig(
  TYPES.SALESFORCE_CONFIG,
  api.getSalesforceConfig,
);
export const getMaintenanceRequestsResmanConfig = getConfig(
  TYPES.RESMAN_CONFIG,
  api.getResmanConfig,
);
