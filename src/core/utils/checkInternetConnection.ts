import { network } from '@/platform/network';

/**
 * Whether the device has a connection. What phones tell beyond that is whether one test address answers,
 * which some networks keep shut.
 */
export const checkInternetConnection = async (): Promise<boolean> =>
  (await network.getStatus()).isConnected;
