import { useSyncExternalStore } from 'react';
import type { BuildingType } from '@/core/utils/constants';

type Opening = { type: BuildingType };

let current: Opening | null = null;
const listeners = new Set<() => void>();

function set(opening: Opening | null) {
  current = opening;
  listeners.forEach((listener) => listener());
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** A waiting session is being opened, by the menu or on the welcome screen. The newest one counts. */
export function beginOpening(type: BuildingType) {
  const opening = { type };
  set(opening);
  const isWanted = () => current === opening;
  return { isWanted, end: () => isWanted() && set(null) };
}

/** The person has chosen something else: the answer that is on its way opens nothing. */
export const giveUpOpening = () => set(null);

export const useOpeningType = () => useSyncExternalStore(subscribe, () => current?.type ?? null);
