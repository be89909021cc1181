import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { DialogCard } from '@/components/dialogs/DialogCard';
import { LeaveQuestion } from '@/components/dialogs/LeaveQuestion';
import { Input } from '@/components/forms/Input';
import { Text } from '@/components/Text';
import { SPACE } from '@/components/theme/tokens';
import { unlessDone } from '@/core/requests/failures';
import { useSubmit } from '@/core/requests/useSubmit';
import { MaintenanceRequestImages } from '@/features/maintenance-requests';
import type { MaintenancePicture } from '@/features/maintenance-requests/records';
import { getNotes, updateNote } from '../api';
import type { MaintenanceNote } from '../records';

type Props = {
  maintenanceId: number;
  isVisible: boolean;
  onClose: () => void;
  /** The notes that are there already. */
  known: MaintenanceNote[];
};

/** Writes a note. One that hasn't been sent is still there when the dialog opens again. */
export function RequestMaintenanceNotesModal({ maintenanceId, isVisible, onClose, known }: Props) {
  const [note, setNote] = useState('');
  const [photos, setPhotos] = useState<MaintenancePicture[]>([]);

  const { submit: addNote, isSubmitting } = useSubmit(
    async () => {
      await updateNote({ note, photos }, maintenanceId).catch(
        unlessDone(async () => {
          const answer = await getNotes(maintenanceId);
          const added = answer.data.filter(({ id }) => !known.some((one) => one.id === id));
          return added.some((one) => one.note === note) ? answer : null;
        }),
      );
      onClose();
      setNote('');
      setPhotos([]);
    },
    { done: 'Your note has been added.' },
  );

  return (
    <>
      <DialogCard
        title="Leave a note to Maintenence Staff"
        isVisible={isVisible}
        isBusy={isSubmitting}
        onClose={onClose}
      >
        <Input
          accessibilityLabel="Note"
          inputType="textarea"
          maxLength={500}
          isDisabled={isSubmitting}
          value={note}
          onChangeText={setNote}
          containerStyle={styles.field}
        />
        <Text>Add photos below</Text>
        <MaintenanceRequestImages value={photos} onInputChange={setPhotos} isBusy={isSubmitting} />
        <Button
          size="large"
          disabled={!note}
          loading={isSubmitting}
          style={styles.button}
          onPress={addNote}
        >
          Done
        </Button>
      </DialogCard>
      <LeaveQuestion isUnsaved={note !== '' || photos.length > 0} isSending={isSubmitting} />
    </>
  );
}

const styles = StyleSheet.create({
  field: { marginTop: SPACE.medium },
  button: { marginTop: SPACE.large },
});
