import { atLeast, email, matches, newPassword, required } from '@/core/forms/rules';
import type { Schema } from '@/core/forms/schema';
import type { Picture } from '@/platform/photos';
import { nameRules, phoneRules } from '../personRules';

/** All that a newcomer fills in, in three steps. */
export const SIGN_UP_FORM_VALUES = {
  code: '',
  email: '',
  password: '',
  confirm: '',
  firstName: '',
  lastName: '',
  address: '',
  apartment: '',
  zipCode: '',
  phone: '',
  isChecked: false,
  avatar: null as Picture | null,
};
export type SignUpValues = typeof SIGN_UP_FORM_VALUES;

type Step = Schema<SignUpValues>;

export const validationCommunityCodeSchema = {
  code: [
    required('Community code is required'),
    matches(/^[0-9]*$/, 'Community code must be numeric'),
    matches(/^.{0,6}$/, 'Code is too long'),
  ],
};

export const validationEmailSchema = { email, ...newPassword };

export const validationPersonalDataSchema: Step = {
  firstName: nameRules('First name is required'),
  lastName: nameRules('Last name is required'),
  address: [required('Address is required')],
  apartment: [required('Apt# number is required')],
  zipCode: [
    required('Zip code is required'),
    matches(/^[0-9]*$/, 'Numeric only'),
    atLeast(5, 'At least 5 characters'),
  ],
  phone: phoneRules,
  isChecked: [(isChecked) => !isChecked && 'Policy is required'],
};
