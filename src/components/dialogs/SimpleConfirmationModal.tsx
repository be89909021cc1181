import { StyleSheet } from 'react-native';
import { Button } from '../Button';
import { Text } from '../Text';
import { COLOR_PRIMARY } from '../theme/tokens';
import { Modal } from './Modal';

type Props = {
  text?: string;
  isVisible: boolean;
  /** The confirmed action is running. */
  pending?: boolean;
  onConfirm: () => void;
  onCancel: () => void;
  /** Runs once when the dialog has gone. */
  onClosed?: () => void;
};

export function SimpleConfirmationModal({
  text,
  isVisible,
  pending = false,
  onConfirm,
  onCancel,
  onClosed,
}: Props) {
  return (
    <Modal
      isVisible={isVisible}
      isBusy={pending}
      onBackdropPress={onCancel}
      onSwipeComplete={onCancel}
      onClosed={onClosed}
      accessibilityLabel="Confirmation"
    >
      <Text size="title" accessibilityRole="header" style={styles.heading}>
        Confirmation
      </Text>
      <Text size="heading" style={styles.text}>
        {text}
      </Text>
      <Button size="large" loading={pending} onPress={onConfirm} style={styles.button}>
        Confirm
      </Button>
      <Button
        isWayOut
        transparent
        size="large"
        onPress={onCancel}
        style={styles.button}
        placeholderStyle={styles.cancelLabel}
      >
        Cancel
      </Button>
    </Modal>
  );
}

const styles = StyleSheet.create({
  heading: { fontWeight: '600', textAlign: 'center', color: COLOR_PRIMARY },
  text: {
    marginTop: 16,
    marginBottom: 24,
    textAlign: 'center',
    color: '#303030',
  },
  button: { borderRadius: 25 },
  cancelLabel: { color: '#B8B8B8' },
});
