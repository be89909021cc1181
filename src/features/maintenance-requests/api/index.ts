import { ApiService } from '@/core/api/ApiService';
import { path, query } from '@/core/links/paths';
import { changes } from '@/core/requests/answers';
import type {
  EntrataConfig,
  MaintenanceRequestRecord,
  RealPageConfig,
  ResmanConfig,
  SalesforceConfig,
  YardiConfig,
} from '../records';

/* The residents' side of maintenance. The staff's is in ./workOrders. */

/** The photos are small: what isn't there within a minute won't come. */
export const FORM_LIMIT = 60_000;

export const getMaintenanceRequests = () =>
  ApiService.get<MaintenanceRequestRecord[]>('/v2/maintenance');

export const getSalesforceMaintenanceRequests = () =>
  ApiService.get<MaintenanceRequestRecord[]>('/salesforce/service-request');

/** Fails with a `RequestFailure`: whoever sends a request again must know what became of it. */
export const createMaintenanceRequest = (body: FormData) =>
  changes(
    'maintenance',
    ApiService.post<MaintenanceRequestRecord>('/v2/maintenance', body, {
      onlyOnline: true,
      timeout: FORM_LIMIT,
    }),
  );

export const updateMaintenanceRequest = (body: FormData, id: number) =>
  ApiService.put<MaintenanceRequestRecord>(path`/v2/maintenance/${id}`, body, {
    timeout: FORM_LIMIT,
  });

export const addMaintenanceComment = (id: number, commentBody: string) =>
  ApiService.post(path`/salesforce/service-request/${id}/comment`, { commentBody });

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

// Emergencies

/** Those that await the staff. */
export const getEmergencyMaintenanceRequests = () =>
  ApiService.get<MaintenanceRequestRecord[]>('/v2/maintenance/emergency');

export const postMaintenanceDeescalation = (id: number) =>
  changes('maintenance', ApiService.post(path`/v2/maintenance/${id}/deescalate`), {
    sets: [{ id, emergency: false }],
  });
