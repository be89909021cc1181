import { Button, type ButtonProps } from '../Button';

/** What `useForm` gives, as far as its button needs it. */
export type SendableForm = {
  canSend: boolean;
  isSubmitting: boolean;
  handleSubmit: () => unknown;
};

type Props = ButtonProps & { form: SendableForm };

/** Sends a form: off while that asks for more, and busy until there is an answer. */
export const SendButton = ({ form, ...rest }: Props) => (
  <Button
    size="large"
    disabled={!form.canSend}
    loading={form.isSubmitting}
    onPress={() => void form.handleSubmit()}
    {...rest}
  />
);
