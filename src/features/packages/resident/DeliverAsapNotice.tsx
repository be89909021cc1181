import { CheckIcon } from 'phosphor-react-native/src/icons/Check';
import { useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Button } from '@/components/Button';
import { Modal } from '@/components/dialogs/Modal';
import { SignatureComponent } from '@/components/signature/SignatureComponent';
import type { SignaturePadHandle } from '@/components/signature/SignaturePad';
import { SteadyScrollView } from '@/components/SteadyScrollView';
import { Text } from '@/components/Text';
import { COLOR_GREEN_500 } from '@/components/theme/tokens';
import { useSubmit } from '@/core/requests/useSubmit';

const POINTS = [
  [
    'Door Drop-Off Only: ',
    'Your package will be delivered to your doorstep without the need for a signature. This means we will not be able to provide signed proof of delivery.',
  ],
  [
    'Security Reminder: ',
    'As there is no signature required, please consider the security of your package. Once delivered, it is your responsibility to retrieve it promptly.',
  ],
  [
    'No Scheduled Deliveries: ',
    'This option prioritizes speed over scheduling. The exact delivery time cannot be predetermined.',
  ],
  [
    'Review Your Choice: ',
    'If package security and signed delivery are important to you, consider choosing a different delivery method.',
  ],
];

type Props = {
  isVisible: boolean;
  /** Gets the signature as a data address. */
  confirmModal: (signature: string) => void;
  closeModal: () => void;
};

/** What a resident gives up for the fastest delivery, and signs for. */
export function DeliverAsapNotice({ isVisible, confirmModal, closeModal }: Props) {
  const { height } = useWindowDimensions();
  return (
    <Modal
      isVisible={isVisible}
      onBackdropPress={closeModal}
      swipeDirection={null}
      hasScrollableContent
      testID="deliverAsapNotice"
      accessibilityLabel="Deliver ASAP - Important Notice"
      contentContainerStyle={[styles.card, { maxHeight: height / 1.3 }]}
    >
      <Content confirmModal={confirmModal} closeModal={closeModal} />
    </Modal>
  );
}

/** It goes with the sheet, so that each opening asks for a new signature. */
function Content({ confirmModal, closeModal }: Omit<Props, 'isVisible'>) {
  const pad = useRef<SignaturePadHandle>(null);
  const [isSigned, setIsSigned] = useState(false);

  const { submit: confirm } = useSubmit(async () => {
    const signature = await pad.current?.read();
    if (!signature) return;
    confirmModal(signature);
    closeModal();
  });

  return (
    <>
      <SteadyScrollView testID="deliveryAsapNotice" contentContainerStyle={styles.content}>
        <Text size="heading" accessibilityRole="header" style={styles.bold}>
          Deliver ASAP - Important Notice
        </Text>
        <Text>
          By selecting the &quot;Deliver ASAP&quot; option, you&apos;re choosing the fastest
          delivery method. However, please note the following key points:
        </Text>
        {POINTS.map(([head, sentence]) => (
          <View key={head} style={styles.point}>
            <CheckIcon size={18} weight="bold" color={COLOR_GREEN_500} />
            <Text style={styles.sentence}>
              <Text style={styles.bold}>{head}</Text>
              {sentence}
            </Text>
          </View>
        ))}
        <SignatureComponent pad={pad} onChange={setIsSigned} />
      </SteadyScrollView>
      <Button size="medium" disabled={!isSigned} onPress={confirm}>
        Confirm
      </Button>
      <Button transparent size="medium" onPress={closeModal}>
        Cancel
      </Button>
    </>
  );
}

const styles = StyleSheet.create({
  card: { marginHorizontal: 0, gap: 8 },
  content: { gap: 12 },
  bold: { fontWeight: 'bold' },
  point: { flexDirection: 'row', gap: 8 },
  sentence: { flex: 1 },
});
