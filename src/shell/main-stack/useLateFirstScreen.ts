import { useEffect, useRef } from 'react';
import { NavigationService, type ScreenName } from '@/core/navigation';

/**
 * An app that had to open without its building shows a page that every building has. When the
 * building comes, the app moves on from there to the screen on which it would have opened.
 */
export function useLateFirstScreen(first: ScreenName, isReady: boolean, hasBuilding: boolean) {
  const standIn = useRef<ScreenName | null>(null);

  useEffect(() => {
    if (!isReady) return;
    const { current } = standIn;
    standIn.current = hasBuilding ? null : first;
    if (hasBuilding && current && current !== first) NavigationService.replaceFirst(current, first);
  }, [isReady, hasBuilding, first]);
}
