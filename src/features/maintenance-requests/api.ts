import { ApiService } from '@/core/api/ApiService';
import type { MaintenanceRequestRecord } from './records';

export const getMaintenanceRequests = () =>
  ApiService.get<MaintenanceRequestRecord[]>('/v2/maintenance');

export const getSalesforceMaintenanceRequests = () =>
  ApiService.get<MaintenanceRequestRecord[]>('/salesforce/service-request');

/** The emergencies that await the staff. */
export const getEmergencyMaintenanceRequests = () =>
  ApiService.get<MaintenanceRequestRecord[]>('/v2/maintenance/emergency');
