import type { Promised } from './promised.ts';

export const loyaltyRewards: Promised = {};
