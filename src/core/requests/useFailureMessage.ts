import { useEffect } from 'react';
import { showMessage } from '@/core/flashMessage';

/** Tells of what failed beside what the screen shows. */
export function useFailureMessage(error: string) {
  useEffect(() => {
    if (error) showMessage({ type: 'warning', message: error });
  }, [error]);
}
