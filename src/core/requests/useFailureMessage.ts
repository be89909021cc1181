import { useEffect, useEffectEvent } from 'react';
import { showMessage } from '@/core/flashMessage';

/**
 * Tells of what failed beside what the screen shows. An empty screen says so itself (`isTold` is false),
 * and once it has filled after all there is nothing left to tell.
 */
export function useFailureMessage(error: string, isTold = true) {
  const tell = useEffectEvent(() => {
    if (isTold) showMessage({ type: 'warning', message: error });
  });
  useEffect(() => {
    if (error) tell();
  }, [error]);
}
