import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { DialogCard } from '@/components/dialogs/DialogCard';
import { LeaveQuestion } from '@/components/dialogs/LeaveQuestion';
import { Input } from '@/components/forms/Input';
import { Text } from '@/components/Text';
import { SPACE } from '@/components/theme/tokens';
import { useDraft, usePlaceOfNew } from '@/core/forms/drafts';
import { sendIfMissing } from '@/core/requests/sendIfMissing';
import { useSubmit } from '@/core/requests/useSubmit';
import { timeOf } from '@/core/time/zones';
import { MaintenanceRequestImages } from '@/features/maintenance-requests';
import type { MaintenancePicture } from '@/features/maintenance-requests/records';
import { getNotes, updateNote } from '../api';
import type { MaintenanceNote } from '../records';

type Props = {
  maintenanceId: number;
  isVisible: boolean;
  onClose: () => void;
};

const EMPTY = { note: '', photos: [] as MaintenancePicture[] };

/** Writes a note. One that hasn't been sent is still there when the dialog opens again. */
export function RequestMaintenanceNotesModal({ maintenanceId, isVisible, onClose }: Props) {
  // Not one of "order 12": it can be sent when that is over, too.
  const draft = usePlaceOfNew(`note on order ${maintenanceId}`);
  const [written, setWritten, isMine] = useDraft(draft, EMPTY);
  const { note, photos } = written;

  const { submit: addNote, isSubmitting } = useSubmit(
    async () => {
      // A colleague may have written the same words, but has other photos.
      const isIt = (one: MaintenanceNote) =>
        one.note === note && one.photos.length === photos.length;
      const isThere = async (since: number) =>
        (await getNotes(maintenanceId)).data.some(
          (one) => isIt(one) && timeOf(one.updatedAt) > since,
        );
      await sendIfMissing(draft, () => updateNote({ note, photos }, maintenanceId), isThere);
      onClose();
    },
    { draft, done: 'Your note has been added.' },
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
          onChangeText={(text) => setWritten((now) => ({ ...now, note: text }))}
          containerStyle={styles.field}
        />
        <Text>Add photos below</Text>
        <MaintenanceRequestImages
          value={photos}
          onInputChange={(list) => setWritten((now) => ({ ...now, photos: list }))}
          isBusy={isSubmitting}
        />
        <Button
          size="large"
          disabled={!note}
          loading={isSubmitting}
          style={styles.button}
          onPress={() => void addNote()}
        >
          Done
        </Button>
      </DialogCard>
      <LeaveQuestion
        isUnsaved={isMine && (note !== '' || photos.length > 0)}
        isSending={isSubmitting}
        draft={draft}
      />
    </>
  );
}

const styles = StyleSheet.create({
  field: { marginTop: SPACE.medium },
  button: { marginTop: SPACE.large },
});
