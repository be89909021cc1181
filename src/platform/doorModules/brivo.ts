import { doorModule } from './doorModule';

type BrivoModule = {
  /** JSON of `clientId`, `clientSecret` and `useSDKStorage`. */
  init(settings: string): Promise<unknown>;
  /** Both answer with JSON: the pass, its tokens, and the sites with their doors. */
  redeemPass(email: string, passCode: string): Promise<string>;
  refreshPass(tokens: string): Promise<string>;
  unlockAccessPoint(pass: unknown, accessPointId: string): Promise<unknown>;
};

export const getBrivoModule = () => doorModule<BrivoModule>('BrivoSDKModule');
