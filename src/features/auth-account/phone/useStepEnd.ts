import { useEffect, useRef, useState } from 'react';
import { showMessage } from '@/core/flashMessage';
import { failureText } from '@/core/requests/failures';
import { watchSession } from '@/core/store';

/** How a step ends shows in the sheet. Whoever has closed that meanwhile gets it as a message. */
export function useStepEnd() {
  const [error, setError] = useState('');
  const [isSameSession] = useState(() => watchSession());
  const isThere = useRef(true);
  useEffect(() => {
    isThere.current = true;
    return () => {
      isThere.current = false;
    };
  }, []);
  return {
    error,
    setError,
    tellDone(message: string) {
      if (!isThere.current && isSameSession()) showMessage({ type: 'success', message });
    },
    tellFailure(failure: unknown) {
      if (!isThere.current) throw failure;
      setError(failureText(failure));
    },
  };
}
