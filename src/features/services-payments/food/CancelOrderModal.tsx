import { StyleSheet } from 'react-native';
import { Modal } from '@/components/dialogs/Modal';
import { Text } from '@/components/Text';
import { OrderActions } from './OrderActions';

type Props = { isVisible: boolean; onConfirm: () => void; onCancel: () => void };

const QUESTION = 'Are you sure you want to cancel your order?';

export const CancelOrderModal = ({ isVisible, onConfirm, onCancel }: Props) => (
  <Modal
    isVisible={isVisible}
    onBackdropPress={onCancel}
    onSwipeComplete={onCancel}
    accessibilityLabel={QUESTION}
    contentContainerStyle={styles.card}
  >
    <Text size="heading" style={styles.question}>
      {QUESTION}
    </Text>
    <OrderActions
      primaryText="Cancel the order"
      secondaryText="Return to the order screen"
      onConfirm={onConfirm}
      onCancel={onCancel}
    />
  </Modal>
);

const styles = StyleSheet.create({
  card: { gap: 24, padding: 20 },
  question: { textAlign: 'center' },
});
