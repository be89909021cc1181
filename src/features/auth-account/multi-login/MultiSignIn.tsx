/*
 * Signs a person in with e-mail and password for one type of building, whose picture heads the
 * form. The type comes from the route or, failing that, from storage, and goes with the
 * credentials into the `signIn` action. The form checks the fields against `schema` before
 * anything is sent, and the success message depends on what the action answers. Links lead on to
 * the recovery of a password and, where accounts can be created, to a new activation e-mail.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormField } from '@/components/forms/FormField';
import { FormPage } from '@/components/forms/FormPage';
import { SendButton } from '@/components/forms/SendButton';
import { Link } from '@/components/Link';
import { useKeepClear } from '@/components/overlay/keepClear';
import { COLOR_BLACK_500 } from '@/components/theme/tokens';
import { config } from '@/core/config';
import { showMessage } from '@/core/flashMessage';
import { emailAddress, required } from '@/core/forms/rules';
import { useForm } from '@/core/forms/useForm';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { signIn } from '@/core/session/actions';
import { getTypeToSignIn } from '@/core/session/multiLogin';
import { signInBody } from '@/core/session/signInBody';
import { useAppDispatch } from '@/core/store';
import type { BuildingType } from '@/core/utils/constants';
import { NOTIFICATIONS } from '@/core/utils/notifications';
import { CURRENT_PASSWORD, EMAIL } from '../fieldProps';
import { FormBranding } from '../FormBranding';
import { AUTH_SUCCESS_TYPES } from '../recovery/authSuccessTypes';
import { FormPicture } from './FormPicture';
import { getBuildingImageLink } from './getBuildingImageLink';

/**
 * Merges this screen's parameters into the app-wide list, so that `navigate` and `ScreenProps`
 * check them. `undefined` allows opening the screen without parameters, which is why
 * `route.params` is read with `?.` below.
 */
declare module '@/core/navigation/params' {
  interface ScreenParams {
    SignIn: { buildingType?: BuildingType } | undefined;
  }
}

/**
 * For the password only its presence is checked here; whether it is right, the server decides.
 */
const schema = { email: emailAddress, password: [required('Password is required')] };

/** The sign-in of the edition with a session for each type of building. */
export function MultiSignIn({ navigation, route }: ScreenProps<'SignIn'>) {
  // Undefined at first when the route names no type, and then the form is drawn without a picture
  // until storage has answered.
  const type = useShownType(route.params?.buildingType);
  const dispatch = useAppDispatch();
  const form = useForm({
    initialValues: { email: '', password: '' },
    schema,
    draft: null,
    onSubmit: async ({ email, password }) => {
      const credentials = signInBody(email, password);
      // `isFocused` is handed over as a function, not called here, so the action can ask at a
      // later moment whether this screen is still in front.
      const isSignedIn = await dispatch(signIn(credentials, navigation.isFocused, type));
      // A falsy answer ends quietly without a message. A rejected sign-in isn't caught here and
      // goes on to `useForm`.
      if (isSignedIn) showMessage({ type: 'success', message: NOTIFICATIONS.SIGN_IN_SUCCESS });
    },
  });

  // The e-mail field's placeholder must follow the spread of `EMAIL`, or the example address in
  // there would replace it.
  return (
    <FormPage
      contentStyle={styles.content}
      footer={
        <>
          <SendButton form={form}>Sign In</SendButton>
          <FormBranding />
        </>
      }
    >
      {type && (
        <FormPicture source={getBuildingImageLink(type)} label={type} style={styles.picture} />
      )}
      <View ref={useKeepClear()}>
        <FormField
          form={form}
          name="email"
          next="password"
          label="Email"
          {...EMAIL}
          placeholder="Email"
        />
        <FormField
          form={form}
          name="password"
          sends
          label="Password"
          placeholder="••••••"
          {...CURRENT_PASSWORD}
        />
        <View style={styles.links}>
          <Link
            textStyle={styles.link}
            onPress={() => navigation.navigate(SCREEN_NAMES.AUTH_FORGOT)}
          >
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
      </View>
    </FormPage>
  );
}

/** The type that the caller named or, after a link, the one that was chosen last. */
function useShownType(given?: BuildingType) {
  const [stored, setStored] = useState<BuildingType>();
  useEffect(() => {
    // A failed read is swallowed: the type stays undefined, and the form works without its
    // picture.
    getTypeToSignIn().then(setStored, () => {});
  }, []);
  // The caller's type wins: with LIVE given and WORK stored, the screen shows LIVE and signs in to
  // it.
  return given ?? stored;
}

/**
 * `flexGrow` on the content gives the picture the spare height that it grows into.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  picture: { marginBottom: 24 },
  links: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 16 },
  link: { color: COLOR_BLACK_500, fontSize: 14 },
});
