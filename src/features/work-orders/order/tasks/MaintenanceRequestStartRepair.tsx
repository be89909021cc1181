import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { DialogCard } from '@/components/dialogs/DialogCard';
import { Text } from '@/components/Text';
import { showMessage } from '@/core/flashMessage';
import { useSubmit } from '@/core/requests/useSubmit';
import { MaintenanceRequestImages } from '@/features/maintenance-requests';
import type { MaintenancePicture } from '@/features/maintenance-requests/records';
import { useSaveStep } from '../useSaveStep';
import type { TaskProps } from './StaffMaintenanceRequestTasks';
import { TaskRow } from './TaskRow';

export function MaintenanceRequestStartRepair({ isEnabled, ...workOrder }: TaskProps) {
  const { status, beforeRepairPhotos } = workOrder.maintenanceRequest;
  const saveStep = useSaveStep(workOrder);
  const [isOpen, setIsOpen] = useState(false);
  /** They stay when the dialog is closed, and are sent with the start. */
  const [unsent, setUnsent] = useState<MaintenancePicture[]>();
  const photos = unsent ?? beforeRepairPhotos ?? [];

  const { submit: start, isSubmitting } = useSubmit(async () => {
    await saveStep({ startRepairDate: Date.now(), beforeRepairPhotos: photos });
    setUnsent(undefined);
    showMessage({ type: 'success', message: 'Your request has been started.' });
    setIsOpen(false);
  });

  return (
    <>
      <TaskRow
        title="3. Start Repair"
        isEnabled={isEnabled}
        hint={status === 'Pending' && 'Start Repair'}
        action={photos.length > 0 ? 'Edit Photo' : 'Add Photo'}
        onPress={() => setIsOpen(true)}
      />
      <DialogCard title="Start Repair" isVisible={isOpen} onClose={() => setIsOpen(false)}>
        <Text style={styles.text}>Add photos before repair (optional)</Text>
        <MaintenanceRequestImages value={photos} onInputChange={setUnsent} isBusy={isSubmitting} />
        <Button size="large" loading={isSubmitting} style={styles.button} onPress={start}>
          Start
        </Button>
      </DialogCard>
    </>
  );
}

const styles = StyleSheet.create({ text: { marginTop: 12 }, button: { marginTop: 20 } });
