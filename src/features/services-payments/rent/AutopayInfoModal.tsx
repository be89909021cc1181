import { WarningDiamondIcon } from 'phosphor-react-native/src/icons/WarningDiamond';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { Modal } from '@/components/dialogs/Modal';
import { Text } from '@/components/Text';
import { COLOR_BLACK_600, COLOR_PRIMARY } from '@/components/theme/tokens';

type Props = {
  isVisible: boolean;
  dayOfTheMonth: number;
  onConfirm: () => void;
  onCancel: () => void;
};

/** Somebody who pays automatically is about to pay by hand. */
export const AutopayInfoModal = ({ isVisible, dayOfTheMonth, onConfirm, onCancel }: Props) => (
  <Modal
    isVisible={isVisible}
    onBackdropPress={onCancel}
    onSwipeComplete={onCancel}
    accessibilityLabel="Autopay is active"
    contentContainerStyle={styles.card}
  >
    <WarningDiamondIcon size={48} color={COLOR_PRIMARY} />
    <Text accessibilityRole="header" size="heading" style={styles.title}>
      Autopay is active
    </Text>
    <Text size="large" style={styles.text}>
      {`Your payments are set to be processed automatically on ${dayOfTheMonth} day of the month. If you continue, your payment will be processed immediately.`}
    </Text>
    <Button size="large" style={styles.button} onPress={onConfirm}>
      Pay now
    </Button>
    <Button transparent size="medium" style={styles.button} onPress={onCancel}>
      Cancel
    </Button>
  </Modal>
);

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 12 },
  title: { fontWeight: '600' },
  text: { marginBottom: 8, textAlign: 'center', color: COLOR_BLACK_600 },
  button: { alignSelf: 'stretch' },
});
