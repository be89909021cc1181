import type { openUpdate as phoneUpdate } from './openUpdate';

/** A page is up to date as soon as it is loaded anew. */
export const openUpdate: typeof phoneUpdate = () => {
  window.location.reload();
  return true;
};
