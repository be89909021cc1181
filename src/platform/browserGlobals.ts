import { getRandomValues, randomUUID } from 'expo-crypto';
import { network } from './network';

type Listener = () => void;

const listeners = new Map([
  ['offline', new Set<Listener>()],
  ['online', new Set<Listener>()],
]);

/** What the vendors' SDKs have open is closed and opened anew: it may have died without a word. */
export const reconnect = () => listeners.forEach((all) => all.forEach((listener) => listener()));

/**
 * Gives phones what the vendors' SDKs expect of a browser. Without `crypto` the chats' SDK can't start;
 * without these two events it learns up to two minutes late that the phone is online again.
 */
export function provideBrowserGlobals() {
  globalThis.crypto ??= { getRandomValues, randomUUID } as Crypto;

  if ('addEventListener' in globalThis) return;
  Object.assign(globalThis, {
    addEventListener: (name: string, listener: Listener) => void listeners.get(name)?.add(listener),
    removeEventListener: (name: string, listener: Listener) =>
      void listeners.get(name)?.delete(listener),
  });
  network.onReturn(reconnect);
}
