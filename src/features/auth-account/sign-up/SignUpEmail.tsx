import { FormField } from '@/components/forms/FormField';
import { PasswordCheckersList } from '@/components/forms/PasswordCheckersList';
import { useForm } from '@/core/forms/useForm';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { EntryForm } from '../EntryForm';
import { EMAIL, NEW_PASSWORD } from '../fieldProps';
import { validationEmailSchema } from './forms';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    SignUpEmail: { code: string };
  }
}

/** Step 2: the address and the password of the new account. */
export function SignUpEmail({ navigation, route }: ScreenProps<'SignUpEmail'>) {
  const form = useForm({
    initialValues: { email: '', password: '', confirm: '' },
    schema: validationEmailSchema,
    draft: null,
    onSubmit: async ({ email, password }) => {
      const communityCode = route.params.code;
      navigation.navigate(SCREEN_NAMES.AUTH_SIGN_UP_PERSONAL_DATA, {
        email,
        password,
        communityCode,
      });
    },
  });

  return (
    <EntryForm
      title={'Fill in the form below to set up\nyour account'}
      form={form}
      buttonText="Set a Password"
      onBack={navigation.goBack}
    >
      <FormField {...EMAIL} form={form} name="email" next="password" label="Email" />
      <FormField
        {...NEW_PASSWORD}
        form={form}
        name="password"
        next="confirm"
        label="Password"
        placeholder="Enter Your Password"
      />
      <PasswordCheckersList values={form.values} />
      <FormField
        {...NEW_PASSWORD}
        form={form}
        name="confirm"
        sends
        label="Confirm Password "
        placeholder="Confirm Your Password"
        containerStyle={{ marginTop: 16 }}
      />
    </EntryForm>
  );
}
