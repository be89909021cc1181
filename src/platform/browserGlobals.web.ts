/** Browsers have all of it. */
export const provideBrowserGlobals = () => {};
