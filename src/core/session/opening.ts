import { createShared } from '@/core/store/createShared';
import type { BuildingType } from '@/core/utils/constants';

type Opening = { type: BuildingType };

const current = createShared<Opening | null>(null);

/** A waiting session is being opened, by the menu or on the welcome screen. The newest one counts. */
export function beginOpening(type: BuildingType) {
  const opening = { type };
  current.set(opening);
  const isWanted = () => current.get() === opening;
  return { isWanted, end: () => isWanted() && current.set(null) };
}

/** The person has chosen something else: the answer that is on its way opens nothing. */
export const giveUpOpening = () => current.set(null);

export const useOpeningType = () => current.useValue()?.type ?? null;
