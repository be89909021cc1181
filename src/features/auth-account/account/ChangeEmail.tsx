import { StyleSheet } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500 } from '@/components/theme/tokens';
import { emailAddress } from '@/core/forms/rules';
import { useForm } from '@/core/forms/useForm';
import type { ScreenProps } from '@/core/navigation';
import { ProfileField } from './ProfileField';
import { ProfileForm } from './ProfileForm';
import { useSaveProfile } from './useSaveProfile';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    ChangeEmail: { email: string };
  }
}

const schema = { email: emailAddress };

export function ChangeEmail({ navigation, route }: ScreenProps<'ChangeEmail'>) {
  const email = route.params?.email ?? '';
  const save = useSaveProfile(navigation);
  const form = useForm({ initialValues: { email }, schema, onSubmit: save });

  return (
    <ProfileForm form={form} buttonText="Send Activation link">
      <ProfileField
        form={form}
        name="email"
        label="Email"
        placeholder="name@example.com"
        autoComplete="email"
        autoCapitalize="none"
        autoCorrect={false}
        inputMode="email"
      />
      <Text style={styles.current}>Current email: {email}</Text>
    </ProfileForm>
  );
}

const styles = StyleSheet.create({
  current: { marginBottom: 16, color: COLOR_BLACK_500, fontSize: 14, lineHeight: 20 },
});
