import { useEffect } from 'react';
import { appState } from '@/platform/appState';
import { outdated } from './answers';
import type { RecordName } from './records';

const MINUTE = 60_000;

/**
 * For a page that lies open all day, while others add to its records: every few minutes it looks for
 * what is new.
 */
export function useLooksByItself(records: RecordName, minutes: number) {
  useEffect(() => {
    const look = () => appState.current() === 'active' && outdated(records);
    const timer = setInterval(look, minutes * MINUTE);
    return () => clearInterval(timer);
  }, [records, minutes]);
}
