import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { FormPage } from '@/components/FormPage';

type Props = {
  form: { isSubmitting: boolean; handleSubmit: () => void };
  buttonText: string;
  children: ReactNode;
};

/** One or two fields with their button right below. */
export const SmallForm = ({ form, buttonText, children }: Props) => (
  <FormPage>
    {children}
    <Button tall style={styles.button} loading={form.isSubmitting} onPress={form.handleSubmit}>
      {buttonText}
    </Button>
  </FormPage>
);

const styles = StyleSheet.create({ button: { marginTop: 8 } });
