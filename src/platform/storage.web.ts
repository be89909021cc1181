import { browserStore } from './browserStore';
import { belongsToOthers } from './browserTabs';

export const storage = browserStore;

/** Tells what another tab has stored under the keys that begin so. */
export const onStoredElsewhere = (
  start: string,
  listener: (before: string | null, after: string | null, key: string) => void,
) =>
  window.addEventListener('storage', ({ key, oldValue, newValue }) => {
    if (key?.startsWith(start) && !belongsToOthers()) listener(oldValue, newValue, key);
  });
