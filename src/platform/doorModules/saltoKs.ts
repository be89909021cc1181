import { doorModule } from './doorModule';

type SaltoKsModule = {
  /** This phone's public key. The vendor's cloud makes the digital key for it. */
  getPublicKey(installationId: string, sdkKey: string): Promise<string>;
  /** Holds the digital key to whichever lock is near. Resolves once that is open. */
  openLock(digitalKey: string): Promise<unknown>;
};

export const getSaltoKsModule = () => doorModule<SaltoKsModule>('SaltoModule');
