import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { Modal } from '@/components/dialogs/Modal';
import { Text } from '@/components/Text';
import { showMessage } from '@/core/flashMessage';
import { calendar } from '@/platform/calendar';

type Props = {
  isVisible: boolean;
  onClose: () => void;
  /** Runs once when the notice has gone. */
  onClosed?: () => void;
};

export function CalendarPermissionModal({ isVisible, onClose, onClosed }: Props) {
  const openSettings = async () => {
    try {
      await calendar.openSettings();
    } catch (failure) {
      console.error('Error: ', failure);
      showMessage({ type: 'warning', message: 'Unable to open settings' });
    }
  };

  return (
    <Modal
      isVisible={isVisible}
      swipeDirection={null}
      onClosed={onClosed}
      accessibilityLabel="Permission needed"
      contentContainerStyle={styles.card}
    >
      <Text size="heading" accessibilityRole="header" style={styles.title}>
        Permission needed
      </Text>
      <Text style={styles.text}>
        Calendar permission is required. Please grant full access in your device settings.
      </Text>
      <Button style={styles.button} onPress={() => void openSettings()}>
        Go to Settings
      </Button>
      <Button transparent style={styles.button} onPress={onClose}>
        Cancel
      </Button>
    </Modal>
  );
}

const styles = StyleSheet.create({
  card: { padding: 20, gap: 12 },
  title: { fontWeight: 'bold', textAlign: 'center' },
  text: { textAlign: 'center' },
  button: { width: '100%' },
});
