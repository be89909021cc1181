import { useFocusEffect } from '@react-navigation/native';
import { onBackAction } from '@/components/overlay/backAction';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { ResetSuccess } from '../ResetSuccess';
import { AUTH_SUCCESS_TYPES, type AuthSuccessType } from './authSuccessTypes';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    Success: {
      type: AuthSuccessType;
      email: string;
      /** The building's management approves new accounts itself. */
      manualApproval?: boolean;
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
const RECOVERY = {
  title: 'Instructions for resetting \n your password have been successfully \n sent to your inbox',
  bodyText:
    'Reset password request successfully sent, please check your email for further instructions',
};

const ignoreBackAction = () => onBackAction(() => {});

/** The e-mail is on its way. Only the buttons lead on: behind this screen lies a finished form. */
export function Success({ navigation, route }: ScreenProps<'Success'>) {
  const { type, email, manualApproval } = route.params;

  useFocusEffect(ignoreBackAction);

  const isSignUp = type === AUTH_SUCCESS_TYPES.SIGN_UP;
  const texts = isSignUp ? (manualApproval ? APPROVAL : ACTIVATION) : RECOVERY;
  return (
    <ResetSuccess
      {...texts}
      type={type}
      email={email}
      manualApproval={manualApproval}
      onPress={() => navigation.navigate(SCREEN_NAMES.AUTH_RESEND, { type })}
      goToLogin={() => navigation.navigate(SCREEN_NAMES.AUTH_MAIN, undefined, { pop: true })}
    />
  );
}
