import { createContext, useEffect, useState } from 'react';
import { PATIENCE } from '@/core/requests/patience';

/**
 * What closing a dialog means at present. While its action is "held" nothing closes it, since that
 * would read as stopping it. When it takes long, the action goes on "running" without the dialog.
 */
type Hold = 'free' | 'held' | 'running';

export const HoldContext = createContext<Hold>('free');

/** Whether the dialog or menu is closed, and at most still on its way out. Dialogs opened from it leave, too. */
export const ClosedContext = createContext(false);

/** Whether a dialog waits, out of sight, until its own screen is in front again. */
export const WaitingContext = createContext(false);

export function useHold(isBusy: boolean): Hold {
  const [hasWaited, setHasWaited] = useState(false);
  useEffect(() => {
    if (!isBusy) return;
    const timer = setTimeout(setHasWaited, PATIENCE, true);
    return () => {
      clearTimeout(timer);
      setHasWaited(false);
    };
  }, [isBusy]);
  if (!isBusy) return 'free';
  return hasWaited ? 'running' : 'held';
}
