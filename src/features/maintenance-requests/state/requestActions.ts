import type { Answer } from '@/core/api/HttpClient';
import { newestLoad } from '@/core/requests/newestLoad';
import type { AsyncAction } from '@/core/store';
import * as api from '../api';
import type { MaintenanceIntegrationConfig, MaintenanceRequestRecord } from '../records';
import {
  addComment,
  createRequest,
  MAINTENANCE_REQUESTS_ACTION_TYPES as TYPES,
  setLoading,
  setRequests,
  updateRequest,
  type ConfigActionType,
} from './maintenanceRequests';
import { resetRequestData } from './maintenanceRequestsFilter';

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
    const { data } = await api.createMaintenanceRequest(body);
    if (!isKeptOut) dispatch(createRequest(data));
    // The staff's lists load anew.
    dispatch(resetRequestData());
    return data;
  };

export const updateMaintenanceRequest =
  (body: FormData, id: number): AsyncAction =>
  async (dispatch) => {
    const { data } = await api.updateMaintenanceRequest(body, id);
    dispatch(updateRequest(data));
    dispatch(resetRequestData());
  };

/** Results in the comment, for `withComment`. */
export const addMaintenanceComment =
  (id: number, message: string, author: string): AsyncAction<ReturnType<typeof addComment>> =>
  async (dispatch) => {
    await api.addMaintenanceComment(id, message);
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
