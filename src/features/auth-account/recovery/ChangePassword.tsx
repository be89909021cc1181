import { useRef, type ComponentRef } from 'react';
import { StyleSheet, View, type TextInput } from 'react-native';
import { Button } from '@/components/Button';
import { Input } from '@/components/Input';
import { PasswordCheckersList } from '@/components/PasswordCheckersList';
import { showMessage } from '@/core/flashMessage';
import { newPassword } from '@/core/forms/rules';
import { useForm } from '@/core/forms/useForm';
import { markFinished } from '@/core/links/finishedLinks';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { followUp } from '@/core/requests/followUp';
import { changePassword } from '../api';
import { NEW_PASSWORD } from '../passwordProps';
import { FormScrollView } from '../sign-in/FormScrollView';

/** The new password, for somebody who has come from the link in the e-mail. */
export function ChangePassword({ navigation, route }: ScreenProps<'ChangePasswordAuth'>) {
  const { email, hash } = route.params.data;
  const confirm = useRef<ComponentRef<typeof TextInput>>(null);
  const form = useForm({
    initialValues: { password: '', confirm: '' },
    schema: newPassword,
    onSubmit: async ({ password }) => {
      await changePassword(email, { hash, password });
      followUp('Remembering the finished link', () => markFinished(hash));
      showMessage({
        type: 'success',
        message: 'Your password has been changed successfully',
      });
      if (!navigation.isFocused()) return;
      navigation.navigate(SCREEN_NAMES.AUTH_MAIN, undefined, { pop: true });
    },
  });

  const fieldProps = (name: 'password' | 'confirm') => {
    const error = form.shownError(name);
    return {
      value: form.values[name],
      onChangeText: form.handleChange(name),
      onBlur: () => form.setFieldTouched(name),
      invalid: Boolean(error),
      hint: error,
      isDisabled: form.isSubmitting,
      maxLength: 100,
      ...NEW_PASSWORD,
      returnKeyType: 'done',
    } as const;
  };

  return (
    <FormScrollView footer={null}>
      <Input
        {...fieldProps('password')}
        testID="passwordInput"
        label="Password"
        placeholder="Password"
        submitBehavior="submit"
        onSubmitEditing={() => confirm.current?.focus()}
      />
      <View style={styles.rules}>
        <PasswordCheckersList values={form.values} />
      </View>
      <Input
        ref={confirm}
        {...fieldProps('confirm')}
        testID="confirmPasswordInput"
        label="Confirm password"
        placeholder="Confirm password"
        onSubmitEditing={form.handleSubmit}
      />
      <Button style={styles.button} loading={form.isSubmitting} onPress={form.handleSubmit}>
        Confirm
      </Button>
    </FormScrollView>
  );
}

const styles = StyleSheet.create({
  rules: { marginTop: 16, marginBottom: 20 },
  button: { height: 50, marginTop: 20 },
});
