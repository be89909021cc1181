/*
 * Sends an activation or a recovery e-mail again, as the route's type says, and returns to the
 * success screen with the address just entered. A rejected request skips both the message and the
 * return.
 */
import { showMessage } from '@/core/flashMessage';
import { NavigationService, SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { NOTIFICATIONS } from '@/core/utils/notifications';
import { sendActivationEmail, sendRecoveryEmail } from '../api';
import { AUTH_SUCCESS_TYPES, type AuthSuccessType } from './authSuccessTypes';
import { ResendForm } from './ResendForm';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    Resend: { type: AuthSuccessType };
  }
}

/** Sends the activation link, or the link for a new password, once more. */
export function Resend({ navigation, route }: ScreenProps<'Resend'>) {
  // Anything but SIGN_UP, missing params included, counts as a forgotten password, so one of the
  // two known types is passed on.
  const isActivation = route.params?.type === AUTH_SUCCESS_TYPES.SIGN_UP;
  const type = isActivation ? AUTH_SUCCESS_TYPES.SIGN_UP : AUTH_SUCCESS_TYPES.FORGOT;

  const resend = async (email: string) => {
    await (isActivation ? sendActivationEmail(email) : sendRecoveryEmail(email));
    showMessage({ type: 'success', message: NOTIFICATIONS.EMAIL_SENT });
    if (!navigation.isFocused()) return;
    NavigationService.returnTo(SCREEN_NAMES.AUTH_SUCCESS, { type, email });
  };

  return (
    <ResendForm
      buttonText={isActivation ? 'Resend activation link' : 'Resend forgot link'}
      onSubmit={resend}
    />
  );
}
