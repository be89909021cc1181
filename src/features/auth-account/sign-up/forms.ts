import { z } from 'zod';
import { email, newPassword } from '@/core/forms/rules';
import type { Picture } from '@/platform/photos';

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

const required = (message: string) => z.string().min(1, message);

export const validationCommunityCodeSchema = z.object({
  code: required('Community code is required')
    .regex(/^[0-9]*$/, 'Community code must be numeric')
    .max(6, 'Code is too long'),
});

export const validationEmailSchema = z.object({ email }).and(newPassword);

export const validationPersonalDataSchema = z.object({
  firstName: required('First name is required').min(2, 'Required at least 2 characters'),
  lastName: required('Last name is required').min(2, 'Required at least 2 characters'),
  address: required('Address is required'),
  apartment: required('Apt# number is required'),
  zipCode: required('Zip code is required')
    .regex(/^[0-9]*$/, 'Numeric only')
    .min(5, 'At least 5 characters'),
  phone: required('Phone number is required').length(21, 'Invalid phone number format'),
  isChecked: z.literal(true, 'Policy is required'),
});
