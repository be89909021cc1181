import { CaretLeftIcon } from 'phosphor-react-native/src/icons/CaretLeft';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { Input } from '@/components/Input';
import { Link } from '@/components/Link';
import { ScrollViewFooter } from '@/components/ScrollViewFooter';
import { Text } from '@/components/Text';
import {
  COLOR_BLACK_500,
  COLOR_BLACK_800,
  COLOR_GREY_200,
  COLOR_GREY_300,
  COLOR_GREY_600,
} from '@/components/theme/tokens';
import { showMessage } from '@/core/flashMessage';
import { required } from '@/core/forms/rules';
import { useForm } from '@/core/forms/useForm';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { signIn } from '@/core/session/actions';
import { useAppDispatch } from '@/core/store';
import { NOTIFICATIONS } from '@/core/utils/notifications';
import { FormBranding } from '../FormBranding';
import { FormTitle } from '../FormTitle';
import { CURRENT_PASSWORD } from '../passwordProps';
import { FormScrollView } from './FormScrollView';
import { signInBody } from './signInBody';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    SignInPassStep: { email: string };
  }
}

const schema = { password: [required('Password is required')] };

/** The second step: the password. A successful sign-in replaces this whole stack with the app. */
export function SignInPassStep({ navigation, route }: ScreenProps<'SignInPassStep'>) {
  const email = route.params?.email ?? '';
  const dispatch = useAppDispatch();
  const form = useForm({
    initialValues: { password: '' },
    schema,
    fallback: 'An error occurred during login',
    onSubmit: async ({ password }) => {
      const isSignedIn = await dispatch(signIn(signInBody(email, password), navigation.isFocused));
      if (isSignedIn) showMessage({ type: 'success', message: NOTIFICATIONS.SIGN_IN_SUCCESS });
    },
  });
  const error = form.shownError('password');

  return (
    <FormScrollView
      footer={
        <ScrollViewFooter>
          <View style={styles.buttons}>
            <Button
              accessibilityLabel="Go back"
              style={styles.back}
              onPress={() => navigation.goBack()}
            >
              <CaretLeftIcon size={22} color={COLOR_BLACK_800} />
            </Button>
            <Button style={styles.login} loading={form.isSubmitting} onPress={form.handleSubmit}>
              Login
            </Button>
          </View>
          <FormBranding />
        </ScrollViewFooter>
      }
    >
      <FormTitle>Login to your account</FormTitle>
      <View style={styles.address}>
        <Text style={styles.addressLabel}>You are signing in with the email:</Text>
        <Text style={styles.addressText}>{email}</Text>
      </View>
      <Input
        testID="password"
        label="Password"
        placeholder="Enter Your Password"
        value={form.values.password}
        onChangeText={form.handleChange('password')}
        onSubmitEditing={form.handleSubmit}
        invalid={Boolean(error)}
        hint={error}
        isDisabled={form.isSubmitting}
        {...CURRENT_PASSWORD}
        returnKeyType="done"
      />
      <View style={styles.forgot}>
        <Link
          textStyle={styles.forgotText}
          onPress={() => navigation.navigate(SCREEN_NAMES.AUTH_FORGOT)}
        >
          Forgot password
        </Link>
      </View>
    </FormScrollView>
  );
}

const styles = StyleSheet.create({
  address: {
    backgroundColor: COLOR_GREY_200,
    borderWidth: 1,
    borderColor: COLOR_GREY_600,
    borderRadius: 4,
    padding: 12,
    marginBottom: 16,
  },
  addressLabel: { color: COLOR_BLACK_500, fontSize: 12, marginBottom: 4 },
  addressText: { color: COLOR_BLACK_800, fontSize: 16 },
  forgot: { alignItems: 'flex-start', marginTop: 16 },
  forgotText: { color: COLOR_BLACK_500, fontSize: 14 },
  buttons: { flexDirection: 'row', gap: 12, marginBottom: 12 },
  back: {
    width: 56,
    height: 50,
    backgroundColor: COLOR_GREY_300,
    borderWidth: 1,
    borderColor: COLOR_GREY_600,
  },
  login: { flex: 1, height: 50 },
});
