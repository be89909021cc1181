import { useState } from 'react';
import { useSubmit } from '@/core/requests/useSubmit';

/** Asks before something is done. `dialog` is for a `ConfirmationModal`, which closes in any case. */
export function useQuestion<Subject>(first: Subject, run: (subject: Subject) => Promise<unknown>) {
  /** It stays while the dialog closes, so that its text does. */
  const [subject, setSubject] = useState(first);
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  const { submit, isSubmitting } = useSubmit(() => run(subject).finally(close));

  return {
    subject,
    ask: (next: Subject) => {
      setSubject(next);
      setIsOpen(true);
    },
    dialog: { isVisible: isOpen, pending: isSubmitting, onConfirm: submit, onCancel: close },
  };
}
