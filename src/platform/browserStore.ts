import { belongsToOthers, followToken } from './browserTabs';
import type { Storage } from './storage';

/**
 * The browser's own storage. A browser may refuse it (private windows, blocked site data, a full
 * disk); the app then works from memory until the page closes.
 */
const memory = new Map<string, string>();

/** A page that another tab has made somebody else's neither learns nor leaves anything. */
async function own<Result>(step: () => Result): Promise<Result> {
  return belongsToOthers() ? new Promise(() => {}) : step();
}

export const browserStore: Storage = {
  getItem: (key) =>
    own(() => {
      if (memory.has(key)) return memory.get(key) ?? null;
      try {
        return window.localStorage.getItem(key);
      } catch {
        return null;
      }
    }),
  setItem: (key, value) =>
    own(() => {
      try {
        window.localStorage.setItem(key, value);
        memory.delete(key);
      } catch {
        memory.set(key, value);
      }
      followToken();
    }),
  removeItem: (key) =>
    own(() => {
      memory.delete(key);
      try {
        window.localStorage.removeItem(key);
      } catch {
        // Nothing was stored there either.
      }
      followToken();
    }),
  getKeys: () =>
    own(() => {
      try {
        return [...memory.keys(), ...Object.keys(window.localStorage)];
      } catch {
        return [...memory.keys()];
      }
    }),
};
