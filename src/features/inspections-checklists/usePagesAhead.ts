import { useEffect, useEffectEvent } from 'react';
import { inspectionScreens } from './screens';

/**
 * Loads the code of the pages that come next, as long as there is a connection: in a cellar a browser
 * can't get it any more.
 */
export function usePagesAhead(...names: (keyof typeof inspectionScreens)[]): void {
  const load = useEffectEvent(() =>
    names.forEach((name) => void inspectionScreens[name].preload()),
  );
  useEffect(() => load(), []);
}
