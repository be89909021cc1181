import { FormField } from '@/components/forms/FormField';
import { PasswordCheckersList } from '@/components/forms/PasswordCheckersList';
import { showMessage } from '@/core/flashMessage';
import { newPassword } from '@/core/forms/rules';
import { useForm } from '@/core/forms/useForm';
import { markFinished } from '@/core/links/finishedLinks';
import { NavigationService, SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { followUp } from '@/core/requests/followUp';
import { changePassword } from '../api';
import { NEW_PASSWORD } from '../fieldProps';
import { SmallForm } from '../SmallForm';

/** The new password, for somebody who has come from the link in the e-mail. */
export function ChangePassword({ navigation, route }: ScreenProps<'ChangePasswordAuth'>) {
  const { email, hash } = route.params.data;
  const form = useForm({
    initialValues: { password: '', confirm: '' },
    schema: newPassword,
    draft: null,
    onSubmit: async ({ password }) => {
      await changePassword(email, { hash, password });
      followUp('Remembering the finished link', () => markFinished(hash));
      showMessage({
        type: 'success',
        message: 'Your password has been changed successfully',
      });
      if (!navigation.isFocused()) return;
      NavigationService.returnTo(SCREEN_NAMES.AUTH_MAIN);
    },
  });

  return (
    <SmallForm form={form} buttonText="Confirm">
      <FormField
        {...NEW_PASSWORD}
        form={form}
        name="password"
        next="confirm"
        testID="passwordInput"
        label="Password"
        placeholder="Password"
        returnKeyType="done"
      />
      <PasswordCheckersList values={form.values} />
      <FormField
        {...NEW_PASSWORD}
        form={form}
        name="confirm"
        sends
        testID="confirmPasswordInput"
        label="Confirm password"
        placeholder="Confirm password"
        containerStyle={{ marginTop: 16 }}
      />
    </SmallForm>
  );
}
