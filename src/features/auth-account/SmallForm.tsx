import type { ReactNode } from 'react';
import { FormPage } from '@/components/forms/FormPage';
import { SendButton, type SendableForm } from '@/components/forms/SendButton';

type Props = {
  form: SendableForm;
  buttonText: string;
  children: ReactNode;
};

/** One or two fields with their button right below. */
export const SmallForm = ({ form, buttonText, children }: Props) => (
  <FormPage>
    {children}
    <SendButton form={form}>{buttonText}</SendButton>
  </FormPage>
);
