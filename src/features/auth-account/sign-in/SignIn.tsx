/*
 * Takes an address, asks for the status of its account and either goes on to the password step or
 * says under the field why it can't. The form's submit starts the check, and its outcome arrives
 * in onAnswer or onFailure, not in the submit itself. All reasons share one status, which is
 * cleared when the address changes, when an account is found and when the person leaves for the
 * registration.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { FormField } from '@/components/forms/FormField';
import { Link } from '@/components/Link';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, COLOR_BLACK_800 } from '@/components/theme/tokens';
import { config } from '@/core/config';
import { email } from '@/core/forms/rules';
import { useForm } from '@/core/forms/useForm';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { failureText } from '@/core/requests/failures';
import { getUserStatus } from '@/core/session/api';
import { EntryForm } from '../EntryForm';
import { EMAIL } from '../fieldProps';
import { useCheck } from '../useCheck';

/**
 * This step uses the email rule, while the recovery forms use emailAddress, so a change to one
 * need not reach the other.
 */
const schema = { email };

/** Nothing, one of the two reasons why an address can't go on, or the text of a failed check. */
type Status = '' | 'notFound' | 'deactivated' | (string & {});

/** The first step: is there an account for this address, and may it be used? */
export function SignIn({ navigation }: ScreenProps<'SignIn'>) {
  const [status, setStatus] = useState<Status>('');
  const refuse = (reason: Status) => {
    setStatus(reason);
    // It would hide the reason.
    Keyboard.dismiss();
  };

  const { check, forget } = useCheck({
    ask: getUserStatus,
    // The address comes with the answer and is not read from the form, whose field may hold
    // something else by now. Not found goes before deactivated, as it does in the recovery form.
    onAnswer: ({ data: { isNotFound, isDeactivated } }, email) => {
      if (isNotFound) return refuse('notFound');
      if (isDeactivated) return refuse('deactivated');
      // Without this an earlier reason would still stand under the field after a step back from
      // the password.
      setStatus('');
      navigation.navigate(SCREEN_NAMES.AUTH_SIGN_IN_PASS_STEP, { email });
    },
    // The text of a failure goes into the same status as the two reasons, so it appears in the
    // same place and goes away by the same edits.
    onFailure: (failure) => {
      const text = failureText(failure);
      console.warn('Error checking user status:', text);
      refuse(text);
    },
  });
  const form = useForm({
    initialValues: { email: '' },
    schema,
    checksOnBlur: false,
    draft: null,
    // Both the running check and the shown reason belong to the address before the edit, so both
    // are dropped.
    onChange: () => {
      forget();
      setStatus('');
    },
    // Not waited for: another address can be sent at once.
    onSubmit: async ({ email }) => void check(email),
  });

  const openSignUp = () => {
    // The address may have an account by the time of the return.
    setStatus('');
    navigation.navigate(SCREEN_NAMES.AUTH_SIGN_UP_COMMUNITY_CODE);
  };

  // The form's own error comes before the status; textOf is asked only when there is none. The way
  // to the registration is offered for an unknown address alone, not for a deactivated account or
  // a failed check.
  return (
    <EntryForm title="Enter your email to get started" form={form} buttonText="Next">
      <FormField
        {...EMAIL}
        form={form}
        name="email"
        sends
        accessibilityLabel="Email"
        isDisabled={false}
        error={form.shownError('email') ?? textOf(status)}
      />
      {status === 'notFound' && (
        <View style={styles.signUp}>
          <Text style={styles.signUpText}>Do you have a community code? </Text>
          <Link textStyle={styles.signUpLink} onPress={openSignUp}>
            Self Sign-up
          </Link>
        </View>
      )}
    </EntryForm>
  );
}

/**
 * Gives an element rather than a string for a deactivated account, because the support address in
 * it is underlined. An empty status and a failure's text pass through unchanged.
 */
function textOf(status: Status) {
  if (status === 'notFound') {
    return "Unfortunately, we don't have an account associated with this email. Please ensure you're using the email on file with your property management company.";
  }
  if (status === 'deactivated') {
    return (
      <>
        Your account has been deactivated. If you reside in another community, please contact us at{' '}
        <Text style={styles.supportEmail}>{config.SUPPORT_EMAIL}</Text> for assistance with the
        transfer.
      </>
    );
  }
  return status;
}

const styles = StyleSheet.create({
  supportEmail: { textDecorationLine: 'underline' },
  signUp: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', marginTop: 12 },
  signUpText: { color: COLOR_BLACK_500, fontSize: 13 },
  signUpLink: { color: COLOR_BLACK_800 },
});
