import { OFFLINE } from '@/core/requests/failures';

/** What the packages say when something could not be loaded. Whoever is offline reads that. */
export const loadText = (error: string, text: string) =>
  error === OFFLINE ? error : error && text;
