import type { Promised } from './promised.ts';

export const packages: Promised = {};
