import { useSyncExternalStore } from 'react';

function subscribe(listener: () => void) {
  const viewport = window.visualViewport;
  viewport?.addEventListener('resize', listener);
  viewport?.addEventListener('scroll', listener);
  return () => {
    viewport?.removeEventListener('resize', listener);
    viewport?.removeEventListener('scroll', listener);
  };
}

/** A phone's browser lays its keyboard over the page and tells only which part stays visible. */
function coveredHeight() {
  const viewport = window.visualViewport;
  const isZoomed = !viewport || viewport.scale > 1;
  if (isZoomed) return 0;
  return Math.max(Math.round(window.innerHeight - viewport.height - viewport.offsetTop), 0);
}

export const useKeyboardCover = (_viewHeight: number) =>
  useSyncExternalStore(subscribe, coveredHeight, () => 0);
