import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { DialogCard } from '@/components/dialogs/DialogCard';
import { Text } from '@/components/Text';
import { SPACE } from '@/components/theme/tokens';
import { showMessage } from '@/core/flashMessage';
import { useSubmit } from '@/core/requests/useSubmit';
import { MaintenanceRequestImages } from '@/features/maintenance-requests';
import { getMaintenanceRequest } from '@/features/maintenance-requests/api';
import type { MaintenancePicture } from '@/features/maintenance-requests/records';
import { useSaveStep } from '../useSaveStep';
import type { TaskProps } from './StaffMaintenanceRequestTasks';
import { TaskRow } from './TaskRow';

type Photos = MaintenancePicture[];
/** The list as it was when the dialog opened, and as it is now. */
type Edits = { before: Photos; after: Photos };
const NONE: Edits = { before: [], after: [] };

/** What was added and removed here, done to the photos that the order has by now. */
const withEdits = (stored: Photos | null | undefined, { before, after }: Edits) => [
  ...(stored ?? []).filter((photo) => after.includes(photo) || !before.includes(photo)),
  ...after.filter((photo) => !before.includes(photo)),
];

export function MaintenanceRequestStartRepair({ isEnabled, ...workOrder }: TaskProps) {
  const { id, status, beforeRepairPhotos: stored } = workOrder.maintenanceRequest;
  const saveStep = useSaveStep(workOrder);
  const [isOpen, setIsOpen] = useState(false);
  /** They stay when the dialog is closed, and are sent with the start. */
  const [edits, setEdits] = useState(NONE);
  const photos = withEdits(stored, edits);

  const { submit: start, isSubmitting } = useSubmit(async () => {
    // A colleague may have added some since the page was opened.
    const { data: order } = await getMaintenanceRequest(id);
    const beforeRepairPhotos = withEdits(order.beforeRepairPhotos, edits);
    await saveStep({ startRepairDate: Date.now(), beforeRepairPhotos });
    setEdits(NONE);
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
        onPress={() => {
          setEdits({ before: stored ?? [], after: photos });
          setIsOpen(true);
        }}
      />
      <DialogCard
        title="Start Repair"
        isVisible={isOpen && isEnabled}
        isBusy={isSubmitting}
        onClose={() => setIsOpen(false)}
      >
        <Text style={styles.text}>Add photos before repair (optional)</Text>
        <MaintenanceRequestImages
          value={photos}
          onInputChange={(after) => setEdits({ ...edits, after })}
          isBusy={isSubmitting}
        />
        <Button size="large" loading={isSubmitting} style={styles.button} onPress={start}>
          Start
        </Button>
      </DialogCard>
    </>
  );
}

const styles = StyleSheet.create({
  text: { marginTop: SPACE.medium },
  button: { marginTop: SPACE.large },
});
