import { useEffect, useEffectEvent, useState } from 'react';
import { showMessage } from '@/core/flashMessage';
import { endSession } from '@/core/session/signOut';
import { splash } from '@/platform/splash';
import { store } from '../store';
import {
  appDataInitFetch,
  isUserDeactivatedFromBuilding,
  type StartReport,
} from './appDataInitFetch';

export function logOutInactiveUser(message: string) {
  store.dispatch(endSession());
  splash.hide();
  showMessage({ type: 'warning', message });
}

/** Runs the start-up loads once and tells when the app may show. */
export function useStartReport(afterReport: () => void = () => {}): boolean {
  const [isReady, setIsReady] = useState(false);
  const check = useEffectEvent(afterReport);

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    let hasEnded = false;

    const show = () => {
      setIsReady(true);
      splash.hide();
    };
    const handle = (report: StartReport) => {
      if (hasEnded) return;
      if (isUserDeactivatedFromBuilding(report)) return logOutInactiveUser(report);
      if (report === 0) {
        show();
      } else {
        clearTimeout(timer);
        timer = setTimeout(
          () => {
            show();
            showMessage({
              type: 'warning',
              message: 'Failed to retrieve all data. Please try again later.',
            });
          },
          typeof report === 'number' ? report : 0,
        );
      }
      check();
    };

    appDataInitFetch(handle);
    return () => {
      hasEnded = true;
      clearTimeout(timer);
    };
  }, []);

  return isReady;
}
