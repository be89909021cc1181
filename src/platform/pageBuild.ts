/** The app on a phone brings all of its code along. */
export const pageBuild = { renew: async () => false };
