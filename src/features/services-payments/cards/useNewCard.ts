import { useEffect, useState } from 'react';
import { createCardToken } from '@/core/payments/createCardToken';
import { textOf } from '@/core/requests/failures';
import { useSubmit } from '@/core/requests/useSubmit';
import { NO_ENTRY } from '@/platform/cardPayments';

/** How long an error stays that the card vendor gave, in milliseconds. */
const ERROR_TIME = 5000;

/** The entry of a new card, whose token the caller then saves. */
export function useNewCard(save: (token: string) => unknown, errorTime = ERROR_TIME) {
  const [entry, setEntry] = useState(NO_ENTRY);
  const [error, setError] = useState<{ text: string }>();
  useEffect(() => {
    if (!error) return;
    const timer = setTimeout(() => setError(undefined), errorTime);
    return () => clearTimeout(timer);
  }, [error, errorTime]);

  const { submit, isSubmitting } = useSubmit(
    async () => {
      // Each attempt has a token of its own: it works once.
      const token = await createCardToken().catch((failure) => setError({ text: textOf(failure) }));
      if (token) await save(token);
    },
    { fallback: 'Server error' },
  );

  return {
    last4: entry.last4,
    change: setEntry,
    error: error?.text,
    canAdd: entry.isComplete && !error,
    add: submit,
    isSubmitting,
  };
}
