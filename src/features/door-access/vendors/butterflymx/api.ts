import { listOf } from '@/core/api/lists';
import { config } from '@/core/config';
import { path, query } from '@/core/links/paths';
import type {
  IntercomCall,
  IntercomDoor,
  IntercomKeychain,
  IntercomResource,
  IntercomUser,
} from '../../records';
import { cloud, DOORS_LIMIT } from '../cloud';
import type { Tokens } from '../renewal';

const oauth = cloud(() => config.BUTTERFLYMX_OATH_API_URL);
const client = cloud(() => config.BUTTERFLYMX_API_URL);

const JSON_API = 'application/vnd.api+json';
const headersFor = (accessToken: string) => ({
  headers: { Authorization: `Bearer ${accessToken}`, Accept: JSON_API, 'Content-Type': JSON_API },
});

/** The vendor's page where residents sign in. It never learns the app's secret. */
export const getButterflyMXUri = () =>
  config.BUTTERFLYMX_OATH_API_URL.replace(/\/*$/, '/oauth/authorize') +
  query({
    client_id: config.BUTTERFLYMX_CLIENT_ID,
    redirect_uri: config.BUTTERFLYMX_REDIRECT_URI,
    response_type: 'code',
  });

async function getTokens(body: object): Promise<Tokens> {
  const { data } = await oauth().post<{ access_token: string; refresh_token: string }>(
    'oauth/token',
    {
      ...body,
      client_id: config.BUTTERFLYMX_CLIENT_ID,
      client_secret: config.BUTTERFLYMX_SECRET_ID,
      redirect_uri: config.BUTTERFLYMX_REDIRECT_URI,
    },
  );
  return { accessToken: data.access_token, refreshToken: data.refresh_token };
}
export const getButterflyMXAccessToken = (code: string) =>
  getTokens({ grant_type: 'authorization_code', code });
export const getButterflyMXAccessRefreshToken = (refreshToken: string) =>
  getTokens({ grant_type: 'refresh_token', refresh_token: refreshToken });

type Page<Resource> = { data?: Resource[]; links?: { next?: string | null } };

const getPage = async <Resource>(address: string, accessToken: string) =>
  (await client().get<Page<Resource>>(address, headersFor(accessToken))).data;

/** One that tells nothing of itself is left out, or it would take the whole list with it. */
const tellingOf = <Resource extends { attributes: object }>({ data }: Page<Resource>) =>
  listOf(data).filter(({ attributes }) => attributes);

/** All of them, page by page. */
const getAll =
  <Resource extends { attributes: object }>(address: string) =>
  async (accessToken: string) => {
    const found: Resource[] = [];
    for (let next: string | null | undefined = address; next;) {
      const page: Page<Resource> = await getPage(next, accessToken);
      found.push(...tellingOf(page));
      // An empty page is the last one, whatever it says.
      next = page.data?.length ? page.links?.next : null;
    }
    return found;
  };

export const getButterflyMXAccessDoors = getAll<IntercomDoor>('v3/devices');
export const getButterflyMXKeychains = getAll<IntercomKeychain>('v3/keychains');

/** Of the histories the newest entries are enough. */
export const getButterflyMXCalls = async (accessToken: string) =>
  listOf((await getPage<IntercomCall>('v3/me/calls', accessToken)).data);
export const getButterflyMXAccesses = async (accessToken: string) =>
  tellingOf(await getPage<IntercomResource>('v3/door_releases', accessToken));

export const getButterflyMXUser = async (accessToken: string) =>
  (await client().get<IntercomUser>('v3/me?include=tenants.unit', headersFor(accessToken))).data;

/** Sends a visitor a key of the keychain: by e-mail, or else as a text message. */
export const createButterflyMXVirtualKey = (
  accessToken: string,
  keychainId: string,
  recipient: string,
  name: string,
) => {
  const receiver = recipient.includes('@') ? { email: recipient } : { sms_number: recipient };
  return client().post(
    path`v3/keychains/${keychainId}/virtual_keys`,
    { data: { attributes: { name, ...receiver }, type: 'virtual_keys', relationships: null } },
    headersFor(accessToken),
  );
};

/** How long a keychain opens doors: for a time, on some weekdays, or once. */
export type KeychainPreset = 'custom' | 'recurring' | 'one_time';

export const createButterflyMXKeychain = (
  accessToken: string,
  preset: KeychainPreset,
  attributes: object,
  doors: Pick<IntercomDoor, 'id' | 'type'>[],
) =>
  client().post<{ data: IntercomKeychain }>(
    path`v3/keychains/${preset}`,
    {
      data: {
        attributes,
        type: 'keychains',
        relationships: {
          tenant: { data: { type: 'tenants', id: config.BUTTERFLYMX_TENANT_ID } },
          devices: { data: doors.map(({ id, type }) => ({ id, type })) },
        },
      },
    },
    headersFor(accessToken),
  );

export const DoorType = { keypads: 'keypads', panels: 'panels' } as const;

/** What the request names beside the unit: a panel, a keypad or nothing. */
const doorRelationship = (id: string, type: string) => {
  if (type === DoorType.panels) return { panel: { data: { type: 'panel', id } } };
  return type === DoorType.keypads ? { device: { data: { type: 'keypads', id } } } : {};
};

export const getButterflyMXAccessOpenDoor = (
  accessToken: string,
  { doorId, type, unitId }: { doorId: string; type: string; unitId: string },
) =>
  client().post(
    'v3/me/open_door',
    {
      data: {
        attributes: {},
        type: 'open_door',
        relationships: {
          ...doorRelationship(doorId, type),
          unit: { data: { type: 'unit', id: unitId } },
        },
      },
    },
    { ...headersFor(accessToken), timeout: DOORS_LIMIT },
  );
