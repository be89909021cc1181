import type { Promised } from './promised.ts';

export const homeBuilding: Promised = {};
