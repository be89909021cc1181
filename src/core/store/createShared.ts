import { useSyncExternalStore } from 'react';

/**
 * One value that code outside of React sets and screens follow, such as the message that shows now:
 *
 *   const message = createShared<Message | null>(null);
 *   message.set(…);                            // anywhere
 *   const shown = message.useValue();          // in a component, drawn anew with each change
 *
 * For what only lives as long as the app runs. What belongs to the signed-in person, or to several
 * features, lies in a slice.
 */
export function createShared<Value>(initial: Value) {
  let value = initial;
  const listeners = new Set<() => void>();
  const get = () => value;
  const listen = (listener: () => void) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  };
  return {
    get,
    set(next: Value) {
      if (Object.is(next, value)) return;
      value = next;
      listeners.forEach((tell) => tell());
    },
    useValue: () => useSyncExternalStore(listen, get, get),
    /** A part of it: what else changes draws nothing anew. */
    usePart<Part>(select: (all: Value) => Part) {
      const read = () => select(value);
      return useSyncExternalStore(listen, read, read);
    },
  };
}
