/** What the vendors' SDKs have open is closed and opened anew: it may have died without a word. */
export const reconnect = () =>
  ['offline', 'online'].forEach((name) => window.dispatchEvent(new Event(name)));

/** Browsers have all of it. */
export const provideBrowserGlobals = () => {};
