import { listOf } from '@/core/api/lists';
import { config } from '@/core/config';
import { path } from '@/core/links/paths';
import logo from '@/Resources/Img/Rently.png';
import { disconnectRently, setRentlyAccessTokens, setRentlyLocks } from '../state/keylessAccess';
import { cloud, DOORS_LIMIT } from './cloud';
import { renewal, type Tokens } from './renewal';
import { EMAIL_AND_PASSWORD, Refusal, toDoors, type Run, type Vendor } from './vendor';

type Home = { home_name: string; devices?: { device_id: string }[] | null };

const accounts = cloud(() => config.RENTLY_API_URL);
const devices = cloud(() => config.RENTLY_ROCKS_API_URL);
const headersFor = (token: string) => ({ headers: { Authorization: `Bearer ${token}` } });

type Answer = { access_token: string; refresh_token?: string };

const rentlyLogin = async (email: string, password: string): Promise<Tokens> => {
  const body = { email, password, app: 'keyless' };
  const { data } = await accounts().post<Answer>('oauth/token', body);
  return { accessToken: data.access_token, refreshToken: data.refresh_token ?? '' };
};

const getRentlyAccessWithRefreshToken = async (refreshtoken: string): Promise<Tokens> => {
  const body = { refreshtoken, app: 'keyless' };
  const { data } = await accounts().post<Answer>('api/refreshtoken', body);
  return { accessToken: data.access_token, refreshToken: data.refresh_token ?? refreshtoken };
};

const tokens = renewal({
  name: 'Rently',
  keptAs: 'rently',
  held: (run) => run.situation().keyless.rently,
  renew: getRentlyAccessWithRefreshToken,
  hold: setRentlyAccessTokens,
});

const getRentlyPropertiesList = async (token: string) => {
  const answer = await devices().get<{ properties?: { id: string | number }[] }>(
    'api/properties/',
    headersFor(token),
  );
  return listOf(answer.data.properties);
};

const getRentlyDeviceList = async (token: string, id: string | number) =>
  (
    await devices().get<{ community_id: string | number }>(
      path`api/properties/${id}`,
      headersFor(token),
    )
  ).data;

const getRentlyAreaDevices = async (token: string, communityId: string | number) =>
  (
    await devices().get<{ community_doors?: Record<string, Home> | null }>(
      path`api/communities/${communityId}/devices`,
      headersFor(token),
    )
  ).data;

const rentlyUnlockDevice = async (token: string, id: string) => {
  const body = { commands: { mode: 'unlock' } };
  const options = { ...headersFor(token), timeout: DOORS_LIMIT };
  return (await devices().put<{ message?: string }>(path`api/devices/${id}`, body, options)).data;
};

async function loadDoors(run: Run, token: string) {
  const [property] = await run.wait(getRentlyPropertiesList(token));
  if (!property) throw new Error('The account has no property.');
  const { community_id } = await run.wait(getRentlyDeviceList(token, property.id));
  const { community_doors } = await run.wait(getRentlyAreaDevices(token, community_id));
  const locks = listOf(Object.values(community_doors ?? {})).flatMap((home) =>
    listOf(home.devices).map(({ device_id }) => ({ uuid: device_id, name: home.home_name })),
  );
  return setRentlyLocks(locks);
}

export const rently: Vendor = {
  name: 'Rently',
  logo,
  places: { logo: 6, login: 8, doors: 3 },
  isOffered: ({ building }) => Boolean(building.rentlyAvailable),
  isInstalled: () => Boolean(config.RENTLY_API_URL && config.RENTLY_ROCKS_API_URL),
  marker: ({ keyless }) => keyless.rently.accessToken,
  doors: ({ keyless }) => toDoors(keyless.rentlyLocks),
  button: 'OPEN LOCK',

  keptAs: 'rently',
  asks: true,
  async login(run) {
    const [email, password] = await run.ask({ fields: EMAIL_AND_PASSWORD });
    await tokens.enter(run, await run.wait(rentlyLogin(email, password)), loadDoors);
  },
  restore: tokens.restore(loadDoors),
  logout: ({ dispatch }) => dispatch(disconnectRently()),

  async open(run, id) {
    const { message } = await tokens.ask(run, (accessToken) =>
      run.wait(rentlyUnlockDevice(accessToken, String(id))),
    );
    if (message !== 'Success') throw message ? new Refusal(message) : new Error('No reason given.');
    return 'Lock opened successfully.';
  },
};
