import { useEffect, useEffectEvent } from 'react';
import { showMessage } from '@/core/flashMessage';

/** Tells of a failed reload over what is there already. Without that, the screen shows the error. */
export function useFailureMessage(error: string, hasContent: boolean) {
  const tell = useEffectEvent(() => {
    if (hasContent) showMessage({ type: 'warning', message: error });
  });
  useEffect(() => {
    if (error) tell();
  }, [error]);
}
