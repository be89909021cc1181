import { useSyncExternalStore } from 'react';

let moves = 0;
const listeners = new Set<() => void>();

function change(by: number) {
  moves += by;
  listeners.forEach((listener) => listener());
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** Runs what changes the places of the stored sessions. */
export async function whileMoving<Result>(move: () => Promise<Result>) {
  change(1);
  try {
    return await move();
  } finally {
    change(-1);
  }
}

/** While this is true, what the storage says of the sessions is about to change. */
export const useAreSessionsMoving = () => useSyncExternalStore(subscribe, () => moves > 0);
