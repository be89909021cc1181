import { ApiService } from '@/core/api/ApiService';
import { withLists } from '@/core/api/lists';
import { path } from '@/core/links/paths';
import { changes } from '@/core/requests/answers';
import { unlessDone } from '@/core/requests/failures';
import { LOOK_LIMIT } from '@/core/requests/patience';

/** The names under which the server keeps a person's logins. "salto" is Salto Space. */
export type KeylessProviderKey =
  | 'akuvox'
  | 'bmx'
  | 'brivo'
  | 'coolautomation'
  | 'dormakaba'
  | 'latch'
  | 'remotelock'
  | 'rently'
  | 'salto'
  | 'swiftlane';

export type KeylessAuthRecord = { provider: KeylessProviderKey; refreshToken?: string | null };

/** Somebody at a door waits for it, or for what comes after it. Both can be asked for again. */
const BRIEFLY = { timeout: LOOK_LIMIT };

/** The logins that outlast a restart of the app. */
export const getKeylessAuthSessions = async () =>
  (await withLists(ApiService.get<KeylessAuthRecord[]>('/keyless/auth', BRIEFLY))).data;

export const saveKeylessRefreshToken = (provider: KeylessProviderKey, refreshToken: string) =>
  ApiService.post(path`/keyless/${provider}/auth`, { refreshToken, data: false }, BRIEFLY);

export const logoutKeylessRefreshToken = (provider: KeylessProviderKey) => {
  const isForgotten = async () =>
    getRefreshTokenByProvider(await getKeylessAuthSessions(), provider) === null;
  const forgetting = ApiService.post(path`/keyless/${provider}/logout`, { data: false });
  return changes(null, forgetting).catch(unlessDone<unknown>(isForgotten));
};

export const getRefreshTokenByProvider = (
  sessions: KeylessAuthRecord[],
  provider: KeylessProviderKey,
) => sessions.find((session) => session.provider === provider)?.refreshToken ?? null;

/** A visitor's keys; the first one counts. */
export const getGuestKeys = () =>
  withLists(ApiService.get<{ BinaryData: string }[]>('/client/guest/keys'));
