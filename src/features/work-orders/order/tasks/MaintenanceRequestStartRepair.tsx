import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { Text } from '@/components/Text';
import { SPACE } from '@/components/theme/tokens';
import { useDraft } from '@/core/forms/drafts';
import { serverNow } from '@/core/time/clock';
import { formatInZone } from '@/core/time/zones';
import { NUMBER_OF_IMAGES_TO_SAVE } from '@/core/utils/constants';
import { MaintenanceRequestImages } from '@/features/maintenance-requests';
import { photosBeforeDraft, type NewPhoto } from '../../data/orderPhotos';
import { StepDialog } from '../StepDialog';
import { useBuildingZone } from '../useBuildingZone';
import { useOrderPhotos } from '../useOrderPhotos';
import { useStep } from '../useStep';
import type { TaskProps } from './StaffMaintenanceRequestTasks';
import { TaskRow } from './TaskRow';

export function MaintenanceRequestStartRepair({ isEnabled, maintenanceRequest }: TaskProps) {
  const { startRepairDate, beforeRepairPhotos: stored } = maintenanceRequest;
  const zone = useBuildingZone(maintenanceRequest);
  const [isOpen, setIsOpen] = useState(false);
  const draft = photosBeforeDraft(maintenanceRequest.id);
  const [added, setAdded, isMine] = useDraft<NewPhoto[]>(draft, []);
  const { photos, photosOf, changePhotos } = useOrderPhotos({
    order: maintenanceRequest,
    field: 'beforeRepairPhotos',
    isOpen,
    added,
    setAdded,
  });

  const { submit: start, isSubmitting } = useStep({
    maintenanceRequest,
    isVisible: isOpen,
    setIsVisible: setIsOpen,
    step: (now) => ({
      ...(!now.startRepairDate && { startRepairDate: serverNow() }),
      // A colleague may have added some since the page was opened.
      beforeRepairPhotos: photosOf(now),
    }),
    done: startRepairDate ? 'The photos are saved.' : 'Your request has been started.',
    draft,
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
        onPress={() => setIsOpen(true)}
      />
      <StepDialog
        title={startRepairDate ? 'Photos before repair' : 'Start Repair'}
        maintenanceRequest={maintenanceRequest}
        isVisible={isOpen}
        isBusy={isSubmitting}
        isUnsaved={isMine && photos.length > (stored?.length ?? 0)}
        draft={draft}
        onClose={() => setIsOpen(false)}
      >
        <Text style={styles.text}>Add photos before repair (optional)</Text>
        <MaintenanceRequestImages
          value={photos}
          // Those of an earlier visit leave room for new ones.
          maxImagesNumber={(stored?.length ?? 0) + NUMBER_OF_IMAGES_TO_SAVE}
          onInputChange={changePhotos}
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
