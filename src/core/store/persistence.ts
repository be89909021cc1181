import type { Store } from 'redux';
import { endsWithin } from '@/core/requests/endsWithin';
import { storage } from '@/platform/storage';
import { RESTORED, type RootState, type SliceName } from './rootReducer';

/** Only these slices are written to the device. */
const KEPT: SliceName[] = ['session', 'portal', 'feedNews'];
const KEY = 'persist:root';

/** What the last run has left, slice by slice; each is a text of its own in the stored record. */
function read(text: string | null): Partial<RootState> {
  const record: Record<string, string> = JSON.parse(text ?? '{}');
  return Object.fromEntries(
    KEPT.flatMap((name) => (record[name] ? [[name, JSON.parse(record[name])]] : [])),
  );
}

type Persistor = {
  /** Fulfilled, also after a failure, once the app may begin with what was stored. */
  restored: Promise<void>;
  /** Writes what there is, and tells when that is done. */
  flush: () => Promise<void>;
};

/** Restores the kept slices, then writes each of their changes to the device. */
export function persist(store: Store<RootState>): Persistor {
  let written: string | undefined;
  let writing = Promise.resolve();

  const write = () => {
    const state = store.getState();
    const text = JSON.stringify(
      Object.fromEntries(KEPT.map((name) => [name, JSON.stringify(state[name])])),
    );
    if (text === written) return writing;
    written = text;
    writing = writing
      .then(() => storage.setItem(KEY, text))
      .catch((failure) => {
        console.warn('The state could not be stored:', failure);
      });
    return writing;
  };

  const restore = async () => {
    try {
      // A device that doesn't answer must not keep the app from showing.
      const state = read(await endsWithin(5000, storage.getItem(KEY)));
      store.dispatch({ type: RESTORED, state });
    } catch (failure) {
      console.warn('The stored state could not be read:', failure);
    }
    let kept = KEPT.map((name) => store.getState()[name]);
    store.subscribe(() => {
      const state = store.getState();
      if (KEPT.every((name, index) => state[name] === kept[index])) return;
      kept = KEPT.map((name) => state[name]);
      void write();
    });
  };

  return { restored: restore(), flush: write };
}
