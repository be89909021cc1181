import { useEffect, useEffectEvent, useState } from 'react';
import { showMessage } from '@/core/flashMessage';
import { endSession } from '@/core/session/signOut';
import { splash } from '@/platform/splash';
import { store } from '../store';
import {
  appDataInitFetch,
  isUserDeactivatedFromBuilding,
  NOT_ALL,
  type StartReport,
} from './appDataInitFetch';

export function logOutInactiveUser(message: string) {
  store.dispatch(endSession());
  splash.hide();
  showMessage({ type: 'warning', message });
}

/** No start keeps anybody waiting for longer, whatever the server does. */
const LONGEST_WAIT = 30_000;

/**
 * Runs the start-up loads and tells when the app may show. What is due after each report says
 * nothing of its own failures when the start has failed already: one warning can be read, two can't.
 */
export function useStartReport(afterReport: (how: { isQuiet: boolean }) => void = () => {}) {
  const [isReady, setIsReady] = useState(false);
  const [round, setRound] = useState(0);
  const check = useEffectEvent(afterReport);

  useEffect(() => {
    let hasEnded = false;
    let hasWarned = false;

    const show = (warning?: string) => {
      clearTimeout(timer);
      setIsReady(true);
      splash.hide();
      if (warning && !hasWarned) showMessage({ type: 'warning', message: warning });
      hasWarned ||= Boolean(warning);
    };
    const timer = setTimeout(() => show(NOT_ALL), LONGEST_WAIT);

    const handle = (report: StartReport) => {
      if (isUserDeactivatedFromBuilding(report)) return logOutInactiveUser(report);
      if (report === 0) show();
      if (typeof report === 'string') show(report);
      check({ isQuiet: report !== 0 });
    };

    appDataInitFetch(handle, () => !hasEnded);
    return () => {
      hasEnded = true;
      clearTimeout(timer);
    };
  }, [round]);

  return { isReady, startAnew: () => setRound(round + 1) };
}
