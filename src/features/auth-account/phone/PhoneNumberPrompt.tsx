import { useState } from 'react';
import { Button } from '@/components/Button';
import { Text } from '@/components/Text';
import { useSubmit } from '@/core/requests/useSubmit';
import { formatPhoneNumber, toE164 } from './phoneNumber';
import { PhoneNumberInput } from './PhoneNumberInput';
import { phoneStepStyles as styles } from './phoneStepStyles';
import { requestCode } from './requestCode';
import { useStepEnd } from './useStepEnd';
import { useTellBusy, type TellBusy } from './useTellBusy';

type Props = {
  unverifiedPhoneNumber: string;
  /** A code is on its way to this number. */
  onSuccess: (phoneNumber: string) => void;
  onSkip: () => void;
  isSkipButtonVisible: boolean;
  onBusy?: TellBusy;
};

/** The first step: which number? */
export function PhoneNumberPrompt({
  unverifiedPhoneNumber,
  onSuccess,
  onSkip,
  isSkipButtonVisible,
  onBusy,
}: Props) {
  const [phoneNumber, setPhoneNumber] = useState(unverifiedPhoneNumber);
  const [isInvalid, setIsInvalid] = useState(false);
  const { error, setError, tellDone, tellFailure } = useStepEnd();

  const { submit, isSubmitting } = useSubmit(async () => {
    const complete = toE164(phoneNumber);
    setIsInvalid(!complete);
    if (!complete) return setError('Please enter a valid phone number');
    setError('');
    await requestCode(complete).then(() => {
      tellDone('We have sent you a verification code.');
      onSuccess(phoneNumber);
    }, tellFailure);
  });
  useTellBusy(isSubmitting, onBusy);

  return (
    <>
      <Text accessibilityRole="header" style={styles.title}>
        We are missing important{'\n'}information
      </Text>
      <Text style={styles.text}>Please complete your data</Text>
      <PhoneNumberInput
        value={phoneNumber}
        onChangeText={(text) => {
          setError('');
          setIsInvalid(false);
          setPhoneNumber(formatPhoneNumber(text));
        }}
        editable={!isSubmitting}
        isInvalid={isInvalid}
        error={error}
        placeholder="+1 999 999 9999"
        style={styles.field}
      />
      <Button size="large" disabled={isInvalid} loading={isSubmitting} onPress={submit}>
        Send Verification Code
      </Button>
      {isSkipButtonVisible && (
        <Button isWayOut transparent size="large" onPress={onSkip}>
          Skip
        </Button>
      )}
    </>
  );
}
