/*
 * Shows the address from the first step, takes the password and dispatches the sign-in with both.
 * The address can't be edited here: going back is the way to another one. A success is announced
 * by a message only, and this code does no navigation of its own after it.
 */
import { StyleSheet, View } from 'react-native';
import { FormField } from '@/components/forms/FormField';
import { Link } from '@/components/Link';
import { useKeepClear } from '@/components/overlay/keepClear';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, COLOR_GREY_200, COLOR_GREY_600, RADIUS } from '@/components/theme/tokens';
import { showMessage } from '@/core/flashMessage';
import { required } from '@/core/forms/rules';
import { useForm } from '@/core/forms/useForm';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { signIn } from '@/core/session/actions';
import { signInBody } from '@/core/session/signInBody';
import { useAppDispatch } from '@/core/store';
import { NOTIFICATIONS } from '@/core/utils/notifications';
import { EntryForm } from '../EntryForm';
import { CURRENT_PASSWORD } from '../fieldProps';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    SignInPassStep: { email: string };
  }
}

/**
 * Only an empty password is refused here. Whether it is the right one is left to the sign-in.
 */
const schema = { password: [required('Password is required')] };

/** The second step: the password. A successful sign-in replaces this whole stack with the app. */
export function SignInPassStep({ navigation, route }: ScreenProps<'SignInPassStep'>) {
  // Opened without parameters, the screen still has a string to show and to send.
  const email = route.params?.email ?? '';
  const dispatch = useAppDispatch();
  const form = useForm({
    initialValues: { password: '' },
    schema,
    checksOnBlur: false,
    draft: null,
    fallback: 'An error occurred during login',
    onSubmit: async ({ password }) => {
      // isFocused is handed over uncalled, so signIn learns whether this screen is in front at the
      // moment it asks, not at the moment of the submit.
      const isSignedIn = await dispatch(signIn(signInBody(email, password), navigation.isFocused));
      // A false result ends without a success message. A rejection never gets to this line and
      // goes on to the form.
      if (isSignedIn) showMessage({ type: 'success', message: NOTIFICATIONS.SIGN_IN_SUCCESS });
    },
  });

  // useKeepClear is a hook called within this JSX, so it has to run on each render: an early
  // return above it or a condition around it would break the order of hooks. Its ref spans the
  // field together with the link below. That link passes no address on, so the recovery form
  // starts out empty.
  return (
    <EntryForm
      title="Login to your account"
      form={form}
      buttonText="Login"
      onBack={navigation.goBack}
    >
      <View style={styles.address}>
        <Text size="caption" style={styles.grey}>
          You are signing in with the email:
        </Text>
        <Text size="large">{email}</Text>
      </View>
      <View ref={useKeepClear()}>
        <FormField
          {...CURRENT_PASSWORD}
          form={form}
          name="password"
          sends
          label="Password"
          placeholder="Enter Your Password"
        />
        <View style={styles.forgot}>
          <Link
            textStyle={[styles.grey, styles.forgotText]}
            onPress={() => navigation.navigate(SCREEN_NAMES.AUTH_FORGOT)}
          >
            Forgot password
          </Link>
        </View>
      </View>
    </EntryForm>
  );
}

const styles = StyleSheet.create({
  grey: { color: COLOR_BLACK_500 },
  address: {
    backgroundColor: COLOR_GREY_200,
    borderWidth: 1,
    borderColor: COLOR_GREY_600,
    borderRadius: RADIUS.small,
    padding: 12,
    marginBottom: 16,
    gap: 4,
  },
  forgot: { alignItems: 'flex-start', marginTop: 4 },
  forgotText: { fontSize: 14 },
});
