import { useAppDispatch } from '@/core/store';
import type {
  MaintenanceRequestRecord,
  WorkOrderUpdate,
} from '@/features/maintenance-requests/records';
import { updateStaffMaintenanceRequest } from '@/features/maintenance-requests/state/workOrders';

/** What each part of an open work order is given. */
export type WorkOrderProps = {
  maintenanceRequest: MaintenanceRequestRecord;
  /** Changes what the page shows. */
  handleSetFormData: (changes: Partial<MaintenanceRequestRecord>) => void;
  /** Waits for a change. If it fails, the page asks the server how the work order stands. */
  attempt: <Answer>(step: Promise<Answer>) => Promise<Answer>;
};

/** Saves a step of the repair. The page shows it once the server has accepted it. */
export function useSaveStep({ maintenanceRequest, handleSetFormData, attempt }: WorkOrderProps) {
  const dispatch = useAppDispatch();
  return async (changes: Omit<WorkOrderUpdate, 'assignee'>) => {
    await attempt(dispatch(updateStaffMaintenanceRequest(maintenanceRequest.id, changes)));
    handleSetFormData(changes);
  };
}
