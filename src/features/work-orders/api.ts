import { ApiService } from '@/core/api/ApiService';
import { withFields, withLists } from '@/core/api/lists';
import { path } from '@/core/links/paths';
import { changes } from '@/core/requests/answers';
import { createFormDataAndroidSpecial, createFormDataWithImageArrays } from '@/core/utils/formData';
import { FORM_LIMIT, LIMIT_PER_QUERY } from '@/features/maintenance-requests/api';
import type {
  MaintenancePicture,
  MaintenanceRequestRecord,
} from '@/features/maintenance-requests/records';
import type {
  MaintenanceActivity,
  MaintenanceNote,
  StaffMonthAvailability,
  WorkOrderUpdate,
} from './records';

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

type WorkOrderPage = {
  maintenanceRequests: MaintenanceRequestRecord[];
  pendingCount: number;
  scheduledCount: number;
  completedCount: number;
};

export const getWorkOrders = (wanted: WorkOrderQuery) =>
  withFields(
    ApiService.post<WorkOrderPage>('/v2/maintenance/filter', {
      ...wanted,
      limit: wanted.limit || LIMIT_PER_QUERY,
    }),
    { maintenanceRequests: [], pendingCount: 0, scheduledCount: 0, completedCount: 0 },
  );

export const updateWorkOrder = ({ id, data }: { id: number; data: WorkOrderUpdate }) =>
  changes(
    'maintenance',
    ApiService.put<MaintenanceRequestRecord>(
      path`/v2/maintenance/${id}`,
      createFormDataAndroidSpecial(data),
      { timeout: FORM_LIMIT },
    ),
  );

export const getMaintenanceRequestActivity = (id: number | string) =>
  withLists(ApiService.get<MaintenanceActivity[]>(path`/v2/maintenance/${id}/activity`));

export const getNotes = (id: number) =>
  withFields(withLists(ApiService.get<MaintenanceNote[]>(path`/v2/maintenance/${id}/note`)), {
    photos: [],
  });

export const updateNote = (note: { note: string; photos: MaintenancePicture[] }, id: number) =>
  changes(
    'maintenance/notes',
    ApiService.post(path`/v2/maintenance/${id}/note`, createFormDataWithImageArrays(note), {
      timeout: FORM_LIMIT,
    }),
  );

type Month = { id: number; year: number | string; month: number | string };

/** When somebody of the staff has no time; months count from 1. */
export const getStaffDisabledTimeScopesByDate = ({ id, year, month }: Month) =>
  ApiService.get<StaffMonthAvailability>(path`/staff/${id}/availability/${year}/${month}`);

// Emergencies

/** Those that await the staff. */
export const getEmergencyMaintenanceRequests = () =>
  ApiService.get<MaintenanceRequestRecord[]>('/v2/maintenance/emergency');

export const postMaintenanceDeescalation = (id: number) =>
  changes('maintenance', ApiService.post(path`/v2/maintenance/${id}/deescalate`), {
    sets: [{ id, emergency: false }],
  });
