import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { Text } from '@/components/Text';
import { SPACE } from '@/components/theme/tokens';
import { serverNow } from '@/core/time/clock';
import { formatInZone } from '@/core/time/zones';
import { NUMBER_OF_IMAGES_TO_SAVE } from '@/core/utils/constants';
import { MaintenanceRequestImages } from '@/features/maintenance-requests';
import type { MaintenancePicture } from '@/features/maintenance-requests/records';
import { StepDialog } from '../StepDialog';
import { useBuildingZone } from '../useBuildingZone';
import { useStep } from '../useStep';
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

export function MaintenanceRequestStartRepair({ isEnabled, maintenanceRequest }: TaskProps) {
  const { startRepairDate, beforeRepairPhotos: stored } = maintenanceRequest;
  const zone = useBuildingZone(maintenanceRequest);
  const [isOpen, setIsOpen] = useState(false);
  /** They stay when the dialog is closed, and are sent with the start. */
  const [edits, setEdits] = useState(NONE);
  const photos = withEdits(stored, edits);

  const { submit: start, isSubmitting } = useStep({
    maintenanceRequest,
    isVisible: isOpen,
    setIsVisible: setIsOpen,
    step: (now) => ({
      ...(!now.startRepairDate && { startRepairDate: serverNow() }),
      // A colleague may have added some since the page was opened.
      beforeRepairPhotos: withEdits(now.beforeRepairPhotos, edits),
    }),
    done: startRepairDate ? 'The photos are saved.' : 'Your request has been started.',
    onDone: () => setEdits(NONE),
  });

  return (
    <>
      <TaskRow
        title="3. Start Repair"
        isEnabled={isEnabled}
        hint={!startRepairDate && 'Start Repair'}
        value={
          <Text size="large">
            {formatInZone(startRepairDate, 'MM/dd/yyyy hh:mm a', zone) || '-'}
          </Text>
        }
        action={photos.length > 0 ? 'Edit Photo' : 'Add Photo'}
        onPress={() => {
          setEdits({ before: stored ?? [], after: photos });
          setIsOpen(true);
        }}
      />
      <StepDialog
        title={startRepairDate ? 'Photos before repair' : 'Start Repair'}
        maintenanceRequest={maintenanceRequest}
        isVisible={isOpen}
        isBusy={isSubmitting}
        isUnsaved={photos.length > (stored?.length ?? 0)}
        onClose={() => setIsOpen(false)}
      >
        <Text style={styles.text}>Add photos before repair (optional)</Text>
        <MaintenanceRequestImages
          value={photos}
          // Those of an earlier visit leave room for new ones.
          maxImagesNumber={(stored?.length ?? 0) + NUMBER_OF_IMAGES_TO_SAVE}
          onInputChange={(after) => setEdits({ ...edits, after })}
          isBusy={isSubmitting}
        />
        <Button
          size="large"
          disabled={!isEnabled}
          loading={isSubmitting}
          style={styles.button}
          onPress={start}
        >
          {startRepairDate ? 'Save' : 'Start'}
        </Button>
      </StepDialog>
    </>
  );
}

const styles = StyleSheet.create({
  text: { marginTop: SPACE.medium },
  button: { marginTop: SPACE.large },
});
