import { useEffect } from 'react';
import { links } from '@/platform/links';
import { handleLink, handleStartLink } from './links';
import { logoutOnUpdate, logoutWithoutToken } from './storedSession';

/**
 * What the app checks when it starts. A link that came meanwhile, or that started the app, waits for
 * the checks: they may sign somebody out.
 */
export function useStart(isNavigationReady: boolean) {
  useEffect(() => {
    if (!isNavigationReady) return;
    const checked = logoutOnUpdate().then(logoutWithoutToken);
    checked.then(handleStartLink);
    return links.onLink((url) => {
      if (url) checked.then(() => handleLink(url));
    });
  }, [isNavigationReady]);
}
