import type { KeyValueStore } from './storage';

/**
 * The browser's own storage. A browser may refuse it (private windows, blocked site data, a full
 * disk); the app then works from memory until the page closes.
 */
const memory = new Map<string, string>();

export const browserStore: KeyValueStore = {
  async getItem(key) {
    if (memory.has(key)) return memory.get(key) ?? null;
    try {
      return window.localStorage.getItem(key);
    } catch {
      return null;
    }
  },
  async setItem(key, value) {
    try {
      window.localStorage.setItem(key, value);
      memory.delete(key);
    } catch {
      memory.set(key, value);
    }
  },
  async removeItem(key) {
    memory.delete(key);
    try {
      window.localStorage.removeItem(key);
    } catch {
      // Nothing was stored there either.
    }
  },
};
