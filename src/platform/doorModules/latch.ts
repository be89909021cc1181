import { doorModule } from './doorModule';

/** Only iPhones have it. */
type LatchModule = {
  locks(accessToken: string): Promise<{ uuid: string; name: string }[]>;
  /** Resolves once the lock is open. */
  unlockWithToken(accessToken: string, lockId: string): Promise<unknown>;
};

export const getLatchModule = () => doorModule<LatchModule>('LatchNativeModule');
