import type { Promised } from './promised.ts';

export const messagingCalls: Promised = {};
