import type { MaintenanceRequestRecord } from '@/features/maintenance-requests/records';

/**
 * What the screens that are still to come are given when they open. Each takes its line along into
 * its own file and makes it exact.
 */
declare module '@/core/navigation/params' {
  interface ScreenParams {
    StaffRequestMaintenance: {
      maintenanceId?: number | string;
      maintenanceRequest?: MaintenanceRequestRecord;
      onCreateOrJoinChat?: (request: MaintenanceRequestRecord) => void;
      updatedFormData?: unknown;
    };
    APP_MAINTENANCE_FILTER: { buildings: unknown[]; yardiPropertyIds: unknown[] };
    APP_MAINTENANCE_BUILDING_FILTER: { buildings: unknown[] };
    APP_MAINTENANCE_YARDI_FILTER: { yardiPropertyIds: unknown[] };
    APP_SCHEDULE_DATE_TIME_FORM: WorkOrderForm;
    APP_RESERVATION_STATUS_FORM: WorkOrderForm;
    MAINTENANCE_REQUEST_NOTES: { maintenanceId: number };
    ACTIVITY: { maintenanceRequest: MaintenanceRequestRecord };
    REQUEST_DETAILS: { maintenanceRequest: MaintenanceRequestRecord };
  }
}

type WorkOrderForm = {
  maintenanceRequest: MaintenanceRequestRecord;
  formData: unknown;
  onCreateOrJoinChat?: (request: MaintenanceRequestRecord) => void;
};
