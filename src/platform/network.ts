import { addEventListener, fetch as fetchState } from '@react-native-community/netinfo';

export type NetworkStatus = { isConnected: boolean; isInternetReachable: boolean | null };

export const network = {
  async getStatus(): Promise<NetworkStatus> {
    try {
      const { isConnected, isInternetReachable } = await fetchState();
      return { isConnected: isConnected ?? true, isInternetReachable };
    } catch {
      // Not knowing must not stop a request that might work.
      return { isConnected: true, isInternetReachable: null };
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
