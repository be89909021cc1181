import { NavigationService, SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { AUTH_SUCCESS_TYPES } from '../recovery/authSuccessTypes';
import { ResetSuccess } from '../ResetSuccess';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    ResetSuccess: { email: string };
  }
}

/** The link for a new password is on its way to somebody who is signed in. */
export function Success({ navigation, route }: ScreenProps<'ResetSuccess'>) {
  const email = route.params?.email ?? '';
  return (
    <ResetSuccess
      title="Instructions for resetting your password have been successfully sent to your inbox"
      bodyText="Reset password request successfully sent, please check your email for further instructions"
      type={AUTH_SUCCESS_TYPES.FORGOT}
      isReset
      email={email}
      onPress={() => navigation.navigate(SCREEN_NAMES.APP_RESEND, { email })}
      goToLogin={() => NavigationService.returnTo(SCREEN_NAMES.APP_PROFILE)}
    />
  );
}
