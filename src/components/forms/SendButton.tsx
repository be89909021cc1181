import { PreventRemoveContext } from '@react-navigation/native';
import { use, useEffect } from 'react';
import { showMessage } from '@/core/flashMessage';
import { Button, type ButtonProps } from '../Button';
import { lazyComponent } from '../lazyComponent';

/** What `useForm` gives, as far as its button needs it. */
export type SendableForm = {
  canSend: boolean;
  isSubmitting: boolean;
  isUnsaved: boolean;
  draft?: string | null;
  /** Read by whoever finds again what they have left. */
  found?: string;
  handleSubmit: () => unknown;
};

type Props = ButtonProps & { form: SendableForm };

const LeaveQuestion = lazyComponent(
  () => import('../dialogs/LeaveQuestion').then((module) => module.LeaveQuestion),
  { isPart: true },
);

/**
 * Sends a form: off while that asks for more, and busy until there is an answer. What isn't sent yet is
 * never left without a question.
 */
export function SendButton({ form, ...rest }: Props) {
  const { found } = form;
  useEffect(() => {
    if (found) showMessage({ type: 'warning', message: found });
  }, [found]);
  return (
    <>
      <Button
        size="large"
        disabled={!form.canSend}
        loading={form.isSubmitting}
        onPress={() => void form.handleSubmit()}
        {...rest}
      />
      {/* A dialog is no page of its own, and has none. */}
      {use(PreventRemoveContext) && (
        <LeaveQuestion
          isUnsaved={form.isUnsaved}
          isSending={form.isSubmitting}
          draft={form.draft}
        />
      )}
    </>
  );
}
