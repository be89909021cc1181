import type { GuestValues } from '../data/guestValues';

/** A step of a guest's form opens above it, with what stands there now, and hands back its changes. */
export type StepParams = {
  guest: GuestValues;
  onGoBack?: (changes: Partial<GuestValues>) => void;
};

export type StepProps = { params: StepParams; goBack: () => void };
