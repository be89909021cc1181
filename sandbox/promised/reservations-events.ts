import type { Promised } from './promised.ts';

export const reservationsEvents: Promised = {};
