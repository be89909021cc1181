import { PreventRemoveContext } from '@react-navigation/native';
import { use, useEffect } from 'react';
import { Button, type ButtonProps } from '../Button';
import { lazyComponent } from '../lazyComponent';
import { ShowFound } from './FoundDraft';

/** What `useForm` gives, as far as its button needs it. */
export type SendableForm = {
  canSend: boolean;
  isSubmitting: boolean;
  isUnsaved: boolean;
  draft?: string | null;
  /** Whether the draft was found again when the form opened. */
  isFound?: boolean;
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
  const showFound = use(ShowFound);
  const found = (form.isFound && form.draft) || null;
  useEffect(() => showFound(found), [showFound, found]);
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
