import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { FormField } from '@/components/forms/FormField';
import { FormPage } from '@/components/forms/FormPage';
import { SendButton } from '@/components/forms/SendButton';
import { useKeepClear } from '@/components/overlay/keepClear';
import { Text } from '@/components/Text';
import { COLOR_BLACK_800, FONT } from '@/components/theme/tokens';
import { hideMessage, showMessage } from '@/core/flashMessage';
import { useForm } from '@/core/forms/useForm';
import type { ScreenProps } from '@/core/navigation';
import { whenRefused } from '@/core/requests/failures';
import { useSubmit } from '@/core/requests/useSubmit';
import { useAppDispatch } from '@/core/store';
import { NOTIFICATIONS } from '@/core/utils/notifications';
import { isEmail } from '@/core/utils/validators';
import logoKeys from '@/Resources/Img/logoKeys.png';
import { EMAIL } from '../fieldProps';
import { FormBranding } from '../FormBranding';
import { FormPicture } from '../multi-login/FormPicture';
import { phoneStepStyles } from '../phone/phoneStepStyles';
import { codeMayCome } from '../phone/requestCode';
import { VERIFICATION_CODE_LENGTH } from '../phone/verificationCode';
import { VerificationCodeInput } from '../phone/VerificationCodeInput';
import { loginVisitorApp } from './api';
import { signInVisitor } from './signInVisitor';

const CODE_SENT = 'Your verification code was sent to your e-mail.';

/** A building's visitors have no password: they sign in with a code from an e-mail. */
export function VisitorsAppSignIn({ navigation }: ScreenProps<'SignIn'>) {
  const dispatch = useAppDispatch();
  const keepClear = useKeepClear();
  const [code, setCode] = useState('');
  const [isCodeSent, setIsCodeSent] = useState(false);

  const form = useForm({
    initialValues: { email: '' },
    // The server knows whom it expects, so "done" on the keyboard sends any text.
    schema: {},
    draft: null,
    async onSubmit({ email }) {
      hideMessage();
      const answer = await loginVisitorApp({ email })
        .catch(codeMayCome)
        .catch(whenRefused('User with this email is not found.'));
      if (!navigation.isFocused()) return;
      // Only the newest code counts, and a full field would take no other.
      setCode('');
      setIsCodeSent(true);
      if (answer) showMessage({ type: 'success', message: CODE_SENT });
    },
  });
  const { email } = form.values;

  const { submit: validateManually, isSubmitting: isVerifying } = useSubmit(async () => {
    hideMessage();
    const isSignedIn = await dispatch(signInVisitor(email, code, navigation.isFocused));
    if (isSignedIn) showMessage({ type: 'success', message: NOTIFICATIONS.SIGN_IN_SUCCESS });
  });

  const clearForm = () => {
    form.startFrom({ email: '' });
    setCode('');
    setIsCodeSent(false);
  };

  const loading = form.isSubmitting || isVerifying;

  if (!isCodeSent) {
    return (
      <FormPage
        contentStyle={styles.content}
        footer={
          <>
            <SendButton form={form} disabled={!isEmail(email)} loading={loading}>
              Sign In
            </SendButton>
            <FormBranding />
          </>
        }
      >
        <FormPicture source={logoKeys} label="Logo" style={styles.logo} />
        <View ref={keepClear}>
          <FormField
            form={form}
            name="email"
            sends
            label="Email"
            {...EMAIL}
            placeholder="Email"
            textContentType="emailAddress"
          />
        </View>
      </FormPage>
    );
  }

  return (
    <FormPage
      footer={
        <>
          <Button
            size="large"
            disabled={code.length !== VERIFICATION_CODE_LENGTH}
            loading={loading}
            onPress={validateManually}
          >
            Verify
          </Button>
          <Button
            transparent
            size="medium"
            indicatorColor={COLOR_BLACK_800}
            style={styles.back}
            loading={loading}
            onPress={clearForm}
          >
            Back
          </Button>
          <FormBranding />
        </>
      }
    >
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
        onSubmitEditing={validateManually}
        editable={!loading}
        canResendVerificationCode
        onVerificationCodeResend={loading ? undefined : form.handleSubmit}
        style={phoneStepStyles.field}
      />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  logo: { marginTop: 68, marginBottom: 24 },
  email: { color: COLOR_BLACK_800, fontFamily: FONT.bold, fontWeight: 'bold' },
  back: { marginTop: 4 },
});
