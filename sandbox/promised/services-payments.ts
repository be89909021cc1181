import type { Promised } from './promised.ts';

export const servicesPayments: Promised = {};
