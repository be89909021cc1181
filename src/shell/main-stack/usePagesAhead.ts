import { useEffect } from 'react';
import { Platform } from 'react-native';
import { network } from '@/platform/network';
import { inPause, whenIdle } from '@/platform/whenIdle';
import { screens } from '../screens';

async function loadPages(isWanted: () => boolean) {
  for (const screen of Object.values(screens)) {
    await new Promise<void>(inPause);
    if (!isWanted()) return;
    if ('preload' in screen) await screen.preload();
  }
}

/**
 * In a browser the code of a page would load on its first visit, and a bad line keeps it shut: in a cellar,
 * at a door. So it comes ahead, one page after the other, while there is nothing more urgent to do.
 */
export function usePagesAhead() {
  useEffect(() => {
    if (Platform.OS !== 'web') return;
    let isThere = true;
    const load = () => void loadPages(() => isThere);
    const stops = [whenIdle(load), network.onReturn(load)];
    return () => {
      isThere = false;
      stops.forEach((stop) => stop());
    };
  }, []);
}
