import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { Input } from '@/components/forms/Input';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, SPACE } from '@/components/theme/tokens';
import { serverNow } from '@/core/time/clock';
import { formatInZone } from '@/core/time/zones';
import { MaintenanceRequestImages } from '@/features/maintenance-requests';
import { StepDialog } from '../StepDialog';
import { useBuildingZone } from '../useBuildingZone';
import { useStep } from '../useStep';
import type { TaskProps } from './StaffMaintenanceRequestTasks';
import { TaskRow } from './TaskRow';

export function MaintenanceRequestCompletedDate({ isEnabled, maintenanceRequest }: TaskProps) {
  const { completedDate, jobSummaryPhotos } = maintenanceRequest;
  const zone = useBuildingZone(maintenanceRequest);
  const [isOpen, setIsOpen] = useState(false);
  const [summary, setSummary] = useState('');
  const [photos, setPhotos] = useState(jobSummaryPhotos ?? []);
  const isWritten = summary !== '' || photos.length > (jobSummaryPhotos?.length ?? 0);

  const { submit: save, isSubmitting } = useStep({
    maintenanceRequest,
    isVisible: isOpen,
    setIsVisible: setIsOpen,
    step: () => ({
      jobSummaryMessage: summary,
      status: 'Finished',
      completedDate: serverNow(),
      jobSummaryPhotos: photos,
    }),
    done: 'Your request has been finished.',
  });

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
      <StepDialog
        title="Job Summary"
        maintenanceRequest={maintenanceRequest}
        isVisible={isOpen}
        isBusy={isSubmitting}
        isUnsaved={isWritten}
        onClose={() => setIsOpen(false)}
      >
        <Text style={styles.text}>Add the complete job photos below (optional)</Text>
        <MaintenanceRequestImages value={photos} onInputChange={setPhotos} isBusy={isSubmitting} />
        <Text style={styles.text}>Job Summary*</Text>
        <Text size="caption" style={styles.note}>
          This will be sent to the resident
        </Text>
        <Input
          testID="CompleteTextArea"
          accessibilityLabel="Job Summary"
          inputType="textarea"
          maxLength={500}
          isDisabled={isSubmitting}
          value={summary}
          onChangeText={setSummary}
        />
        <Button
          size="large"
          disabled={!summary || !isEnabled}
          loading={isSubmitting}
          onPress={save}
        >
          Save
        </Button>
      </StepDialog>
    </>
  );
}

const styles = StyleSheet.create({
  text: { marginTop: SPACE.medium },
  note: { color: COLOR_BLACK_500 },
});
