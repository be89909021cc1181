/*
 * Builds a form with a single address field, which may start out filled, and leaves the sending to
 * its caller. On submit the caller gets the bare string, not the form's values.
 */
import { FormField } from '@/components/forms/FormField';
import { emailAddress } from '@/core/forms/rules';
import { useForm } from '@/core/forms/useForm';
import { EMAIL } from '../fieldProps';
import { SmallForm } from '../SmallForm';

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
    draft: null,
    // Returning the caller's promise lets the form learn when the sending ends or fails.
    onSubmit: ({ email }) => onSubmit(email),
  });

  return (
    <SmallForm form={form} buttonText={buttonText}>
      <FormField {...EMAIL} form={form} name="email" sends label="Email" returnKeyType="send" />
    </SmallForm>
  );
}
