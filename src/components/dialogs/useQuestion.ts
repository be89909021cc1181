import { useState } from 'react';
import { useSubmit } from '@/core/requests/useSubmit';

/**
 * Asks before something is done, such as a deletion:
 *
 *   const removal = useQuestion(() => deleteGuest(id));
 *   <Button onPress={() => removal.ask()}>
 *   <ConfirmationModal {...removal.dialog} contentText="…" />
 *
 * The dialog closes however it ended. Where it asks about one of several things, `ask` takes which.
 * `done` is read by whoever has closed it earlier, or left.
 */
export function useQuestion<Subject = undefined>(
  run: (subject: Subject) => Promise<unknown>,
  first?: Subject,
  { done }: { done?: (subject: Subject) => string | undefined } = {},
) {
  /** It stays while the dialog closes, so that its text does. */
  const [subject, setSubject] = useState(first as Subject);
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  const { submit, isSubmitting } = useSubmit(() => run(subject).finally(close), {
    done: done?.(subject),
  });

  return {
    subject,
    ask: (next = first as Subject) => {
      setSubject(next);
      setIsOpen(true);
    },
    dialog: {
      isVisible: isOpen,
      pending: isSubmitting,
      onConfirm: () => void submit(),
      onCancel: close,
    },
  };
}
