import type { Promised } from './promised.ts';

export const valetParking: Promised = {};
