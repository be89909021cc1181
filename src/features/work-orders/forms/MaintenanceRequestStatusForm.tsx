import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Button } from '@/components/Button';
import { GuestContentContainer } from '@/components/forms/GuestContentContainer';
import { CheckItem } from '@/components/pickers/CheckItem';
import { showMessage } from '@/core/flashMessage';
import { leave, type ScreenProps } from '@/core/navigation';
import { useSubmit } from '@/core/requests/useSubmit';
import { useAppDispatch } from '@/core/store';
import {
  isClosed,
  MAINTENANCE_REQUEST_STATUS_TYPES,
} from '@/features/maintenance-requests/data/constants';
import { isWritten, JobSummaryDialog, useSummary } from '../order/JobSummaryDialog';
import { WorkOrderPage } from '../order/WorkOrderPage';
import type { WorkOrderProps } from '../records';
import { takeStep } from '../state/workOrders';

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
  const dispatch = useAppDispatch();
  const now = { status: maintenanceRequest.status ?? 'In Progress', known: maintenanceRequest };
  /** With the order as it was then: the mark moves when a colleague sets another status. */
  const [chosen, setChosen] = useState<typeof now>();
  const { status, known } = chosen ?? now;
  const [summary] = useSummary(maintenanceRequest.id);
  /** Whoever has written one reads it once more before it goes to the resident. */
  const [isSummaryOpen, setIsSummaryOpen] = useState(false);

  const { submit, isSubmitting } = useSubmit(async () => {
    const news = await dispatch(takeStep(known, () => ({ status })));
    showMessage(
      news
        ? { type: 'warning', message: news }
        : { type: 'success', message: 'Status saved successfully' },
    );
    leave(navigation);
  });

  return (
    <GuestContentContainer
      content={MAINTENANCE_REQUEST_STATUS_TYPES.map((type) => (
        <CheckItem
          key={type}
          value={type}
          checked={type === status}
          onPress={() => setChosen({ status: type, known: maintenanceRequest })}
        />
      ))}
      footer={
        <>
          <Button
            testID="DoneButton-status"
            size="large"
            loading={isSubmitting}
            onPress={() =>
              status === 'Finished' && isWritten(summary) ? setIsSummaryOpen(true) : submit()
            }
          >
            Done
          </Button>
          <JobSummaryDialog
            maintenanceRequest={maintenanceRequest}
            isEnabled={!isClosed(maintenanceRequest.status)}
            isVisible={isSummaryOpen}
            setIsVisible={setIsSummaryOpen}
            onDone={() => leave(navigation)}
          />
        </>
      }
    />
  );
}
