import type { ReactNode } from 'react';
import { Button } from '@/components/Button';
import { FormPage } from '@/components/forms/FormPage';

type Props = {
  form: { isSubmitting: boolean; handleSubmit: () => void };
  buttonText: string;
  children: ReactNode;
};

/** One or two fields with their button right below. */
export const SmallForm = ({ form, buttonText, children }: Props) => (
  <FormPage>
    {children}
    <Button size="large" loading={form.isSubmitting} onPress={form.handleSubmit}>
      {buttonText}
    </Button>
  </FormPage>
);
