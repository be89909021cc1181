import type { Answer } from '@/core/api/HttpClient';
import { listOf } from '@/core/api/lists';
import { outdated } from '@/core/requests/answers';
import { unlessDone } from '@/core/requests/failures';
import { newestLoad } from '@/core/requests/newestLoad';
import { sendIfMissing } from '@/core/requests/sendIfMissing';
import type { AsyncAction } from '@/core/store';
import { timeOf } from '@/core/time/zones';
import { createFormData } from '@/core/utils/formData';
import * as api from '../api';
import { loadRequest } from '../data/useMaintenanceRequest';
import type { MaintenanceIntegrationConfig, MaintenanceRequestRecord } from '../records';
import {
  addComment,
  createRequest,
  MAINTENANCE_REQUESTS_ACTION_TYPES as TYPES,
  setLoading,
  setRequests,
  updateRequest,
  withComment,
  type ConfigActionType,
} from './maintenanceRequests';

const loadRequests = newestLoad();

/** A resident of a Salesforce building has service requests there, too. */
export const getMaintenanceRequests =
  (withSalesforce: boolean): AsyncAction<MaintenanceRequestRecord[]> =>
  (dispatch) =>
    loadRequests({
      request: async () => {
        const { data: requests } = await api.getMaintenanceRequests();
        if (!withSalesforce) return requests;
        const { data: others } = await api.getSalesforceMaintenanceRequests();
        return [...requests, ...others];
      },
      onAnswer: (requests) => dispatch(setRequests(requests)),
    });

/** The list shows requests to a property-management system only once that has taken them up. */
export const createMaintenanceRequest =
  (body: FormData, isKeptOut: boolean): AsyncAction<MaintenanceRequestRecord> =>
  async (dispatch) => {
    const { data } = await api.createMaintenanceRequest(body);
    if (!isKeptOut) dispatch(createRequest(data));
    return data;
  };

/** All that a resident can change of a request is to call it off. */
export const cancelMaintenanceRequest =
  (id: number): AsyncAction =>
  async (dispatch) => {
    const status = 'Canceled';
    const { data } = await api.updateMaintenanceRequest(createFormData({ status }), id).catch(
      unlessDone(async () => {
        const answer = await api.getMaintenanceRequest(id);
        return answer.data.status === status ? answer : null;
      }),
    );
    dispatch(updateRequest(data));
  };

/** `draft` is where the comment waits. */
export const addMaintenanceComment =
  (
    request: MaintenanceRequestRecord,
    message: string,
    author: string,
    draft: string,
  ): AsyncAction =>
  async (dispatch) => {
    const comment = addComment(request.id, message, author);
    const { comments } = withComment(request, comment);
    const isThere = async (since: number) =>
      listOf((await dispatch(loadRequest(request.id, request))).comments).some(
        (one) => one.message === message && timeOf(one.createdAt) > since,
      );
    const sent = await sendIfMissing(
      draft,
      () => api.addMaintenanceComment(request.id, message, comments),
      isThere,
    );
    if (sent === true) outdated('maintenance');
    else dispatch(comment);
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
