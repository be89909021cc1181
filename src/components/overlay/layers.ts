import { useSyncExternalStore, type ReactNode } from 'react';

export type OpenLayer = { id: string; content: ReactNode };

let layers: readonly OpenLayer[] = [];
const listeners = new Set<() => void>();

function set(next: readonly OpenLayer[]) {
  layers = next;
  listeners.forEach((listener) => listener());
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
    (listener) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    () => layers,
    () => layers,
  );
