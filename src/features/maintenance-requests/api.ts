import { ApiService } from '@/core/api/ApiService';
import { withLists } from '@/core/api/lists';
import { orEmpty, path, query } from '@/core/links/paths';
import { changes } from '@/core/requests/answers';
import type {
  EntrataConfig,
  ListedAssignee,
  ListedResident,
  MaintenanceComment,
  MaintenanceRequestRecord,
  RealPageConfig,
  ResidentOrUnit,
  ResmanConfig,
  SalesforceConfig,
  YardiConfig,
  YardiPhase,
} from './records';

/* What residents ask, and the staff when it files a request. The rest is in work-orders. */

/** The photos are small: what isn't there within a minute won't come. */
export const FORM_LIMIT = 60_000;

export const getMaintenanceRequests = () =>
  withLists(ApiService.get<MaintenanceRequestRecord[]>('/v2/maintenance'));

export const getSalesforceMaintenanceRequests = () =>
  withLists(ApiService.get<MaintenanceRequestRecord[]>('/salesforce/service-request'));

/** Those of a building that were made since then, for its staff and managers. */
export const getRequestsSince = (dateFrom: number, buildingId: number) =>
  withLists(
    ApiService.post<{ maintenanceRequests: MaintenanceRequestRecord[] }>('/v2/maintenance/filter', {
      buildingId: [buildingId],
      dateFrom,
      skip: 0,
      limit: LIMIT_PER_QUERY,
    }),
    'maintenanceRequests',
  );

/** Residents may read their own. */
export const getMaintenanceRequest = (id: number | string) =>
  ApiService.get<MaintenanceRequestRecord>(path`/v2/maintenance/${id}`);

/** Fails with a `RequestFailure`: whoever sends a request again must know what became of it. */
export const createMaintenanceRequest = (body: FormData) =>
  changes(
    'maintenance',
    ApiService.post<MaintenanceRequestRecord>('/v2/maintenance', body, {
      timeout: FORM_LIMIT,
    }),
  );

export const updateMaintenanceRequest = (body: FormData, id: number) =>
  changes(
    'maintenance',
    ApiService.put<MaintenanceRequestRecord>(path`/v2/maintenance/${id}`, body, {
      timeout: FORM_LIMIT,
    }),
  );

/** `comments` are those that the request has then. */
export const addMaintenanceComment = (
  id: number,
  commentBody: string,
  comments?: MaintenanceComment[] | null,
) =>
  changes(
    'maintenance',
    ApiService.post(path`/salesforce/service-request/${id}/comment`, { commentBody }),
    { sets: [{ id, comments }] },
  );

// The choices of the property-management systems

export const getRealPageConfig = (buildingId: number) =>
  ApiService.get<RealPageConfig>(`/real-page/config${query({ buildingId })}`);

export const getEntrataConfig = (buildingId: number, entrataPropertyId?: string | null) =>
  ApiService.get<EntrataConfig>(`/entrata/config${query({ buildingId, entrataPropertyId })}`);

export const getYardiConfig = (buildingId: number) =>
  ApiService.get<YardiConfig>(`/yardi/config${query({ buildingId })}`);

export const getSalesforceConfig = (buildingId: number) =>
  ApiService.get<SalesforceConfig>(`/salesforce/service-request/config${query({ buildingId })}`);

export const getResmanConfig = (buildingId: number) =>
  ApiService.get<ResmanConfig>(`/v2/resman/config${query({ buildingId })}`);

export const getYardiPropertyIds = ({ buildingIds }: { buildingIds: number[] }) =>
  withLists(
    ApiService.get<YardiPhase[]>(`/yardi/property-id/${query({ buildingId: buildingIds }) || '?'}`),
  );

// Pickers. They search one building, which comes as a list of one.

/** Of every picker, and of the staff's lists. A shorter page is the last one. */
export const LIMIT_PER_QUERY = 15;

type Search = { buildingId: number[]; skip: number; search?: string };

export const getClientsForFilter = ({ buildingId: [building], skip, search }: Search) =>
  withLists(
    ApiService.get<{ clients: ListedResident[] }>(
      path`/client-maintenance/${skip}/${LIMIT_PER_QUERY}/${building}/${orEmpty(search)}`,
    ),
    'clients',
  );

export const getAssigneesForFilter = ({ buildingId: [building], skip, search }: Search) =>
  withLists(
    ApiService.get<{ assignees: ListedAssignee[] }>(
      path`/staff/${skip}/${LIMIT_PER_QUERY}/${building}/${orEmpty(search)}`,
    ),
    'assignees',
  );

export const getClientsOrUnitsForFilter = ({
  buildingId,
  skip,
  search = '',
  yardiPropertyId,
}: Search & { yardiPropertyId?: string | null }) =>
  withLists(
    ApiService.get<ResidentOrUnit[]>(
      `/client-or-unit${query({ search, skip, limit: LIMIT_PER_QUERY, buildingId, yardiPropertyId })}`,
    ),
  );
