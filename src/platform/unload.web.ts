import { belongsToOthers } from './browserTabs';
import type { askBeforeUnload as phone } from './unload';

/** The browser asks in its own words before the page is closed or loaded anew. */
export const askBeforeUnload: typeof phone = () => {
  // One of its own for each caller: a step that is done doesn't end the question of the form below it.
  const ask = (event: BeforeUnloadEvent) => {
    // Nobody keeps a page open whose person has signed out in another tab.
    if (!belongsToOthers()) event.preventDefault();
  };
  window.addEventListener('beforeunload', ask);
  return () => window.removeEventListener('beforeunload', ask);
};
