import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { DialogCard } from '@/components/dialogs/DialogCard';
import { Input } from '@/components/forms/Input';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE, COLOR_BLACK_800, SPACE } from '@/components/theme/tokens';
import { showMessage } from '@/core/flashMessage';
import { useSubmit } from '@/core/requests/useSubmit';
import { useSaveStep, type WorkOrderProps } from './useSaveStep';

type Props = WorkOrderProps & {
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
};

export function CancelMaintenanceRequestModal({ isVisible, setIsVisible, ...workOrder }: Props) {
  const [cancellationReason, setReason] = useState('');
  const saveStep = useSaveStep(workOrder);
  const { submit: proceed, isSubmitting } = useSubmit(async () => {
    await saveStep({ status: 'Canceled', cancellationReason });
    setIsVisible(false);
    showMessage({ type: 'success', message: 'Your request has been canceled.' });
  });

  return (
    <DialogCard
      title="Cancel request"
      isCentred
      isVisible={isVisible}
      isBusy={isSubmitting}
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
          loading={isSubmitting}
          style={[styles.button, styles.proceed]}
          placeholderStyle={[styles.label, styles.proceedLabel]}
          onPress={proceed}
        >
          Proceed
        </Button>
      </View>
    </DialogCard>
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
