import { useEffect, useEffectEvent } from 'react';
import { appState } from '@/platform/appState';

/** Runs whenever the app comes back to the foreground. */
export function useOnForeground(onForeground: () => unknown) {
  const comeBack = useEffectEvent(onForeground);
  useEffect(() => {
    let wasAway = false;
    return appState.onChange((state) => {
      if (state === 'active' && wasAway) comeBack();
      wasAway = state === 'background' || (wasAway && state === 'inactive');
    });
  }, []);
}
