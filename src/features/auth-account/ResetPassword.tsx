import { StyleSheet, View } from 'react-native';
import { FormField } from '@/components/forms/FormField';
import { useKeepClear } from '@/components/overlay/keepClear';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500 } from '@/components/theme/tokens';
import type { Form } from '@/core/forms/useForm';
import { EntryForm } from './EntryForm';
import { EMAIL } from './fieldProps';

type Props = {
  form: Form<{ email: string }>;
  /** Speaks of changing the password instead of resetting it. */
  changePassword?: boolean;
};

/** Asks for the address to which the link for a new password goes. */
export const ResetPassword = ({ form, changePassword = false }: Props) => (
  <EntryForm
    title={changePassword ? 'Change Password' : 'Reset Password'}
    titleID="ResetPassword"
    form={form}
    buttonText="Send Verification Email"
  >
    <Text size="body" style={styles.text}>
      Please provide the email address linked to your Corvane Living account, and we will send
      instructions to {changePassword ? 'change' : 'reset'} your password.
    </Text>
    <View ref={useKeepClear()}>
      <FormField {...EMAIL} form={form} name="email" sends label="Email" returnKeyType="send" />
    </View>
  </EntryForm>
);

const styles = StyleSheet.create({
  text: { color: COLOR_BLACK_500, textAlign: 'center', marginBottom: 20 },
});
