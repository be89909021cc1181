import { ArrowLeftIcon } from 'phosphor-react-native/src/icons/ArrowLeft';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { Text } from '@/components/Text';
import { COLOR_BLACK_800, FONT } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { RequestFailure } from '@/core/requests/failures';
import { useSubmit } from '@/core/requests/useSubmit';
import { useAppDispatch } from '@/core/store';
import { toE164 } from './phoneNumber';
import { phoneStepStyles } from './phoneStepStyles';
import { requestCode } from './requestCode';
import { useStepEnd } from './useStepEnd';
import { useTellBusy, type TellBusy } from './useTellBusy';
import { useTimeout } from './useTimeout';
import { VERIFICATION_CODE_LENGTH, VERIFICATION_CODE_RESEND_TIMEOUT } from './verificationCode';
import { VerificationCodeInput } from './VerificationCodeInput';
import { verifyPhone } from './verifyPhone';

type Props = {
  unverifiedPhoneNumber: string;
  onSuccess: () => void;
  onReturnToPreviousStep: () => void;
  onBusy?: TellBusy;
};

/** The second step: the code from the text message. */
export function PhoneNumberVerification({
  unverifiedPhoneNumber,
  onSuccess,
  onReturnToPreviousStep,
  onBusy,
}: Props) {
  const phoneNumber = toE164(unverifiedPhoneNumber) ?? unverifiedPhoneNumber;
  const dispatch = useAppDispatch();
  const [code, setCode] = useState('');
  /** The server counts wrong tries: the same one isn't sent again. */
  const [refused, setRefused] = useState('');
  const { error, setError, tellDone, tellFailure } = useStepEnd();
  const [canResendVerificationCode, setCanResendVerificationCode] = useState(false);
  const resendTimer = useTimeout(
    () => setCanResendVerificationCode(true),
    VERIFICATION_CODE_RESEND_TIMEOUT,
  );

  const verification = useSubmit(async () => {
    setError('');
    await dispatch(verifyPhone(phoneNumber, code)).then(
      () => {
        tellDone('Phone Number was successfully verified');
        onSuccess();
      },
      (failure) => {
        if (failure instanceof RequestFailure && failure.outcome === 'refused') setRefused(code);
        tellFailure(failure);
      },
    );
  });
  useTellBusy(verification.isSubmitting, onBusy);

  const resending = useSubmit(async () => {
    setError('');
    await requestCode(phoneNumber).then(() => {
      setCanResendVerificationCode(false);
      resendTimer.reset();
    }, tellFailure);
  });

  const isReady = code.length === VERIFICATION_CODE_LENGTH && (error === '' || code !== refused);

  return (
    <>
      <Touchable
        // The answer would lead on from the wrong step.
        disabled={verification.isSubmitting}
        onPress={onReturnToPreviousStep}
        style={styles.back}
      >
        <ArrowLeftIcon size={20} color={COLOR_BLACK_800} />
        <Text style={styles.backText}>Edit Phone Number</Text>
      </Touchable>
      <Text accessibilityRole="header" style={phoneStepStyles.title}>
        Verify your phone number
      </Text>
      <Text style={phoneStepStyles.text}>
        Please enter the 6-digit code sent to your phone number:{'\n'}
        <Text style={styles.phoneNumber}>{unverifiedPhoneNumber}</Text>
      </Text>
      <VerificationCodeInput
        value={code}
        length={VERIFICATION_CODE_LENGTH}
        onChangeText={(text) => {
          setError('');
          setCode(text);
        }}
        onSubmitEditing={isReady ? verification.submit : undefined}
        editable={!verification.isSubmitting}
        error={error}
        canResendVerificationCode={canResendVerificationCode}
        onVerificationCodeResend={resending.submit}
        style={phoneStepStyles.field}
      />
      <Button
        size="large"
        disabled={!isReady}
        loading={verification.isSubmitting}
        onPress={verification.submit}
      >
        Verify Phone Number
      </Button>
    </>
  );
}

const styles = StyleSheet.create({
  back: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44, marginTop: -12 },
  backText: { color: COLOR_BLACK_800, fontSize: 15 },
  phoneNumber: { color: COLOR_BLACK_800, fontFamily: FONT.bold, fontWeight: 'bold' },
});
