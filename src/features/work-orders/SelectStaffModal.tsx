import { useState } from 'react';
import { ActivityIndicator } from 'react-native';
import { COLOR_PRIMARY } from '@/components/theme/tokens';
import { showMessage } from '@/core/flashMessage';
import { useSubmit } from '@/core/requests/useSubmit';
import { useAppDispatch } from '@/core/store';
import { idOf } from '@/features/maintenance-requests/data/references';
import type { MaintenanceRequestRecord } from '@/features/maintenance-requests/records';
import { StaffModal } from '@/features/messaging-calls';
import type { BuildingStaffMember } from '@/features/messaging-calls/records';
import { useShown } from './order/StepDialog';
import { takeStep } from './state/workOrders';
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
  const shown = useShown(maintenanceRequest, isVisible);
  const staff = useStaff(maintenanceRequest, isVisible);
  const [picked, setPicked] = useState<number>();

  const { submit, isSubmitting } = useSubmit(async (member: BuildingStaffMember) => {
    if (member.id === idOf(maintenanceRequest.assignee)) return setIsVisible(false);
    setPicked(member.id);
    const step = ({ status, scheduledDate, startRepairDate }: MaintenanceRequestRecord) => ({
      assignee: member.id,
      status,
      // Whoever takes over plans the visit anew.
      ...(scheduledDate && { scheduledDate: null }),
      ...(startRepairDate && { startRepairDate: null }),
    });
    const news = await dispatch(takeStep(shown, step));
    setIsVisible(false);
    if (news) return showMessage({ type: 'warning', message: news });
    showMessage({
      type: 'success',
      message: shown.scheduledDate
        ? 'Staff assigned successfully. Please schedule the visit anew.'
        : 'Staff assigned successfully',
    });
    selectStaff?.(member);
  });

  return (
    <StaffModal
      isVisible={isVisible}
      onClose={() => setIsVisible(false)}
      staff={{ ...staff, data: staff.data ?? uploadedStaffList }}
      onSelect={submit}
      isBusy={isSubmitting}
      renderMark={({ id }) =>
        isSubmitting &&
        id === picked && <ActivityIndicator accessibilityLabel="Loading" color={COLOR_PRIMARY} />
      }
    />
  );
}
