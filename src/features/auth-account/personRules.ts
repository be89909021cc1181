import { atLeast, matches, required } from '@/core/forms/rules';

/** The rules for a first or last name, in the sign-up as in the profile. */
export const nameRules = (missing: string) => [
  required(missing),
  atLeast(2, 'Required at least 2 characters'),
];

/** The text must fill the mask of all phone fields, which has no other country code. */
export const phoneRules = [
  required('Phone number is required'),
  matches(/^\+1( - \d{3}){2} - \d{4}$/, 'Invalid phone number format'),
];
