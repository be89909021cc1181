import type { NetworkStatus } from './network';

export const network = {
  getStatus: async (): Promise<NetworkStatus> => ({
    isConnected: navigator.onLine,
    // It knows no more, and a person who is connected must be able to go on.
    isInternetReachable: navigator.onLine,
  }),
};
