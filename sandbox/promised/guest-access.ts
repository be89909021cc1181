import type { Promised } from './promised.ts';

export const guestAccess: Promised = {};
