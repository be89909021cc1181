import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { Modal } from '@/components/dialogs/Modal';
import { Text } from '@/components/Text';
import { COLOR_BLACK_800, COLOR_GREY_500, SPACE } from '@/components/theme/tokens';

type Props = { isVisible: boolean; isBusy: boolean; onClose: () => void; onConfirm: () => void };

export const DeleteModal = ({ isVisible, isBusy, onClose, onConfirm }: Props) => (
  <Modal
    isVisible={isVisible}
    isBusy={isBusy}
    onBackdropPress={onClose}
    onSwipeComplete={onClose}
    accessibilityLabel="Delete packages"
    contentContainerStyle={styles.card}
  >
    <Text size="heading" style={styles.text}>
      Are you sure that you want to delete these packages ?
    </Text>
    <View style={styles.buttons}>
      <Button danger size="medium" loading={isBusy} style={styles.button} onPress={onConfirm}>
        OK
      </Button>
      <Button
        isWayOut
        size="medium"
        style={[styles.button, styles.grey]}
        placeholderStyle={styles.greyText}
        onPress={onClose}
      >
        Cancel
      </Button>
    </View>
  </Modal>
);

const styles = StyleSheet.create({
  card: { gap: 20 },
  text: { textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: SPACE.medium },
  button: { flex: 1 },
  grey: { backgroundColor: COLOR_GREY_500 },
  greyText: { color: COLOR_BLACK_800 },
});
