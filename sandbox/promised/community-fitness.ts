import type { Promised } from './promised.ts';

export const communityFitness: Promised = {};
