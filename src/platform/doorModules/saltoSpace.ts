import { doorModule } from './doorModule';

type SaltoSpaceModule = {
  /** Holds the key to whichever lock is near. Resolves once that is open. */
  unlock(key: string): Promise<unknown>;
};

export const getSaltoSpaceModule = () =>
  doorModule<SaltoSpaceModule>('SaltoJustINMobileNativeModule');
