import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Modal } from '@/components/dialogs/Modal';
import { fromStored } from './phoneNumber';
import { PhoneNumberPrompt } from './PhoneNumberPrompt';
import { PhoneNumberVerification } from './PhoneNumberVerification';
import { PhoneNumberVerificationSuccess } from './PhoneNumberVerificationSuccess';
import { useCounter } from './useCounter';

type PhoneNumberModalProps = {
  /** As it is stored: digits without a "+". */
  phoneNumber?: number | string | null;
  isVisible: boolean;
  onClose: () => void;
  /** Takes the place of `onClose` once the number is verified. */
  onSuccess?: () => void;
  isSkipButtonVisible?: boolean;
};

/**
 * Has a phone number confirmed by a code that comes as a text message. It keeps its step while it is
 * mounted, also when it is hidden in between.
 */
export function PhoneNumberModal({
  phoneNumber,
  isVisible,
  onClose,
  onSuccess,
  isSkipButtonVisible = true,
}: PhoneNumberModalProps) {
  const [isBusy, setIsBusy] = useState(false);
  const { count: step, increment, decrement } = useCounter();
  const [unverifiedPhoneNumber, setUnverifiedPhoneNumber] = useState(() => fromStored(phoneNumber));

  return (
    <Modal
      isVisible={isVisible}
      isBusy={isBusy}
      onBackdropPress={onClose}
      onSwipeComplete={onClose}
      isDocked
      accessibilityLabel="Phone number verification"
      contentContainerStyle={styles.sheet}
    >
      {step === 0 && (
        <PhoneNumberPrompt
          unverifiedPhoneNumber={unverifiedPhoneNumber}
          isSkipButtonVisible={isSkipButtonVisible}
          onBusy={setIsBusy}
          onSkip={onClose}
          onSuccess={(text) => {
            setUnverifiedPhoneNumber(text);
            increment();
          }}
        />
      )}
      {step === 1 && (
        <PhoneNumberVerification
          unverifiedPhoneNumber={unverifiedPhoneNumber}
          onReturnToPreviousStep={decrement}
          onBusy={setIsBusy}
          onSuccess={increment}
        />
      )}
      {step === 2 && (
        <PhoneNumberVerificationSuccess onPhoneVerificationFinish={onSuccess ?? onClose} />
      )}
    </Modal>
  );
}

const styles = StyleSheet.create({ sheet: { padding: 16 } });
