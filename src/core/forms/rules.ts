import { z } from 'zod';

/** Rules that several forms share. They are checked in order, and the first message counts. */
export const email = z
  .string()
  .min(1, 'Email is required')
  .check(z.email('Invalid email format'))
  .regex(/^[^\s@]+@[^\s@]+\.[^\s@]+$/, 'Email must contain a valid domain');
