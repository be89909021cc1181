import { belongsToOthers } from './browserTabs';
import type { askBeforeUnload as phone } from './unload';

function ask(event: BeforeUnloadEvent) {
  // Nobody keeps a page open whose person has signed out in another tab.
  if (!belongsToOthers()) event.preventDefault();
}

/** The browser asks in its own words before the page is closed or loaded anew. */
export const askBeforeUnload: typeof phone = () => {
  window.addEventListener('beforeunload', ask);
  return () => window.removeEventListener('beforeunload', ask);
};
