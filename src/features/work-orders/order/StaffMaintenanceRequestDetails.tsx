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
  const { maintenanceId, maintenanceRequest } = route.params;
  const { order, error, reload } = useWorkOrder(maintenanceId, maintenanceRequest);
  const { openRequestChat, openingId } = useRequestChat();

  const openChat = (request: MaintenanceRequestRecord) => {
    const resident = residentOf(request);
    if (resident) void openRequestChat(request.id, resident.userId);
  };

  if (!order) return error ? <LoadFailure error={error} onRetry={reload} /> : <Loading />;
  return (
    <StaffMaintenanceRequestForm
      maintenanceRequest={order}
      onCreateOrJoinChat={openChat}
      isOpeningChat={openingId !== null}
    />
  );
}
