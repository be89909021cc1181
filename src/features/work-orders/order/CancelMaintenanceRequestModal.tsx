import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { Input } from '@/components/forms/Input';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE, COLOR_BLACK_800, SPACE } from '@/components/theme/tokens';
import { useDraft } from '@/core/forms/drafts';
import { isClosed } from '@/features/maintenance-requests/data/constants';
import type { WorkOrderProps } from '../records';
import { StepDialog } from './StepDialog';
import { useStep } from './useStep';

type Props = WorkOrderProps & {
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
};

export function CancelMaintenanceRequestModal({
  isVisible,
  setIsVisible,
  maintenanceRequest,
}: Props) {
  const draft = `order ${maintenanceRequest.id}: cancellation`;
  const [cancellationReason, setReason] = useDraft(draft, '');
  const { submit: proceed, isSubmitting } = useStep({
    maintenanceRequest,
    isVisible,
    setIsVisible,
    step: () => ({ status: 'Canceled', cancellationReason }),
    done: 'Your request has been canceled.',
    draft,
  });

  return (
    <StepDialog
      title="Cancel request"
      maintenanceRequest={maintenanceRequest}
      isCentred
      isVisible={isVisible}
      isBusy={isSubmitting}
      draft={draft}
      onClose={() => setIsVisible(false)}
    >
      <Text style={styles.text}>
        Are you sure you want to cancel the request? This action is irreversible.
      </Text>
      <Text style={styles.text}>What is the reason for removing the request?</Text>
      <Input
        testID="CancelReasonTextArea"
        accessibilityLabel="Reason"
        inputType="textarea"
        maxLength={500}
        isDisabled={isSubmitting}
        value={cancellationReason}
        onChangeText={setReason}
        containerStyle={styles.field}
      />
      <View style={styles.buttons}>
        <Button
          testID="Return"
          isWayOut
          bordered
          size="medium"
          style={styles.button}
          placeholderStyle={styles.label}
          onPress={() => setIsVisible(false)}
        >
          Return
        </Button>
        <Button
          testID="Proceed"
          size="medium"
          disabled={isClosed(maintenanceRequest.status)}
          loading={isSubmitting}
          style={[styles.button, styles.proceed]}
          placeholderStyle={[styles.label, styles.proceedLabel]}
          onPress={proceed}
        >
          Proceed
        </Button>
      </View>
    </StepDialog>
  );
}

const styles = StyleSheet.create({
  text: { marginTop: SPACE.medium, textAlign: 'center' },
  field: { marginTop: SPACE.small },
  buttons: { flexDirection: 'row', gap: SPACE.medium },
  button: { flex: 1, borderColor: COLOR_BLACK_800 },
  label: { fontSize: 16, color: COLOR_BLACK_800 },
  proceed: { backgroundColor: COLOR_BLACK_800 },
  proceedLabel: { color: COLOR_BASE_WHITE },
});
