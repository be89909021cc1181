import type { Promised } from './promised.ts';

export const maintenanceRequests: Promised = {};
