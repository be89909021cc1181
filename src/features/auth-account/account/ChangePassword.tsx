import { Keyboard } from 'react-native';
import { showMessage } from '@/core/flashMessage';
import { email } from '@/core/forms/rules';
import { useForm } from '@/core/forms/useForm';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { NOTIFICATIONS } from '@/core/utils/notifications';
import { sendRecoveryEmail } from '../api';
import { ResetPassword } from '../ResetPassword';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    ChangePassword: { email: string };
  }
}

const schema = { email };

/** A signed-in person changes the password through a link that comes by e-mail. */
export function ChangePassword({ navigation, route }: ScreenProps<'ChangePassword'>) {
  const form = useForm({
    initialValues: { email: route.params?.email ?? '' },
    schema,
    draft: null,
    onSubmit: async (values) => {
      Keyboard.dismiss();
      await sendRecoveryEmail(values.email);
      showMessage({ type: 'success', message: NOTIFICATIONS.EMAIL_SENT });
      if (navigation.isFocused()) navigation.navigate(SCREEN_NAMES.APP_SUCCESS, values);
    },
  });

  return <ResetPassword form={form} changePassword />;
}
