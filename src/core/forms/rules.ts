import type { Rule, Schema } from './schema';

export const required =
  (message: string): Rule<string> =>
  (text) =>
    text === '' && message;

/** An empty field only misses its text: what the text must look like doesn't matter yet. */
export const matches =
  (pattern: RegExp, message: string): Rule<string> =>
  (text) =>
    text !== '' && !pattern.test(text) && message;

export const atLeast = (count: number, message: string) =>
  matches(new RegExp(`^[^]{${count},}$`), message);

/** People have the strangest names in front of the "@": what their provider accepts is right. */
const EMAIL = /^[^\s@(),:;<>"[\]\\]+@([\p{L}\d]([\p{L}\d-]*[\p{L}\d])?\.)+\p{L}[\p{L}\d-]+$/u;

export const emailAddress = [required('Email is required'), matches(EMAIL, 'Invalid email format')];

export const email = [
  // Comes first: for the general check an address without a dot behind its "@" is wrong as well.
  matches(/^(?![^\s@]+@[^\s@.]+$)/, 'Email must contain a valid domain'),
  ...emailAddress,
];

/** A new password, typed twice. The list of rules beside the field asks for a little more. */
export const newPassword: Schema<{ password: string; confirm: string }> = {
  password: [
    required('Password is required'),
    matches(/^(?=.*[a-z])(?=.*[A-Z])(?=.*[0-9]).{6,}$/, 'Password too weak'),
  ],
  confirm: [
    required('Confirm password is required'),
    (confirm, { password }) => confirm !== password && "Passwords don't match",
  ],
};
