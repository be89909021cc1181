import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { DialogCard } from '@/components/dialogs/DialogCard';
import { Input } from '@/components/forms/Input';
import { Text } from '@/components/Text';
import { hideMessage } from '@/core/flashMessage';
import { useSubmit } from '@/core/requests/useSubmit';
import { MaintenanceRequestImages } from '@/features/maintenance-requests';
import { updateNote } from '@/features/maintenance-requests/api/workOrders';
import type { MaintenancePicture } from '@/features/maintenance-requests/records';

type Props = {
  maintenanceId: number;
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
};

/** Writes a note. One that hasn't been sent is still there when the dialog opens again. */
export function RequestMaintenanceNotesModal({ maintenanceId, isVisible, setIsVisible }: Props) {
  const [note, setNote] = useState('');
  const [photos, setPhotos] = useState<MaintenancePicture[]>([]);

  const { submit: addNote, isSubmitting } = useSubmit(async () => {
    await updateNote({ note, photos }, maintenanceId);
    // Nothing else would say that an earlier failure is over.
    hideMessage();
    setIsVisible(false);
    setNote('');
    setPhotos([]);
  });

  return (
    <DialogCard
      title="Leave a note to Maintenence Staff"
      isVisible={isVisible}
      onClose={() => setIsVisible(false)}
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
  );
}

const styles = StyleSheet.create({ field: { marginTop: 12 }, button: { marginTop: 20 } });
