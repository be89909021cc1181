import { showMessage } from '@/core/flashMessage';
import { NavigationService, SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { NOTIFICATIONS } from '@/core/utils/notifications';
import { sendRecoveryEmail } from '../api';
import { ResendForm } from '../recovery/ResendForm';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    ResendLink: { email: string };
  }
}

/** Sends the link for a new password once more, to somebody who is signed in. */
export function ResendLink({ navigation, route }: ScreenProps<'ResendLink'>) {
  const resend = async (email: string) => {
    await sendRecoveryEmail(email);
    showMessage({ type: 'success', message: NOTIFICATIONS.EMAIL_SENT });
    if (!navigation.isFocused()) return;
    NavigationService.returnTo(SCREEN_NAMES.APP_SUCCESS, { email });
  };

  return (
    <ResendForm initialEmail={route.params?.email} buttonText="Resend link" onSubmit={resend} />
  );
}
