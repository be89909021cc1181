import { browserStore } from './browserStore';
import { belongsToOthers } from './browserTabs';

export const storage = browserStore;

/** Tells what another tab has stored under a key. */
export const onStoredElsewhere = (
  key: string,
  listener: (before: string | null, after: string | null) => void,
) =>
  window.addEventListener('storage', (event) => {
    if (event.key === key && !belongsToOthers()) listener(event.oldValue, event.newValue);
  });
