import type { NetworkStatus } from './network';

export const network = {
  getStatus: async (): Promise<NetworkStatus> => ({
    isConnected: navigator.onLine,
    isInternetReachable: null,
  }),
};
