/*
 * Asks for an address, looks up its account and sends the recovery e-mail only if the account
 * exists and is not deactivated. ResetPassword draws the form, and its submit runs
 * sendInstructions, which either shows a warning and stays here or sends, reports success and
 * hands the address to the success screen. A request that rejects ends sendInstructions at that
 * point, so nothing after it is shown or sent.
 */
import { useEffect } from 'react';
import { Keyboard } from 'react-native';
import { config } from '@/core/config';
import { hideMessage, showMessage } from '@/core/flashMessage';
import { emailAddress } from '@/core/forms/rules';
import { useForm } from '@/core/forms/useForm';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { getUserStatus } from '@/core/session/api';
import { NOTIFICATIONS } from '@/core/utils/notifications';
import { sendRecoveryEmail } from '../api';
import { ResetPassword } from '../ResetPassword';
import { AUTH_SUCCESS_TYPES } from './authSuccessTypes';

const schema = { email: emailAddress };

/** Why no e-mail can be sent to the address, or nothing. */
function getWarningMessage(status: { isNotFound: boolean; isDeactivated: boolean }) {
  // Not found is tested first, so it decides the text if both flags are set.
  if (status.isNotFound) {
    return 'Unfortunately, we don’t have an account associated with this email. Please ensure you’re using the email on file with your property management company.';
  }
  if (status.isDeactivated) {
    return `Your account has been deactivated. If you reside in another community, please contact us at ${config.SUPPORT_EMAIL} for assistance with the transfer.`;
  }
}

/** For somebody who has forgotten the password. */
export function Forgot({ navigation }: ScreenProps<'Forgot'>) {
  // The notice of a refused sign-in would lie above the button.
  useEffect(hideMessage, []);
  const form = useForm({
    initialValues: { email: '' },
    schema,
    draft: null,
    onSubmit: sendInstructions,
  });

  async function sendInstructions({ email }: { email: string }) {
    Keyboard.dismiss();
    const { data: status } = await getUserStatus(email);
    const warning = getWarningMessage(status);
    if (warning) return showMessage({ type: 'warning', message: warning });

    await sendRecoveryEmail(email);
    showMessage({ type: 'success', message: NOTIFICATIONS.EMAIL_SENT });
    // The person may have left during the two requests. The success message appears either way,
    // but moving on from another screen would pull them away from it.
    if (!navigation.isFocused()) return;
    navigation.navigate(SCREEN_NAMES.AUTH_SUCCESS, { type: AUTH_SUCCESS_TYPES.FORGOT, email });
  }

  return <ResetPassword form={form} />;
}
