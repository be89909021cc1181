import { createShared, onSessionEnd } from '@/core/store';
import type { VendorKey } from './registry';

/**
 * Why the doors of a vendor are missing:
 * - "unknown": nobody could tell whether the person has a login there;
 * - "missed": there is one, and no answer came;
 * - "ended": the vendor no longer takes it.
 * The first two are asked for again by themselves.
 */
export type Trouble = 'unknown' | 'missed' | 'ended';

type Standing = {
  /** The newest login, restore or sign-out. Only that one counts. */
  turn?: object;
  /** Whether doors are on their way. */
  isComing?: boolean;
  trouble?: Trouble;
};

/** How somebody stands with each vendor. What the vendor has given them lies in the store. */
const standings = createShared<Partial<Record<VendorKey, Standing>>>({});
onSessionEnd(() => standings.set({}));

export const useStandings = standings.useValue;
export const standingOf = (key: VendorKey): Standing => standings.get()[key] ?? {};
export const changeStanding = (key: VendorKey, changed: Standing) =>
  standings.set({ ...standings.get(), [key]: { ...standingOf(key), ...changed } });
