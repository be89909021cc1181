import { listOf } from '@/core/api/lists';
import { config } from '@/core/config';
import { path, query } from '@/core/links/paths';
import type { SaltoLock } from '../../records';
import { cloud } from '../cloud';

const identity = cloud(() => config.SALTO_OAUTH_URL);
const client = cloud(() => config.SALTO_API_URL);
const withToken = (accessToken: string) => ({
  headers: { Authorization: `Bearer ${accessToken}` },
});

const identityPage = (address: string) => config.SALTO_OAUTH_URL.replace(/\/*$/, address);

export const getSaltoKSAuthUrl = (codeChallenge: string) =>
  identityPage('/connect/authorize') +
  query({
    code_challenge: codeChallenge,
    code_challenge_method: 'S256',
    response_type: 'code',
    client_id: config.SALTO_CLIENT_ID,
    redirect_uri: config.SALTO_REDIRECT_URI,
    scope: 'user_api.full_access',
  });

/** Ends what the sign-in page remembers. */
export const getSaltoKSLogoutUrl = () => identityPage('/connect/endsession');

export async function getSaltoKSToken(code: string, codeVerifier: string) {
  const fields = {
    code,
    redirect_uri: config.SALTO_REDIRECT_URI,
    grant_type: 'authorization_code',
    code_verifier: codeVerifier,
    client_id: config.SALTO_CLIENT_ID,
  };
  const form = query(fields).slice(1);
  return (await identity().post<{ access_token: string }>('connect/token', form)).data.access_token;
}

type List<Item> = { items?: Item[] };

/** Those of the first site. */
export async function getSaltoLocks(accessToken: string) {
  const sites = await client().get<List<{ id: string }>>('v1.1/sites', withToken(accessToken));
  const locks = await client().get<List<SaltoLock>>(
    path`v1.1/sites/${sites.data.items?.[0]?.id}/locks`,
    withToken(accessToken),
  );
  return listOf(locks.data.items);
}

/** A phone that the vendor knows. */
export type SaltoDevice = {
  id: string;
  device_uid: string;
  mkey?: { expiry_date?: string } | null;
};

export const saltoGetDevices = async (accessToken: string) => {
  const { data } = await client().get<List<SaltoDevice>>('v1.1/me/devices', withToken(accessToken));
  return listOf(data.items);
};

export const saltoRegisterUserDevice = async (
  accessToken: string,
  publicKey: string,
  { deviceId, deviceName }: { deviceId: string; deviceName: string },
) => {
  const body = { device_uid: deviceId, device_name: deviceName, public_key: publicKey };
  return (await client().post<SaltoDevice>('v1.1/me/devices', body, withToken(accessToken))).data;
};

export const saltoUpdateDeviceCertificate = (
  accessToken: string,
  deviceId: string,
  publicKey: string,
) =>
  client().put(
    path`v1.1/me/devices/${deviceId}/certificate`,
    { public_key: publicKey },
    withToken(accessToken),
  );

export const saltoGetDigitalKey = async (accessToken: string, deviceId: string) =>
  (
    await client().get<{ mkey_data: string }>(
      path`v1.1/me/devices/${deviceId}/mkey`,
      withToken(accessToken),
    )
  ).data.mkey_data;
