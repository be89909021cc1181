import { OFFLINE } from '@/core/requests/failures';

/** A screen's own words for what could not be loaded. Whoever is offline reads that. */
export const loadText = (error: string, text: string) =>
  error === OFFLINE ? error : error && text;
