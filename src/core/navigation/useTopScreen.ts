import { useSyncExternalStore } from 'react';
import { NavigationService } from './NavigationService';

/**
 * The name of the screen on top, for what lies around all screens. A navigator's own `route` doesn't
 * tell: it stays the same while the screens in it change.
 */
export const useTopScreen = () =>
  useSyncExternalStore(NavigationService.onChange, NavigationService.topScreen);
