import { onSessionEnd } from '@/core/store';
import { createShared } from '@/core/store/createShared';
import type { BuildingType } from '@/core/utils/constants';

type Opening = { type: BuildingType };

const current = createShared<Opening | null>(null);
/** Whose session couldn't be opened, from wherever that was tried. */
const refused = createShared<BuildingType | null>(null);
onSessionEnd(() => refused.set(null));

/** A waiting session is being opened, by the menu or on the welcome screen. The newest one counts. */
export function beginOpening(type: BuildingType) {
  const opening = { type };
  current.set(opening);
  const isWanted = () => current.get() === opening;
  return {
    isWanted,
    refuse: () => refused.set(type),
    end: () => isWanted() && current.set(null),
  };
}

/** The person has chosen something else: the answer that is on its way opens nothing. */
export const giveUpOpening = () => current.set(null);

export const useOpeningType = () => current.useValue()?.type ?? null;
export const useRefusedType = refused.useValue;
