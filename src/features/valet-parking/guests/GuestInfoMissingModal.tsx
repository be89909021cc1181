import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { Modal } from '@/components/dialogs/Modal';
import { Text } from '@/components/Text';
import { SPACE } from '@/components/theme/tokens';

const TITLE = 'Guest information is missing';

type Props = { isVisible: boolean; onClose: () => void };

/** Whoever parks on somebody's balance is known by phone and plate. */
export const GuestInfoMissingModal = ({ isVisible, onClose }: Props) => (
  <Modal
    isVisible={isVisible}
    onBackdropPress={onClose}
    onSwipeComplete={onClose}
    accessibilityLabel={TITLE}
    contentContainerStyle={styles.card}
  >
    <Text size="heading" accessibilityRole="header" style={styles.title}>
      {TITLE}
    </Text>
    <Text size="large" style={styles.text}>
      To share parking balance, please add the guest’s phone number and vehicle details in “
      <Text style={styles.title}>Edit Parking Info</Text>”.
    </Text>
    <Button size="medium" onPress={onClose}>
      Close
    </Button>
  </Modal>
);

const styles = StyleSheet.create({
  card: { gap: SPACE.large },
  title: { fontWeight: '600' },
  text: { textAlign: 'left' },
});
