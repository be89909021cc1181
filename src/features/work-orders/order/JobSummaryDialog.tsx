import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { Input } from '@/components/forms/Input';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, SPACE } from '@/components/theme/tokens';
import { useDraft } from '@/core/forms/drafts';
import { serverNow } from '@/core/time/clock';
import { MaintenanceRequestImages } from '@/features/maintenance-requests';
import type { NewPhoto } from '../data/orderPhotos';
import type { WorkOrderProps } from '../records';
import { StepDialog } from './StepDialog';
import { useOrderPhotos } from './useOrderPhotos';
import { useStep } from './useStep';

type Summary = { text: string; added: NewPhoto[] };
const EMPTY: Summary = { text: '', added: [] };

const draftOf = (id: number) => `order ${id}: summary`;
/** What was written for the resident, and not sent yet. */
export const useSummary = (id: number) => useDraft(draftOf(id), EMPTY);
export const isWritten = ({ text, added }: Summary) => text !== '' || added.length > 0;

type Props = WorkOrderProps & {
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
  isEnabled: boolean;
  onDone?: () => void;
};

/** Finishes an order, with what the resident reads about the repair. */
export function JobSummaryDialog({ maintenanceRequest, isEnabled, ...dialog }: Props) {
  const { isVisible, setIsVisible } = dialog;
  const draft = draftOf(maintenanceRequest.id);
  const [summary, setSummary, isMine] = useSummary(maintenanceRequest.id);
  const { photos, photosOf, changePhotos } = useOrderPhotos({
    order: maintenanceRequest,
    field: 'jobSummaryPhotos',
    isOpen: isVisible,
    added: summary.added,
    setAdded: (added) => setSummary((now) => ({ ...now, added })),
  });

  const { submit: save, isSubmitting } = useStep({
    ...dialog,
    maintenanceRequest,
    step: (now) => ({
      jobSummaryMessage: summary.text,
      status: 'Finished',
      completedDate: serverNow(),
      jobSummaryPhotos: photosOf(now),
    }),
    done: 'Your request has been finished.',
    draft,
  });

  return (
    <StepDialog
      title="Job Summary"
      maintenanceRequest={maintenanceRequest}
      isVisible={isVisible}
      isBusy={isSubmitting}
      isUnsaved={isMine && isWritten(summary)}
      draft={draft}
      onClose={() => setIsVisible(false)}
    >
      <Text style={styles.text}>Add the complete job photos below (optional)</Text>
      <MaintenanceRequestImages value={photos} onInputChange={changePhotos} isBusy={isSubmitting} />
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
        value={summary.text}
        onChangeText={(text) => setSummary((now) => ({ ...now, text }))}
      />
      <Button
        size="large"
        disabled={!summary.text || !isEnabled}
        loading={isSubmitting}
        onPress={save}
      >
        Save
      </Button>
    </StepDialog>
  );
}

const styles = StyleSheet.create({
  text: { marginTop: SPACE.medium },
  note: { color: COLOR_BLACK_500 },
});
