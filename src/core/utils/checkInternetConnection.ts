import { network } from '@/platform/network';

/** True only when the internet is known to be reachable. */
export async function checkInternetConnection(): Promise<boolean> {
  const { isConnected, isInternetReachable } = await network.getStatus();
  return isConnected && isInternetReachable === true;
}
