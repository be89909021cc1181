import { CameraIcon } from 'phosphor-react-native/src/icons/Camera';
import { SignatureIcon } from 'phosphor-react-native/src/icons/Signature';
import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { Modal } from '@/components/dialogs/Modal';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE } from '@/components/theme/tokens';
import type { ProofKind } from './SignOutPackages';

type Props = {
  isVisible: boolean;
  onClose: () => void;
  /** Runs when the sheet has gone. */
  onChoose: (mode: ProofKind) => void;
};

/** Asks how a pick-up is to be confirmed. */
export function SignOutModal({ isVisible, onClose, onChoose }: Props) {
  const chosen = useRef<ProofKind>(undefined);

  const choose = (mode: ProofKind) => {
    chosen.current = mode;
    onClose();
  };
  const handOver = () => {
    const mode = chosen.current;
    chosen.current = undefined;
    if (mode) onChoose(mode);
  };

  return (
    <Modal
      isVisible={isVisible}
      onBackdropPress={onClose}
      onSwipeComplete={onClose}
      onClosed={handOver}
      accessibilityLabel="Confirm package pickup"
      contentContainerStyle={styles.card}
    >
      <Text size="heading" accessibilityRole="header" style={styles.title}>
        How would you like to confirm package pickup?
      </Text>
      <Text style={styles.text}>Choose your preferred method to verify this delivery.</Text>
      <Button size="medium" style={styles.button} onPress={() => choose('image')}>
        <CameraIcon size={20} color={COLOR_BASE_WHITE} />
        Take Photo
      </Button>
      <Button size="medium" style={styles.button} onPress={() => choose('signature')}>
        <SignatureIcon size={20} color={COLOR_BASE_WHITE} />
        Get Signature
      </Button>
      <Button light size="medium" onPress={onClose}>
        Close
      </Button>
    </Modal>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12 },
  title: { fontWeight: 'bold', textAlign: 'center' },
  text: { marginBottom: 4, textAlign: 'center' },
  button: { gap: 8 },
});
