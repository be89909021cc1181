import { useState } from 'react';
import { InfoModal } from '@/components/dialogs/InfoModal';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { selectUserRole } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { getClosedText } from '@/features/maintenance-requests/data/constants';
import type { MaintenanceRequestRecord } from '@/features/maintenance-requests/records';
import { StaffMaintenanceRequestPreviewCard } from '@/features/work-orders';

/** The maintenance request that the chat is about. */
export function WorkOrderCard({ request }: { request: MaintenanceRequestRecord }) {
  const isStaff = useAppSelector(selectUserRole) === 'Staff';
  const [ended, setEnded] = useState('');

  const open = () => {
    if (isStaff) {
      const order = SCREEN_NAMES.APP_STAFF_REQUEST_MAINTENANCE;
      const { id } = request;
      if (NavigationService.goBackTo(order, (one) => Number(one.maintenanceId) === id)) return;
      // It loads there: it may have been assigned on the card, or changed by a colleague.
      return NavigationService.push(order, { maintenanceId: id });
    }
    const text = getClosedText(request.status);
    if (text) return setEnded(text);
    NavigationService.push(SCREEN_NAMES.APP_REQUEST_MAINTENANCE, {
      viewMode: 'default',
      maintenanceRequest: request,
    });
  };

  return (
    <>
      <StaffMaintenanceRequestPreviewCard maintenanceRequest={request} onPress={open} />
      <InfoModal isVisible={ended !== ''} bodyText={ended} onPress={() => setEnded('')} />
    </>
  );
}
