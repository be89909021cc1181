import { SIGN_UP_FORM_VALUES, type SignUpValues } from './forms';

export type NewAccount = {
  email: string;
  /** The building's management approves new accounts itself. Null when nobody knows. */
  manualApproval?: boolean | null;
};

const EMPTY = {
  /** What the last step holds: whoever steps back to correct the address finds it again. */
  person: SIGN_UP_FORM_VALUES,
  hasAskedForPhoto: false,
  /** What it has sent last, and what becomes of it. */
  sent: null as { values: SignUpValues; account: Promise<NewAccount> } | null,
};

/** Outlives the screen of the last step and ends with that of the first. It never leaves the memory. */
export const signUpDraft = { ...EMPTY };
export const clearSignUpDraft = () => void Object.assign(signUpDraft, EMPTY);
