import { useEffect, useRef, useState, type ComponentRef } from 'react';
import { StyleSheet, View, type TextInput } from 'react-native';
import { Branding } from '@/components/Branding';
import { Button } from '@/components/Button';
import { Input } from '@/components/Input';
import { Link } from '@/components/Link';
import { COLOR_BLACK_500 } from '@/components/theme/tokens';
import { config } from '@/core/config';
import { showMessage } from '@/core/flashMessage';
import { emailAddress, required } from '@/core/forms/rules';
import { useForm } from '@/core/forms/useForm';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { signIn } from '@/core/session/actions';
import { getTypeToSignIn } from '@/core/session/multiLogin';
import { useAppDispatch } from '@/core/store';
import type { BuildingType } from '@/core/utils/constants';
import { NOTIFICATIONS } from '@/core/utils/notifications';
import { FormPicture } from './FormPicture';
import { FormScrollView } from '../sign-in/FormScrollView';
import { signInBody } from '../sign-in/signInBody';
import { CURRENT_PASSWORD } from '../passwordProps';
import { AUTH_SUCCESS_TYPES } from '../recovery/authSuccessTypes';
import { getBuildingImageLink } from './getBuildingImageLink';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    SignIn: { buildingType?: BuildingType } | undefined;
  }
}

const schema = { email: emailAddress, password: [required('Password is required')] };

/** The sign-in of the edition with a session for each type of building. */
export function MultiSignIn({ navigation, route }: ScreenProps<'SignIn'>) {
  const type = useShownType(route.params?.buildingType);
  const dispatch = useAppDispatch();
  const passwordField = useRef<ComponentRef<typeof TextInput>>(null);
  const form = useForm({
    initialValues: { email: '', password: '' },
    schema,
    onSubmit: async ({ email, password }) => {
      const credentials = signInBody(email, password);
      const isSignedIn = await dispatch(signIn(credentials, navigation.isFocused, type));
      if (isSignedIn) showMessage({ type: 'success', message: NOTIFICATIONS.SIGN_IN_SUCCESS });
    },
  });

  return (
    <FormScrollView footer={<Branding />}>
      {type && (
        <FormPicture source={getBuildingImageLink(type)} label={type} style={styles.picture} />
      )}
      <Input
        testID="email"
        label="Email"
        placeholder="Email"
        value={form.values.email}
        onChangeText={form.handleChange('email')}
        onBlur={() => form.setFieldTouched('email')}
        onSubmitEditing={() => passwordField.current?.focus()}
        invalid={Boolean(form.shownError('email'))}
        hint={form.shownError('email')}
        isDisabled={form.isSubmitting}
        autoComplete="email"
        autoCorrect={false}
        autoCapitalize="none"
        inputMode="email"
        textContentType="username"
        submitBehavior="submit"
      />
      <Input
        ref={passwordField}
        testID="password"
        label="Password"
        placeholder="••••••"
        value={form.values.password}
        onChangeText={form.handleChange('password')}
        onBlur={() => form.setFieldTouched('password')}
        onSubmitEditing={form.handleSubmit}
        invalid={Boolean(form.shownError('password'))}
        hint={form.shownError('password')}
        isDisabled={form.isSubmitting}
        {...CURRENT_PASSWORD}
        returnKeyType="done"
      />
      <View style={styles.links}>
        <Link textStyle={styles.link} onPress={() => navigation.navigate(SCREEN_NAMES.AUTH_FORGOT)}>
          Forgot password
        </Link>
        {!config.DISABLE_CREATE_ACCOUNT && (
          <Link
            textStyle={styles.link}
            onPress={() =>
              navigation.navigate(SCREEN_NAMES.AUTH_RESEND, { type: AUTH_SUCCESS_TYPES.SIGN_UP })
            }
          >
            Resend activation link
          </Link>
        )}
      </View>
      <Button style={styles.button} loading={form.isSubmitting} onPress={form.handleSubmit}>
        Sign In
      </Button>
    </FormScrollView>
  );
}

/** The type that the caller named or, after a link, the one that was chosen last. */
function useShownType(given?: BuildingType) {
  const [stored, setStored] = useState<BuildingType>();
  useEffect(() => {
    getTypeToSignIn().then(setStored, () => {});
  }, []);
  return given ?? stored;
}

const styles = StyleSheet.create({
  picture: { marginBottom: 24 },
  links: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 16 },
  link: { color: COLOR_BLACK_500, fontSize: 14 },
  button: { height: 50, marginTop: 24 },
});
