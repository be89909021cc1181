import * as SecureStore from 'expo-secure-store';
import { secretKey } from './secretKey';
import type { KeyValueStore } from './storage';

/**
 * The phone's keychain. A read that fails rejects, so that a caller can tell "nothing stored" from
 * "unreadable for the moment" (a phone that hasn't been unlocked since it started).
 */
export const secrets: KeyValueStore = {
  getItem: async (key) => SecureStore.getItemAsync(secretKey(key)),
  setItem: async (key, value) =>
    SecureStore.setItemAsync(secretKey(key), value, {
      // A call starts the app on a locked iPhone, too.
      keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK,
    }),
  removeItem: async (key) => SecureStore.deleteItemAsync(secretKey(key)),
};
