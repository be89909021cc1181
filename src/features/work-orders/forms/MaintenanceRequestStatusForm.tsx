import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Button } from '@/components/Button';
import { GuestContentContainer } from '@/components/forms/GuestContentContainer';
import { CheckItem } from '@/components/pickers/CheckItem';
import { showMessage } from '@/core/flashMessage';
import type { ScreenProps } from '@/core/navigation';
import { useSubmit } from '@/core/requests/useSubmit';
import { MAINTENANCE_REQUEST_STATUS_TYPES } from '@/features/maintenance-requests/data/constants';
import { useSaveStep, type WorkOrderProps } from '../order/useSaveStep';
import { WorkOrderPage } from '../order/WorkOrderPage';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    APP_RESERVATION_STATUS_FORM: { maintenanceId: number };
  }
}

/** Sets the status by hand, outside the order of the tasks. */
export const MaintenanceRequestStatusForm = ({
  route,
}: ScreenProps<'APP_RESERVATION_STATUS_FORM'>) => (
  <WorkOrderPage id={route.params.maintenanceId}>
    {(order) => <StatusChoice maintenanceRequest={order} />}
  </WorkOrderPage>
);

function StatusChoice({ maintenanceRequest }: WorkOrderProps) {
  const navigation = useNavigation();
  const saveStep = useSaveStep({ maintenanceRequest });
  const [chosen, setChosen] = useState<string>();
  const status = chosen ?? maintenanceRequest.status ?? 'In Progress';

  const { submit, isSubmitting } = useSubmit(async () => {
    await saveStep({ status });
    showMessage({ type: 'success', message: 'Status saved successfully' });
    if (navigation.isFocused()) navigation.goBack();
  });

  return (
    <GuestContentContainer
      content={MAINTENANCE_REQUEST_STATUS_TYPES.map((type) => (
        <CheckItem key={type} value={type} checked={type === status} onPress={setChosen} />
      ))}
      footer={
        <Button testID="DoneButton-status" size="large" loading={isSubmitting} onPress={submit}>
          Done
        </Button>
      }
    />
  );
}
