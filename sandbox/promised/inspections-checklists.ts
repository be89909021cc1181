import type { Promised } from './promised.ts';

export const inspectionsChecklists: Promised = {};
