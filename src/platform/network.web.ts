import type { NetworkStatus } from './network';

export const network = {
  // A browser tells only whether it has a network. Nearly every network leads to the internet.
  getStatus: async (): Promise<NetworkStatus> => ({ isConnected: navigator.onLine }),
  onReturn(listener: () => void) {
    window.addEventListener('online', listener);
    return () => window.removeEventListener('online', listener);
  },
};
