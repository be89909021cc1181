import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { FormScrollView } from '../sign-in/FormScrollView';

type Props = {
  form: { isSubmitting: boolean; handleSubmit: () => void };
  buttonText: string;
  children: ReactNode;
};

/** The frame of the small forms that change one detail of the account. */
export const ProfileForm = ({ form, buttonText, children }: Props) => (
  <FormScrollView footer={null}>
    {children}
    <Button style={styles.button} loading={form.isSubmitting} onPress={form.handleSubmit}>
      {buttonText}
    </Button>
  </FormScrollView>
);

const styles = StyleSheet.create({ button: { height: 50, marginTop: 8 } });
