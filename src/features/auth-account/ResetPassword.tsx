import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { ScrollViewFooter } from '@/components/ScrollViewFooter';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500 } from '@/components/theme/tokens';
import { FormBranding } from './FormBranding';
import { FormTitle } from './FormTitle';
import { EmailField } from './recovery/EmailField';
import { FormScrollView } from './sign-in/FormScrollView';

type Props = {
  values: { email: string };
  errors: { email?: string };
  touched: { email?: boolean };
  handleChange: (text: string) => void;
  setFieldTouched: () => void;
  isSubmitting: boolean;
  handleSubmit: () => void;
  /** Speaks of changing the password instead of resetting it. */
  changePassword?: boolean;
};

/** Asks for the address to which the link for a new password goes. */
export function ResetPassword({
  values,
  errors,
  touched,
  handleChange,
  setFieldTouched,
  isSubmitting,
  handleSubmit,
  changePassword = false,
}: Props) {
  return (
    <FormScrollView
      footer={
        <ScrollViewFooter style={styles.footer}>
          <Button style={styles.send} loading={isSubmitting} onPress={handleSubmit}>
            Send Verification Email
          </Button>
          <FormBranding />
        </ScrollViewFooter>
      }
    >
      <FormTitle testID="ResetPassword" style={styles.title}>
        {changePassword ? 'Change Password' : 'Reset Password'}
      </FormTitle>
      <Text style={styles.text}>
        Please provide the email address linked to your Corvane Living account, and we will send
        instructions to {changePassword ? 'change' : 'reset'} your password.
      </Text>
      <EmailField
        value={values.email}
        onChangeText={handleChange}
        onBlur={setFieldTouched}
        onSubmitEditing={handleSubmit}
        returnKeyType="send"
        error={touched.email ? errors.email : undefined}
      />
    </FormScrollView>
  );
}

const styles = StyleSheet.create({
  title: { marginBottom: 12 },
  text: {
    color: COLOR_BLACK_500,
    fontSize: 14,
    lineHeight: 20,
    textAlign: 'center',
    marginBottom: 20,
  },
  footer: { backgroundColor: 'transparent', boxShadow: 'none' },
  send: { height: 50, marginBottom: 12 },
});
