import { useState } from 'react';
import { Text } from '@/components/Text';
import { formatInZone } from '@/core/time/zones';
import { JobSummaryDialog } from '../JobSummaryDialog';
import { useBuildingZone } from '../useBuildingZone';
import type { TaskProps } from './StaffMaintenanceRequestTasks';
import { TaskRow } from './TaskRow';

export function MaintenanceRequestCompletedDate({ isEnabled, maintenanceRequest }: TaskProps) {
  const { completedDate } = maintenanceRequest;
  const zone = useBuildingZone(maintenanceRequest);
  const [isOpen, setIsOpen] = useState(false);

  return (
    <>
      <TaskRow
        testID="CompleteRequestButton"
        title="4. Completed date"
        isEnabled={isEnabled}
        hint={!completedDate && 'Complete Request'}
        value={
          <Text size="large">
            {completedDate ? formatInZone(completedDate, 'MM/dd/yyyy hh:mm a', zone) : '-'}
          </Text>
        }
        action="Complete Request"
        onPress={() => setIsOpen(true)}
      />
      <JobSummaryDialog
        maintenanceRequest={maintenanceRequest}
        isEnabled={isEnabled}
        isVisible={isOpen}
        setIsVisible={setIsOpen}
      />
    </>
  );
}
