/** A page has no launch screen. */
export const splash = {
  keep() {},
  hide() {},
};
