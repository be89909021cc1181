/**
 * In a browser the settings arrive with the page, so that another port or another edition needs no
 * new build. The server that hands out the page writes them into it.
 */
export const settings: Record<string, unknown> =
  (globalThis as { __SETTINGS__?: Record<string, unknown> }).__SETTINGS__ ?? {};
