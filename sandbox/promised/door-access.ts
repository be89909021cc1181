import type { Promised } from './promised.ts';

export const doorAccess: Promised = {};
