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

/** What is due after it says nothing of its own failures when the start has failed already. */
export type StartStep = { isQuiet: boolean };

/** No start keeps anybody waiting for longer, whatever the server does. */
const LONGEST_WAIT = 30_000;

/** Runs the start-up loads, tells when the app may show, and each step on the way there. */
export function useStartReport(onStep: (step: StartStep) => void = () => {}) {
  const [isReady, setIsReady] = useState(false);
  const [round, setRound] = useState(0);
  const tell = useEffectEvent(onStep);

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
      tell({ isQuiet: report !== 0 });
    };

    appDataInitFetch(handle, () => !hasEnded);
    return () => {
      hasEnded = true;
      clearTimeout(timer);
    };
  }, [round]);

  return { isReady, startAnew: () => setRound(round + 1) };
}
