import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { emailAddress } from '@/core/forms/rules';
import { useForm } from '@/core/forms/useForm';
import { FormScrollView } from '../sign-in/FormScrollView';
import { EmailField } from './EmailField';

const schema = { email: emailAddress };

type Props = {
  initialEmail?: string;
  buttonText: string;
  onSubmit: (email: string) => Promise<void>;
};

/** Asks for the address to which an e-mail is sent once more. */
export function ResendForm({ initialEmail = '', buttonText, onSubmit }: Props) {
  const form = useForm({
    initialValues: { email: initialEmail },
    schema,
    onSubmit: ({ email }) => onSubmit(email),
  });

  return (
    <FormScrollView footer={null}>
      <EmailField
        value={form.values.email}
        onChangeText={form.handleChange('email')}
        onBlur={() => form.setFieldTouched('email')}
        onSubmitEditing={form.handleSubmit}
        returnKeyType="send"
        error={form.shownError('email')}
      />
      <Button style={styles.button} loading={form.isSubmitting} onPress={form.handleSubmit}>
        {buttonText}
      </Button>
    </FormScrollView>
  );
}

const styles = StyleSheet.create({ button: { height: 50, marginTop: 20 } });
