import { useZone } from '@/core/building/state';
import { useBackgroundLoad } from '@/core/requests/useBackgroundLoad';
import { createShared, onSessionEnd, useAppDispatch } from '@/core/store';
import { useToday } from '@/core/time/clock';
import { loadEarlier } from './getEvents';

/** The last day on which they were asked for. */
const knownOn = createShared('');
onSessionEnd(() => knownOn.set(''));

/**
 * Sees to it that the store holds what began before today and is still on. The lists themselves load from
 * today on, each time that somebody looks; this comes at the start of the app and on each new day.
 */
export function useEarlierEvents() {
  const dispatch = useAppDispatch();
  const today = useToday(useZone());
  const isKnown = knownOn.useValue() === today;
  useBackgroundLoad({
    key: isKnown ? null : ['events', 'earlier', today],
    load: async () => {
      await dispatch(loadEarlier());
      knownOn.set(today);
    },
  });
}
