import { doorModule } from './doorModule';

export type DormakabaKeyFile = { FileId: string | number; [field: string]: unknown };

type DormakabaModule = {
  initSdk(
    mobileAppId: number,
    integrationUser: string,
    apiKey: string,
    serverUrl: string,
  ): Promise<unknown>;
  /** What the vendor calls this installation of the app. */
  getAppInstanceId(): Promise<string>;
  onRegister(pushToken: string, publicRegistrationId: string): Promise<unknown>;
  onCompleteRegister(preAuthToken: string): Promise<unknown>;
  onSyncWithBackend(): Promise<unknown>;
  /** The text means nothing, but the module asks for one. */
  getAllNeonFiles(text: 'dummyTxt'): Promise<DormakabaKeyFile[]>;
  /** From now on the key opens the lock that the phone touches, until it is taken back. */
  onActivateNeonFile(fileId: DormakabaKeyFile['FileId']): Promise<unknown>;
  onDeactivateNeonFile(fileId: DormakabaKeyFile['FileId']): Promise<unknown>;
  /** Keeps the phone's wallet from showing its own passes at a lock. */
  requestPassPresentationSuppression(): Promise<unknown>;
};

export const getDormakabaModule = () => doorModule<DormakabaModule>('DormakabaNativeModule');

/** Watches for the locks that a phone touches. */
export const getLegicManager = () => doorModule<{ startMonitoring(): unknown }>('LegicManager');
