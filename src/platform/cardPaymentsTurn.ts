import { useEffect, useId, useSyncExternalStore } from 'react';

/*
 * The vendor's SDK knows one card field. It takes the newest for the one on show, and forgets that one
 * when any other goes, even if both change places in the same moment. So only the field that was
 * opened last is drawn, and it waits until the one before it is really gone.
 */
const waiting: string[] = [];
let drawn = '';
let isClearing = false;
const listeners = new Set<() => void>();

/** How long a phone may take to let go of a field, in milliseconds. */
const CLEARING = 250;

function draw(id: string) {
  drawn = id;
  listeners.forEach((listener) => listener());
}

function settle() {
  const next = waiting.at(-1) ?? '';
  if (isClearing || next === drawn) return;
  if (drawn === '') return draw(next);
  isClearing = true;
  draw('');
  setTimeout(() => {
    isClearing = false;
    settle();
  }, CLEARING);
}

const listen = (listener: () => void) => {
  listeners.add(listener);
  return () => listeners.delete(listener);
};

/** Whether it is this field's turn to be drawn. */
export function useCardFieldTurn() {
  const id = useId();
  useEffect(() => {
    waiting.push(id);
    settle();
    return () => {
      waiting.splice(waiting.indexOf(id), 1);
      settle();
    };
  }, [id]);
  return useSyncExternalStore(listen, () => drawn === id);
}
