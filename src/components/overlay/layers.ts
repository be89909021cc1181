import type { ReactNode } from 'react';
import { createShared } from '@/core/store/createShared';

type OpenLayer = { id: string; content: ReactNode };

const layers = createShared<readonly OpenLayer[]>([]);

/** Opens a layer above all others, or draws an open one anew in its place. */
export function putLayer(id: string, content: ReactNode) {
  const open = layers.get();
  const isOpen = open.some((layer) => layer.id === id);
  layers.set(
    isOpen
      ? open.map((layer) => (layer.id === id ? { id, content } : layer))
      : [...open, { id, content }],
  );
}

export const removeLayer = (id: string) =>
  layers.set(layers.get().filter((layer) => layer.id !== id));

/** The open layers, the lowest first. */
export const useLayers = layers.useValue;

/** The second tap of a double tap comes within this time, and a card has arrived by then. */
export const DOUBLE_TAP = 350;
/** Whoever presses this soon after a change has decided before it. */
export const REACTION = 200;
/** So long it takes to read what one's own press has changed. */
export const HURRY = 500;

const isSettling = createShared(false);
let timer: ReturnType<typeof setTimeout>;

/**
 * People tap twice where once is enough. The first tap opens or closes a layer; the second must hit
 * neither what came nor what was uncovered, so for a moment presses go nowhere.
 */
export function swallowPresses() {
  clearTimeout(timer);
  timer = setTimeout(isSettling.set, DOUBLE_TAP, false);
  isSettling.set(true);
}

/** Whether presses go nowhere at present. */
export const useIsSettling = isSettling.useValue;
