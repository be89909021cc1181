import { ApiService } from '@/core/api/ApiService';
import { orEmpty, path, query } from '@/core/links/paths';
import { changes } from '@/core/requests/answers';
import { createFormDataAndroidSpecial, createFormDataWithImageArrays } from '@/core/utils/formData';
import type {
  ListedAssignee,
  ListedResident,
  MaintenanceActivity,
  MaintenanceNote,
  MaintenancePicture,
  MaintenanceRequestRecord,
  ResidentOrUnit,
  StaffMonthAvailability,
  WorkOrderUpdate,
  YardiPhase,
} from '../records';
import { FORM_LIMIT } from './index';

/** Of the lists and of every picker. A shorter page is the last one. */
export const LIMIT_PER_QUERY = 15;

export type WorkOrderQuery = {
  /** The tab, in lower case. */
  type?: string;
  skip?: number;
  limit?: number;
  search?: string;
  buildingId?: number[];
  yardiPropertyId?: string[];
  priority?: string[];
  status?: string[];
  dateFrom?: number;
  dateTo?: number;
  clientId?: number[];
  assigneeId?: number[];
};

export type WorkOrderPage = {
  maintenanceRequests: MaintenanceRequestRecord[];
  pendingCount: number;
  scheduledCount: number;
  completedCount: number;
};

export const getMaintenanceRequests = (wanted: WorkOrderQuery) =>
  ApiService.post<WorkOrderPage>('/v2/maintenance/filter', {
    ...wanted,
    limit: wanted.limit || LIMIT_PER_QUERY,
  });

/** Residents may read their own. */
export const getMaintenanceRequest = (id: number | string) =>
  ApiService.get<MaintenanceRequestRecord>(path`/v2/maintenance/${id}`);

export const updateMaintenanceRequest = ({ id, data }: { id: number; data: WorkOrderUpdate }) =>
  changes(
    'maintenance',
    ApiService.put<MaintenanceRequestRecord>(
      path`/v2/maintenance/${id}`,
      createFormDataAndroidSpecial(data),
      { timeout: FORM_LIMIT },
    ),
  );

export const getMaintenanceRequestActivity = (id: number | string) =>
  ApiService.get<MaintenanceActivity[]>(path`/v2/maintenance/${id}/activity`);

export const getNotes = (id: number) =>
  ApiService.get<MaintenanceNote[]>(path`/v2/maintenance/${id}/note`);

export const updateNote = (note: { note: string; photos: MaintenancePicture[] }, id: number) =>
  changes(
    'maintenance/notes',
    ApiService.post(path`/v2/maintenance/${id}/note`, createFormDataWithImageArrays(note), {
      timeout: FORM_LIMIT,
    }),
  );

export const getYardiPropertyIds = ({ buildingIds }: { buildingIds: number[] }) =>
  ApiService.get<YardiPhase[]>(`/yardi/property-id/${query({ buildingId: buildingIds }) || '?'}`);

type Month = { id: number; year: number | string; month: number | string };

/** When somebody of the staff has no time; months count from 1. */
export const getStaffDisabledTimeScopesByDate = ({ id, year, month }: Month) =>
  ApiService.get<StaffMonthAvailability>(path`/staff/${id}/availability/${year}/${month}`);

// Pickers. They search one building, which comes as a list of one.

type Search = { buildingId: number[]; skip: number; search?: string };

export const getClientsForFilter = ({ buildingId: [building], skip, search }: Search) =>
  ApiService.get<{ clients: ListedResident[] }>(
    path`/client-maintenance/${skip}/${LIMIT_PER_QUERY}/${building}/${orEmpty(search)}`,
  );

export const getAssigneesForFilter = ({ buildingId: [building], skip, search }: Search) =>
  ApiService.get<{ assignees: ListedAssignee[] }>(
    path`/staff/${skip}/${LIMIT_PER_QUERY}/${building}/${orEmpty(search)}`,
  );

export const getClientsOrUnitsForFilter = ({
  buildingId,
  skip,
  search = '',
  yardiPropertyId,
}: Search & { yardiPropertyId?: string | null }) =>
  ApiService.get<ResidentOrUnit[]>(
    `/client-or-unit${query({ search, skip, limit: LIMIT_PER_QUERY, buildingId, yardiPropertyId })}`,
  );
