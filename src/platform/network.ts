import { addEventListener, fetch as fetchState } from '@react-native-community/netinfo';

export type NetworkStatus = { isConnected: boolean };

export const network = {
  async getStatus(): Promise<NetworkStatus> {
    try {
      return { isConnected: (await fetchState()).isConnected ?? true };
    } catch {
      // Not knowing must not stop a request that might work.
      return { isConnected: true };
    }
  },
  /** Calls back each time that the device comes online again. Returns how to stop that. */
  onReturn(listener: () => void) {
    let wasConnected = true;
    return addEventListener(({ isConnected }) => {
      if (isConnected === null) return;
      if (isConnected && !wasConnected) listener();
      wasConnected = isConnected;
    });
  },
};
