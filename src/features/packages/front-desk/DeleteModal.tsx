import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { Modal } from '@/components/dialogs/Modal';
import { Text } from '@/components/Text';
import { COLOR_BLACK_800, COLOR_GREY_500 } from '@/components/theme/tokens';

type Props = {
  isVisible: boolean;
  isDeleting: boolean;
  onConfirm: () => void;
  onCancel: () => void;
};

export const DeleteModal = ({ isVisible, isDeleting, onConfirm, onCancel }: Props) => (
  <Modal
    isVisible={isVisible}
    onBackdropPress={onCancel}
    onSwipeComplete={onCancel}
    accessibilityLabel="Delete packages"
    contentContainerStyle={styles.card}
  >
    <Text size="heading" style={styles.text}>
      Are you sure that you want to delete these packages ?
    </Text>
    <View style={styles.buttons}>
      <Button danger size="medium" loading={isDeleting} style={styles.button} onPress={onConfirm}>
        OK
      </Button>
      <Button
        size="medium"
        style={[styles.button, styles.grey]}
        placeholderStyle={styles.greyText}
        onPress={onCancel}
      >
        Cancel
      </Button>
    </View>
  </Modal>
);

const styles = StyleSheet.create({
  card: { gap: 20 },
  text: { textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
  grey: { backgroundColor: COLOR_GREY_500 },
  greyText: { color: COLOR_BLACK_800 },
});
