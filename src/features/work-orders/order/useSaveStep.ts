import { useAppDispatch } from '@/core/store';
import type { MaintenanceRequestRecord } from '@/features/maintenance-requests/records';
import type { WorkOrderUpdate } from '../records';
import { updateStaffMaintenanceRequest } from '../state/workOrders';

/** What each part of an open work order is given. */
export type WorkOrderProps = { maintenanceRequest: MaintenanceRequestRecord };

/** Saves a step of the repair. */
export function useSaveStep({ maintenanceRequest: { id } }: WorkOrderProps) {
  const dispatch = useAppDispatch();
  return (changes: Omit<WorkOrderUpdate, 'assignee'>) =>
    dispatch(updateStaffMaintenanceRequest(id, changes));
}
