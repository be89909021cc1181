import { useState } from 'react';
import { ActivityIndicator } from 'react-native';
import { COLOR_PRIMARY } from '@/components/theme/tokens';
import { showMessage } from '@/core/flashMessage';
import { useSubmit } from '@/core/requests/useSubmit';
import { useAppDispatch } from '@/core/store';
import type { MaintenanceRequestRecord } from '@/features/maintenance-requests/records';
import { updateAssigneeStaffMaintenanceRequest } from '@/features/maintenance-requests/state/workOrders';
import { StaffModal } from '@/features/messaging-calls';
import type { BuildingStaffMember } from '@/features/messaging-calls/records';
import { useStaff } from './useStaff';

type Props = {
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
  maintenanceRequest: MaintenanceRequestRecord;
  /** Told once the server has accepted the choice. */
  selectStaff?: (member: BuildingStaffMember) => void;
  /** Shown until the list has been loaded. */
  uploadedStaffList?: BuildingStaffMember[];
};

/** Assigns a work order to somebody of the building's staff. */
export function SelectStaffModal({
  isVisible,
  setIsVisible,
  maintenanceRequest,
  selectStaff,
  uploadedStaffList,
}: Props) {
  const dispatch = useAppDispatch();
  const staff = useStaff(maintenanceRequest, isVisible);
  const [picked, setPicked] = useState<number>();

  const { submit, isSubmitting } = useSubmit(async (member: BuildingStaffMember) => {
    const { id, status, scheduledDate, startRepairDate } = maintenanceRequest;
    setPicked(member.id);
    const assignment = updateAssigneeStaffMaintenanceRequest(id, {
      assignee: member.id,
      status,
      // Whoever takes over plans the visit anew.
      ...(scheduledDate && { scheduledDate: null }),
      ...(startRepairDate && { startRepairDate: null }),
    });
    await dispatch(assignment);
    showMessage({ type: 'success', message: 'Staff assigned successfully' });
    selectStaff?.(member);
    setIsVisible(false);
  });

  return (
    <StaffModal
      isVisible={isVisible}
      onClose={() => setIsVisible(false)}
      staff={{ ...staff, data: staff.data ?? uploadedStaffList }}
      onSelect={submit}
      disabled={isSubmitting}
      renderMark={({ id }) =>
        isSubmitting &&
        id === picked && <ActivityIndicator accessibilityLabel="Loading" color={COLOR_PRIMARY} />
      }
    />
  );
}
