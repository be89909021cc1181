import { useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSubmit } from '@/core/requests/useSubmit';
import { Button } from '../Button';
import { LeaveQuestion } from '../dialogs/LeaveQuestion';
import { Modal } from '../dialogs/Modal';
import { Text } from '../Text';
import { COLOR_RED_500, COLOR_TRANSPARENT } from '../theme/tokens';
import { SignaturePad, type SignaturePadHandle } from './SignaturePad';

type Props = {
  isVisible: boolean;
  modalHeader?: ReactNode;
  /** Gets the signature as a data address. The caller hides the dialog. */
  signOutPackage: (signature: string) => void;
  closeModal: () => void;
};

/** Asks for a signature. Whoever leaves the page with a drawn one is asked. */
export function SignatureModal({ isVisible, ...content }: Props) {
  const [isDrawn, setIsDrawn] = useState(false);
  if (!isVisible && isDrawn) setIsDrawn(false);

  return (
    <>
      <Modal
        isVisible={isVisible}
        onBackdropPress={content.closeModal}
        swipeDirection={null}
        accessibilityLabel="Signature"
        testID="signatureModal"
      >
        <Content {...content} onDraw={setIsDrawn} />
      </Modal>
      {isDrawn && <LeaveQuestion isUnsaved />}
    </>
  );
}

type ContentProps = Omit<Props, 'isVisible'> & { onDraw: (isDrawn: boolean) => void };

function Content({ modalHeader, signOutPackage, closeModal, onDraw }: ContentProps) {
  const pad = useRef<SignaturePadHandle>(null);
  const [isMissing, setIsMissing] = useState(false);

  const clear = () => {
    pad.current?.clear();
    onDraw(false);
  };
  const { submit: confirm } = useSubmit(async () => {
    const signature = await pad.current?.read();
    if (!signature) return setIsMissing(true);
    // Emptied, it can't be handed over twice.
    clear();
    signOutPackage(signature);
  });

  return (
    <>
      {typeof modalHeader === 'string' ? <Text size="large">{modalHeader}</Text> : modalHeader}
      <View style={[signatureStyles.signatureContainer, isMissing && styles.missing]}>
        <SignaturePad ref={pad} onStrokeEnd={() => onDraw(true)} />
      </View>
      {isMissing && (
        <Text accessibilityRole="alert" style={styles.warning}>
          Please sign in above
        </Text>
      )}
      <Button bordered primary={false} style={signatureStyles.clearButton} onPress={clear}>
        Clear Signature
      </Button>
      <Button size="medium" onPress={() => void confirm()}>
        Confirm
      </Button>
      <Button transparent size="medium" onPress={closeModal}>
        Cancel
      </Button>
    </>
  );
}

/** Also of the pads that stand in a page. */
export const signatureStyles = StyleSheet.create({
  signatureContainer: {
    width: '100%',
    height: 200,
    marginTop: 15,
    borderWidth: 1,
    borderColor: COLOR_TRANSPARENT,
    overflow: 'hidden',
  },
  clearButton: { width: '100%', marginVertical: 10 },
  infoText: { fontSize: 18, color: '#646465' },
});

const styles = StyleSheet.create({
  missing: { borderColor: COLOR_RED_500 },
  warning: { marginTop: 10, color: COLOR_RED_500, textAlign: 'center' },
});
