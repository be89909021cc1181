import { NavigationContext } from '@react-navigation/native';
import { use, useEffect } from 'react';
import { showMessage, shownMessage } from '@/core/flashMessage';
import { loadText } from '@/core/utils/loadText';
import { appState } from '@/platform/appState';
import { lookFor } from './answers';
import type { RecordName } from './records';

const MINUTE = 60_000;

/**
 * For a page that lies open all day, while others add to its records: every few minutes it looks for
 * what is new, and says so when it can't.
 */
export function useLooksByItself(records: RecordName, minutes: number) {
  const navigation = use(NavigationContext);
  useEffect(() => {
    let isTold = false;
    const look = async () => {
      if (appState.current() !== 'active') return;
      const error = await lookFor(records);
      const message = error && loadText(error, 'This page may not be up to date.');
      // What was opened from the page is renewed with it, and speaks for itself.
      if (navigation?.isFocused() === false) return;
      if (!message) isTold = false;
      // Over another message it waits for the next look.
      if (!message || isTold || shownMessage()) return;
      showMessage({ type: 'warning', message });
      isTold = true;
    };
    const timer = setInterval(look, minutes * MINUTE);
    return () => clearInterval(timer);
  }, [records, minutes, navigation]);
}
