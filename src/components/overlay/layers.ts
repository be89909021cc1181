import { useSyncExternalStore, type ReactNode } from 'react';

type OpenLayer = { id: string; content: ReactNode };

let layers: readonly OpenLayer[] = [];
const listeners = new Set<() => void>();
const tellAll = () => listeners.forEach((listener) => listener());
const listen = (listener: () => void) => {
  listeners.add(listener);
  return () => listeners.delete(listener);
};

function set(next: readonly OpenLayer[]) {
  layers = next;
  tellAll();
}

/** Opens a layer above all others, or draws an open one anew in its place. */
export function putLayer(id: string, content: ReactNode) {
  const isOpen = layers.some((layer) => layer.id === id);
  set(
    isOpen
      ? layers.map((layer) => (layer.id === id ? { id, content } : layer))
      : [...layers, { id, content }],
  );
}

export const removeLayer = (id: string) => set(layers.filter((layer) => layer.id !== id));

/** The open layers, the lowest first. */
export const useLayers = () =>
  useSyncExternalStore(
    listen,
    () => layers,
    () => layers,
  );

/** The second tap of a double tap comes within this time, and a card has arrived by then. */
const DOUBLE_TAP = 350;

let isSettling = false;
let timer: ReturnType<typeof setTimeout>;

function setSettling(next: boolean) {
  isSettling = next;
  tellAll();
}

/**
 * People tap twice where once is enough. The first tap opens or closes a layer; the second must hit
 * neither what came nor what was uncovered, so for a moment presses go nowhere.
 */
export function swallowPresses() {
  clearTimeout(timer);
  timer = setTimeout(setSettling, DOUBLE_TAP, false);
  setSettling(true);
}

/** Whether presses go nowhere at present. */
export const useIsSettling = () =>
  useSyncExternalStore(
    listen,
    () => isSettling,
    () => isSettling,
  );
