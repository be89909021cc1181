import { useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { Input } from '@/components/Input';
import { Link } from '@/components/Link';
import { ScrollViewFooter } from '@/components/ScrollViewFooter';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, COLOR_BLACK_800, ERROR_COLOR } from '@/components/theme/tokens';
import { config } from '@/core/config';
import { email } from '@/core/forms/rules';
import { useForm } from '@/core/forms/useForm';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { textOf } from '@/core/requests/failures';
import { getUserStatus } from '@/core/session/api';
import { NOTIFICATIONS } from '@/core/utils/notifications';
import { FormBranding } from '../FormBranding';
import { FormTitle } from '../FormTitle';
import { FormScrollView } from './FormScrollView';

const schema = { email };

/** Nothing, one of the two reasons why an address can't go on, or the text of a failed check. */
type Status = '' | 'notFound' | 'deactivated' | (string & {});

async function getStatus(email: string): Promise<Status> {
  try {
    const { data } = await getUserStatus(email);
    if (data.isNotFound) return 'notFound';
    return data.isDeactivated ? 'deactivated' : '';
  } catch (failure) {
    console.warn('Error checking user status:');
    return textOf(failure) || NOTIFICATIONS.WARNING;
  }
}

/** The first step: is there an account for this address, and may it be used? */
export function SignIn({ navigation }: ScreenProps<'SignIn'>) {
  const [status, setStatus] = useState<Status>('');
  /** The address that is being checked. The answer counts only while it stands in the field. */
  const checked = useRef('');
  const form = useForm({
    initialValues: { email: '' },
    schema,
    // Not waited for: another address can be sent at once.
    onSubmit: async ({ email }) => void handleCheckEmail(email),
  });
  const error = form.shownError('email');

  async function handleCheckEmail(email: string) {
    if (checked.current === email) return;
    checked.current = email;
    const found = await getStatus(email);
    if (checked.current !== email) return;
    checked.current = '';
    if (!navigation.isFocused()) return;
    setStatus(found);
    // The keyboard would hide the message.
    if (found) Keyboard.dismiss();
    else navigation.navigate(SCREEN_NAMES.AUTH_SIGN_IN_PASS_STEP, { email });
  }

  return (
    <FormScrollView
      footer={
        <ScrollViewFooter>
          <Button style={styles.next} onPress={form.handleSubmit}>
            Next
          </Button>
          <FormBranding />
        </ScrollViewFooter>
      }
    >
      <FormTitle style={styles.title}>Enter your email to get started</FormTitle>
      <Input
        testID="email"
        accessibilityLabel="Email"
        placeholder="name@example.com"
        value={form.values.email}
        onChangeText={(text) => {
          checked.current = '';
          setStatus('');
          form.setFieldValue('email', text);
        }}
        onSubmitEditing={form.handleSubmit}
        invalid={Boolean(error || status)}
        hint={error}
        autoComplete="email"
        autoCorrect={false}
        autoCapitalize="none"
        inputMode="email"
        textContentType="username"
      />
      <StatusMessage
        status={status}
        onSignUp={() => {
          // The address may have an account by the time of the return.
          setStatus('');
          navigation.navigate(SCREEN_NAMES.AUTH_SIGN_UP_COMMUNITY_CODE);
        }}
      />
    </FormScrollView>
  );
}

function StatusMessage({ status, onSignUp }: { status: Status; onSignUp: () => void }) {
  if (status === 'notFound') {
    return (
      <View accessibilityLiveRegion="polite">
        <Text style={styles.status}>
          Unfortunately, we don&apos;t have an account associated with this email. Please ensure
          you&apos;re using the email on file with your property management company.
        </Text>
        <View style={styles.signUp}>
          <Text style={styles.signUpText}>Do you have a community code? </Text>
          <Link textStyle={styles.signUpLink} onPress={onSignUp}>
            Self Sign-up
          </Link>
        </View>
      </View>
    );
  }
  if (status === 'deactivated') {
    return (
      <Text accessibilityLiveRegion="polite" style={styles.status}>
        Your account has been deactivated. If you reside in another community, please contact us at{' '}
        <Text style={styles.supportEmail}>{config.SUPPORT_EMAIL}</Text> for assistance with the
        transfer.
      </Text>
    );
  }
  return status ? (
    <Text accessibilityLiveRegion="polite" style={styles.status}>
      {status}
    </Text>
  ) : null;
}

const styles = StyleSheet.create({
  title: { marginTop: 8 },
  status: { color: ERROR_COLOR, fontSize: 13, lineHeight: 18, marginTop: 8 },
  supportEmail: { textDecorationLine: 'underline' },
  signUp: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', marginTop: 12 },
  signUpText: { color: COLOR_BLACK_500, fontSize: 13 },
  signUpLink: { color: COLOR_BLACK_800 },
  next: { height: 50, marginBottom: 12 },
});
