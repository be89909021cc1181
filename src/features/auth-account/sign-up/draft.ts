import { SIGN_UP_FORM_VALUES, type SignUpValues } from './forms';

/**
 * What the three steps have collected. It outlives their screens, so that a step back costs nothing,
 * and ends with the first of them. It never leaves the memory: a password is among it.
 */
let draft: SignUpValues = SIGN_UP_FORM_VALUES;

export const getSignUpDraft = () => draft;

export const changeSignUpDraft = (changes: Partial<SignUpValues>) => {
  draft = { ...draft, ...changes };
};

export const clearSignUpDraft = () => {
  draft = SIGN_UP_FORM_VALUES;
};
