import type { ReactNode } from 'react';
import { createShared } from '@/core/store/createShared';
import type { Place } from './placeOf';

type OpenLayer = { id: string; isWaiting: boolean; content: ReactNode };

const layers = createShared<readonly OpenLayer[]>([]);

/** Opens a layer above all others, or draws an open one anew in its place. */
export function putLayer(id: string, isWaiting: boolean, content: ReactNode) {
  const next = { id, isWaiting, content };
  const open = layers.get();
  const isOpen = open.some((layer) => layer.id === id);
  layers.set(isOpen ? open.map((layer) => (layer.id === id ? next : layer)) : [...open, next]);
}

export const removeLayer = (id: string) =>
  layers.set(layers.get().filter((layer) => layer.id !== id));

/** The open layers, the lowest first. */
export const useLayers = layers.useValue;

/** The second tap of a double tap comes within this time, and a card has arrived by then. */
export const DOUBLE_TAP = 350;

type Shield = { time: number; place?: Place };

const shield = createShared<Shield | null>(null);
let timer: ReturnType<typeof setTimeout>;

/**
 * For a moment presses go nowhere, or not to one place. The kit sees to it where a press opens, closes,
 * changes or removes something. A screen does only where something moves by itself.
 */
export function swallowPresses(time = DOUBLE_TAP, place?: Place) {
  clearTimeout(timer);
  timer = setTimeout(shield.set, time, null);
  shield.set({ time, place });
}

/** Where presses go nowhere at present. */
export const useShield = shield.useValue;
