import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { residentOf } from '@/features/maintenance-requests/data/references';
import type { MaintenanceRequestRecord } from '@/features/maintenance-requests/records';
import { useRequestChat } from '@/features/messaging-calls/data/useRequestChat';
import type { WorkOrderParams } from './MaintenanceRequestTabNavigator';
import { StaffMaintenanceRequestForm } from './StaffMaintenanceRequestForm';
import { useWorkOrder } from './useWorkOrder';

/** The page of a work order that the staff works through. */
export function StaffMaintenanceRequestDetails({ route }: { route: { params: WorkOrderParams } }) {
  const { data: workOrder, error, reload } = useWorkOrder(route.params);
  const { openRequestChat, isOpening } = useRequestChat();

  const openChat = (request: MaintenanceRequestRecord) => {
    const resident = residentOf(request);
    if (resident) openRequestChat(request.id, resident.userId);
  };

  if (!workOrder) return error ? <LoadFailure error={error} onRetry={reload} /> : <Loading />;
  return (
    <StaffMaintenanceRequestForm
      maintenanceRequest={workOrder}
      onCreateOrJoinChat={route.params.onCreateOrJoinChat ?? openChat}
      isOpeningChat={isOpening}
    />
  );
}
