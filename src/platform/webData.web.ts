import type { webData as phoneData } from './webData';

/** Pages from elsewhere store theirs with the browser, out of reach. */
export const webData: typeof phoneData = { clear: async () => {}, forget: () => {} };
