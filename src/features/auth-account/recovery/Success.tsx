/*
 * Confirms that an e-mail was sent or an account requested, with texts chosen from the route's
 * type and manualApproval. ResetSuccess draws them and gets two ways on: to the resend screen,
 * which is told the same type, and back to the main screen of the sign-in.
 */
import { useFocusEffect } from '@react-navigation/native';
import { Platform } from 'react-native';
import { onBackAction } from '@/components/overlay/backAction';
import { NavigationService, SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { ResetSuccess } from '../ResetSuccess';
import { AUTH_SUCCESS_TYPES, type AuthSuccessType } from './authSuccessTypes';

/**
 * Declaration merging adds these parameters to the shared interface, so they can be kept beside
 * the screen that reads them.
 */
declare module '@/core/navigation/params' {
  interface ScreenParams {
    Success: {
      type: AuthSuccessType;
      email: string;
      /** The building's management approves new accounts itself. Null when nobody knows. */
      manualApproval?: boolean | null;
    };
  }
}

const ACTIVATION = {
  title: 'Please check your email',
  bodyText:
    'If the email is not in your inbox, then try to find it in other folders (for example Spam, Social Network or others)',
};
const APPROVAL = {
  title: 'Congratulations',
  bodyText:
    'Your request to create an account has been successfully sent to your property management company for approval. Once your account is activated, you’ll be able to log in to the portal using the credentials you provided earlier',
};
const EITHER = {
  title: 'Your account has been created',
  bodyText:
    'Either an email with a link to activate it is on its way to you, or your property management company approves it first. After that you can log in.',
};
const RECOVERY = {
  title: 'Instructions for resetting \n your password have been successfully \n sent to your inbox',
  bodyText:
    'Reset password request successfully sent, please check your email for further instructions',
};

/** A browser's way back leads to the form, for whoever has mistyped the address. */
const ignoreBackAction = () => (Platform.OS === 'web' ? undefined : onBackAction(() => {}));

/** The e-mail is on its way. On a phone only the buttons lead on. */
export function Success({ navigation, route }: ScreenProps<'Success'>) {
  const { type, email, manualApproval } = route.params;

  // The callback is defined outside the component, so it stays the same between renders and the
  // effect does not start anew with each one. What it returns serves as the cleanup when the
  // screen loses focus.
  useFocusEffect(ignoreBackAction);

  // Only null gives EITHER. True gives APPROVAL, while false and undefined both give ACTIVATION;
  // Resend, for one, passes no manualApproval.
  const signUpTexts = manualApproval === null ? EITHER : manualApproval ? APPROVAL : ACTIVATION;
  // For a forgotten password manualApproval has no say in the texts.
  const texts = type === AUTH_SUCCESS_TYPES.SIGN_UP ? signUpTexts : RECOVERY;
  return (
    <ResetSuccess
      {...texts}
      type={type}
      email={email}
      manualApproval={manualApproval}
      onPress={() => navigation.navigate(SCREEN_NAMES.AUTH_RESEND, { type })}
      goToLogin={() => NavigationService.returnTo(SCREEN_NAMES.AUTH_MAIN)}
    />
  );
}
