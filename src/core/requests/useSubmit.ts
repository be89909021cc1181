import { useRef, useState } from 'react';
import { showMessage } from '@/core/flashMessage';
import { failureText } from './failures';

/**
 * The one way to send something. While it runs, further presses do nothing; however it ends, the
 * button is free again. A failure shows as a warning, and what was typed stays where it is.
 */
export function useSubmit<Arguments extends unknown[]>(
  send: (...given: Arguments) => Promise<unknown>,
  { fallback }: { fallback?: string } = {},
) {
  const isRunning = useRef(false);
  const [isSubmitting, setIsSubmitting] = useState(false);

  const submit = async (...given: Arguments) => {
    if (isRunning.current) return;
    isRunning.current = true;
    setIsSubmitting(true);
    try {
      await send(...given);
    } catch (failure) {
      showMessage({ type: 'warning', message: failureText(failure, fallback) });
    } finally {
      isRunning.current = false;
      setIsSubmitting(false);
    }
  };

  return { submit, isSubmitting };
}
