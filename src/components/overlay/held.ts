import { createContext, useEffect, useState } from 'react';
import { PATIENCE } from '@/core/requests/patience';

/** Whether the dialog around can't be closed now. */
export const HeldContext = createContext(false);

/** Closing a dialog while its action runs reads as stopping it, so it is held for a while. */
export function useIsHeld(isBusy: boolean) {
  const [hasWaited, setHasWaited] = useState(false);
  useEffect(() => {
    if (!isBusy) return;
    const timer = setTimeout(setHasWaited, PATIENCE, true);
    return () => {
      clearTimeout(timer);
      setHasWaited(false);
    };
  }, [isBusy]);
  return isBusy && !hasWaited;
}
