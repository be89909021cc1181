import { useState } from 'react';
import { ActivityIndicator } from 'react-native';
import { COLOR_PRIMARY } from '@/components/theme/tokens';
import { showMessage } from '@/core/flashMessage';
import { useSubmit } from '@/core/requests/useSubmit';
import { useAppDispatch } from '@/core/store';
import { nameOf } from '@/core/utils/text';
import type { MaintenanceRequestRecord } from '@/features/maintenance-requests/records';
import { StaffModal } from '@/features/messaging-calls';
import type { BuildingStaffMember } from '@/features/messaging-calls/records';
import { assignWorkOrder } from './state/workOrders';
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
    setPicked(member.id);
    const colleague = await dispatch(assignWorkOrder(maintenanceRequest, member.id));
    setIsVisible(false);
    if (colleague) {
      const message = `This request has been assigned to ${nameOf(colleague.user)} meanwhile.`;
      return showMessage({ type: 'warning', message });
    }
    showMessage({ type: 'success', message: 'Staff assigned successfully' });
    selectStaff?.(member);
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
