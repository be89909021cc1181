import { z } from 'zod';

/** Rules that several forms share. They are checked in order, and the first message counts. */
export const emailAddress = z
  .string()
  .min(1, 'Email is required')
  .check(z.email('Invalid email format'));

export const email = emailAddress.regex(
  /^[^\s@]+@[^\s@]+\.[^\s@]+$/,
  'Email must contain a valid domain',
);

/** A new password, typed twice. The list of rules beside the field asks for a little more. */
export const newPassword = z
  .object({
    password: z
      .string()
      .min(1, 'Password is required')
      .regex(/^(?=.*[a-z])(?=.*[A-Z])(?=.*[0-9]).{6,}$/, 'Password too weak'),
    confirm: z.string().min(1, 'Confirm password is required'),
  })
  .refine(({ password, confirm }) => password === confirm, {
    path: ['confirm'],
    message: "Passwords don't match",
  });
