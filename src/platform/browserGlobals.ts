import { getRandomValues, randomUUID } from 'expo-crypto';
import { network } from './network';

type Listener = () => void;

/**
 * Gives phones what the vendors' SDKs expect of a browser. Without `crypto` the chats' SDK can't start;
 * without these two events it learns up to two minutes late that the phone is online again.
 */
export function provideBrowserGlobals() {
  globalThis.crypto ??= { getRandomValues, randomUUID } as Crypto;

  if ('addEventListener' in globalThis) return;
  const listeners = new Map([
    ['offline', new Set<Listener>()],
    ['online', new Set<Listener>()],
  ]);
  Object.assign(globalThis, {
    addEventListener: (name: string, listener: Listener) => void listeners.get(name)?.add(listener),
    removeEventListener: (name: string, listener: Listener) =>
      void listeners.get(name)?.delete(listener),
  });
  // "offline" closes what was open until then: it may have died without knowing it.
  network.onReturn(() => listeners.forEach((all) => all.forEach((listener) => listener())));
}
