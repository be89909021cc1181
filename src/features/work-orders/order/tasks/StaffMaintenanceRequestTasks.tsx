import { isClosed } from '@/features/maintenance-requests/data/constants';
import type { WorkOrderProps } from '../../records';
import { MaintenanceRequestCompletedDate } from './MaintenanceRequestCompletedDate';
import { MaintenanceRequestScheduleDate } from './MaintenanceRequestScheduleDate';
import { MaintenanceRequestStaffAssign } from './MaintenanceRequestStaffAssign';
import { MaintenanceRequestStartRepair } from './MaintenanceRequestStartRepair';

export type TaskProps = WorkOrderProps & { isEnabled: boolean };

/** From the assignment to the end of the repair. Each step waits for the one before it. */
export function StaffMaintenanceRequestTasks(workOrder: WorkOrderProps) {
  const { status, assignee, scheduledDate, startRepairDate } = workOrder.maintenanceRequest;
  const isOpen = !isClosed(status);

  return (
    <>
      <MaintenanceRequestStaffAssign {...workOrder} isEnabled={isOpen} />
      <MaintenanceRequestScheduleDate {...workOrder} isEnabled={isOpen && Boolean(assignee)} />
      <MaintenanceRequestStartRepair {...workOrder} isEnabled={isOpen && Boolean(scheduledDate)} />
      <MaintenanceRequestCompletedDate
        {...workOrder}
        isEnabled={isOpen && Boolean(startRepairDate)}
      />
    </>
  );
}
