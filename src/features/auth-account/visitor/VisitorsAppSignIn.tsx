import { useState } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { Branding } from '@/components/Branding';
import { Button } from '@/components/Button';
import { Input } from '@/components/Input';
import { Text } from '@/components/Text';
import { COLOR_BLACK_800, FONT } from '@/components/theme/tokens';
import { hideMessage, showMessage } from '@/core/flashMessage';
import type { ScreenProps } from '@/core/navigation';
import { useSubmit } from '@/core/requests/useSubmit';
import { useAppDispatch } from '@/core/store';
import { NOTIFICATIONS } from '@/core/utils/notifications';
import { isEmail } from '@/core/utils/validators';
import logoKeys from '@/Resources/Img/logoKeys.png';
import { FormPicture } from '../multi-login/FormPicture';
import { phoneStepStyles } from '../phone/phoneStepStyles';
import { VERIFICATION_CODE_LENGTH } from '../phone/verificationCode';
import { VerificationCodeInput } from '../phone/VerificationCodeInput';
import { FormScrollView } from '../sign-in/FormScrollView';
import { loginVisitorApp } from './api';
import { signInVisitor } from './signInVisitor';

// Android pushes what is pinned to the bottom up above the keyboard.
const isFootPinned = Platform.OS !== 'android';

/** A building's visitors have no password: they sign in with a code from an e-mail. */
export function VisitorsAppSignIn({ navigation }: ScreenProps<'SignIn'>) {
  const dispatch = useAppDispatch();
  const [email, setEmail] = useState('');
  const [code, setCode] = useState('');
  const [isCodeSent, setIsCodeSent] = useState(false);

  const { submit: submitEmail, isSubmitting: isSending } = useSubmit(async () => {
    hideMessage();
    try {
      await loginVisitorApp({ email });
    } catch {
      if (!navigation.isFocused()) return;
      throw new Error('User with this email is not found.');
    }
    if (!navigation.isFocused()) return;
    // Only the newest code counts, and a full field would take no other.
    setCode('');
    setIsCodeSent(true);
    showMessage({ type: 'success', message: 'Your verification code was sent to your e-mail.' });
  });

  const { submit: validateManually, isSubmitting: isVerifying } = useSubmit(async () => {
    hideMessage();
    const isSignedIn = await dispatch(signInVisitor(email, code, navigation.isFocused));
    if (isSignedIn) showMessage({ type: 'success', message: NOTIFICATIONS.SIGN_IN_SUCCESS });
  });

  const clearForm = () => {
    setEmail('');
    setCode('');
    setIsCodeSent(false);
  };

  const loading = isSending || isVerifying;

  return (
    <FormScrollView footer={isFootPinned && <Branding />}>
      {isCodeSent ? (
        <>
          <Text accessibilityRole="header" style={phoneStepStyles.title}>
            Verify your account
          </Text>
          <Text style={phoneStepStyles.text}>
            Please enter the 6-digit code sent to your email address:{' '}
            <Text style={styles.email}>{email}</Text>
          </Text>
          <VerificationCodeInput
            label="6-digit Code"
            value={code}
            length={VERIFICATION_CODE_LENGTH}
            onChangeText={setCode}
            editable={!loading}
            canResendVerificationCode
            onVerificationCodeResend={loading ? undefined : submitEmail}
            style={phoneStepStyles.field}
          />
          <Button
            style={phoneStepStyles.button}
            disabled={code.length !== VERIFICATION_CODE_LENGTH}
            loading={loading}
            onPress={validateManually}
          >
            Verify
          </Button>
          <Button
            transparent
            indicatorColor={COLOR_BLACK_800}
            style={styles.back}
            loading={loading}
            onPress={clearForm}
          >
            Back
          </Button>
        </>
      ) : (
        <>
          <FormPicture source={logoKeys} label="Logo" style={styles.logo} />
          <Input
            testID="email"
            label="Email"
            placeholder="Email"
            value={email}
            onChangeText={setEmail}
            onSubmitEditing={submitEmail}
            isDisabled={loading}
            autoComplete="email"
            autoCorrect={false}
            autoCapitalize="none"
            inputMode="email"
            textContentType="emailAddress"
            returnKeyType="done"
          />
          <Button
            style={phoneStepStyles.button}
            disabled={!isEmail(email)}
            loading={loading}
            onPress={submitEmail}
          >
            Sign In
          </Button>
        </>
      )}
      {!isFootPinned && <Branding />}
    </FormScrollView>
  );
}

const styles = StyleSheet.create({
  logo: { marginTop: 68, marginBottom: 24 },
  email: { color: COLOR_BLACK_800, fontFamily: FONT.bold, fontWeight: 'bold' },
  back: { height: 50, marginTop: 12 },
});
