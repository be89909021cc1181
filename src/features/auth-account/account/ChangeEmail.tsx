import { StyleSheet } from 'react-native';
import { FormField } from '@/components/forms/FormField';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500 } from '@/components/theme/tokens';
import { emailAddress } from '@/core/forms/rules';
import { useForm } from '@/core/forms/useForm';
import type { ScreenProps } from '@/core/navigation';
import { EMAIL } from '../fieldProps';
import { SmallForm } from '../SmallForm';
import { useSaveProfile } from './useSaveProfile';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    ChangeEmail: { email: string };
  }
}

const schema = { email: emailAddress };

export function ChangeEmail({ navigation, route }: ScreenProps<'ChangeEmail'>) {
  const email = route.params?.email ?? '';
  const save = useSaveProfile(navigation, { email }, ({ user }) => ({ email: user.email }));
  const form = useForm({
    initialValues: { email },
    schema,
    draft: 'profile: email',
    onSubmit: (values) => save(values),
  });

  return (
    <SmallForm form={form} buttonText="Send Activation link">
      <FormField {...EMAIL} form={form} name="email" sends label="Email" />
      <Text style={styles.current}>Current email: {email}</Text>
    </SmallForm>
  );
}

const styles = StyleSheet.create({ current: { marginBottom: 16, color: COLOR_BLACK_500 } });
