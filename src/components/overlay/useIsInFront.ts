import { NavigationContext } from '@react-navigation/native';
import { use, useSyncExternalStore } from 'react';
import { NavigationService } from '@/core/navigation';

/** Whether no other screen lies above the one around, whose dialogs wait as long. */
export function useIsInFront() {
  const navigation = use(NavigationContext);
  return useSyncExternalStore(NavigationService.onChange, () => navigation?.isFocused() ?? true);
}
