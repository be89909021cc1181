import { doorModule } from './doorModule';

type RemoteLockModule = {
  isSdkInitialized(): Promise<boolean>;
  initializeSDK(subscriptionKey: string, options: object, flag: true): Promise<unknown>;
  authenticate(idToken: string, accessRightsToken: string, integrationId: string): Promise<unknown>;
  getAccessRights(): Promise<unknown>;
  /** What a lock is sent to open. */
  fetchPayloadForActiveRight(): Promise<unknown>;
  scanForDevices(): Promise<unknown>;
  getFoundDevices(): Promise<{ serialNumber: string; name: string }[]>;
  /** Opens the lock. */
  connectAndSendPayload(serialNumber: string): Promise<unknown>;
};

export const getRemoteLockModule = () => doorModule<RemoteLockModule>('AllegionNativeModule');
