import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useOnReturn } from '@/core/requests/useOnReturn';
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

/** Runs whenever the person comes back to the screen: from another one, or from outside the app. */
export function useOnVisit(onVisit: () => unknown) {
  const navigation = useNavigation();
  useOnReturn(onVisit);
  useOnForeground(() => {
    if (navigation.isFocused()) onVisit();
  });
}
