import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { DialogCard } from '@/components/dialogs/DialogCard';
import { Input } from '@/components/forms/Input';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, SPACE } from '@/components/theme/tokens';
import { showMessage } from '@/core/flashMessage';
import { useSubmit } from '@/core/requests/useSubmit';
import { formatInZone } from '@/core/time/zones';
import { MaintenanceRequestImages } from '@/features/maintenance-requests';
import { useBuildingZone } from '../useBuildingZone';
import { useSaveStep } from '../useSaveStep';
import type { TaskProps } from './StaffMaintenanceRequestTasks';
import { TaskRow } from './TaskRow';

export function MaintenanceRequestCompletedDate({ isEnabled, ...workOrder }: TaskProps) {
  const { completedDate, jobSummaryPhotos } = workOrder.maintenanceRequest;
  const zone = useBuildingZone(workOrder.maintenanceRequest);
  const saveStep = useSaveStep(workOrder);
  const [isOpen, setIsOpen] = useState(false);
  const [summary, setSummary] = useState('');
  const [photos, setPhotos] = useState(jobSummaryPhotos ?? []);

  const { submit: save, isSubmitting } = useSubmit(async () => {
    await saveStep({
      jobSummaryMessage: summary,
      status: 'Finished',
      completedDate: Date.now(),
      jobSummaryPhotos: photos,
    });
    showMessage({ type: 'success', message: 'Your request has been finished.' });
    setIsOpen(false);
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
      <DialogCard
        title="Job Summary"
        isVisible={isOpen && isEnabled}
        isBusy={isSubmitting}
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
        <Button size="large" disabled={!summary} loading={isSubmitting} onPress={save}>
          Save
        </Button>
      </DialogCard>
    </>
  );
}

const styles = StyleSheet.create({
  text: { marginTop: SPACE.medium },
  note: { color: COLOR_BLACK_500 },
});
