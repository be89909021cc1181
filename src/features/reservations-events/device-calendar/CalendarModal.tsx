import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { Modal } from '@/components/dialogs/Modal';
import { Text } from '@/components/Text';

const QUESTION = 'Would you like to add the event to your calendar?';

type Props = {
  isVisible: boolean;
  onClose: () => void;
  addToCalendar: () => void;
  /** Runs once when the question has gone. On an iPhone the calendar would open beneath it. */
  onClosed?: () => void;
};

export const CalendarModal = ({ isVisible, onClose, addToCalendar, onClosed }: Props) => (
  <Modal
    isVisible={isVisible}
    swipeDirection={null}
    onClosed={onClosed}
    accessibilityLabel={QUESTION}
    contentContainerStyle={styles.card}
  >
    <Text size="heading" style={styles.question}>
      {QUESTION}
    </Text>
    <Button style={styles.button} onPress={addToCalendar}>
      Add to calendar
    </Button>
    <Button transparent style={styles.button} onPress={onClose}>
      Close
    </Button>
  </Modal>
);

const styles = StyleSheet.create({
  card: { padding: 20, gap: 12 },
  question: { fontWeight: 'bold', textAlign: 'center' },
  button: { width: '100%' },
});
