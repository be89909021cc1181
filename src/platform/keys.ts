/** Phones have no such keys; see the browser's side. */
export const followKeys = () => {};
