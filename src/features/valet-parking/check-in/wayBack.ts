import type { ScreenNavigation } from '@/core/navigation';

/** Leads back over several screens at once: to the one that now lies so many below the uppermost. */
export function wayBack(navigation: ScreenNavigation, count: number) {
  const { routes, index } = navigation.getState();
  const { key } = routes[Math.max(index - count, 0)];
  return () => {
    const state = navigation.getState();
    const place = state.routes.findIndex((route) => route.key === key);
    // The second tap of a double tap finds it on top already.
    if (place >= 0 && place < state.index) navigation.pop(state.index - place);
  };
}
