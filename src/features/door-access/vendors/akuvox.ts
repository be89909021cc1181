import { listOf } from '@/core/api/lists';
import { config } from '@/core/config';
import logo from '@/Resources/Img/Akuvox.png';
import { disconnectAkuvox, setAkuvoxAccessToken, setAkuvoxLocks } from '../state/keylessAccess';
import { cloud } from './cloud';
import { EMAIL_AND_PASSWORD, type Run, type Vendor } from './vendor';

type Tokens = { access_token: string; refresh_token: string };
type Device = { mac: string; relay?: { door_name: string }[] | null };

const client = cloud(() => config.AKUVOX_API_URL);

const akuvoxLogin = async (user: string, pwd: string) => {
  const body = { user, pwd, response_type: 'passwd', client_id: config.AKUVOX_CLIENT_ID };
  return (await client().post<{ datas: Tokens }>('oauth/login', body)).data.datas;
};

/** The vendor wants the secret in the address. */
const getAkuvoxAccessWithRefreshToken = async (refreshToken: string) => {
  const params = {
    grant_type: 1,
    client_id: config.AKUVOX_CLIENT_ID,
    client_secret: config.AKUVOX_CLIENT_SECRET,
    refresh_token: refreshToken,
  };
  return (await client().get<{ datas: Tokens }>('oauth/token', { params })).data.datas;
};

const getAkuvoxDevices = async (token: string) => {
  const answer = await client().get<{ datas: { dev_list?: Device[] } }>('userinfo', {
    params: { token },
  });
  return listOf(answer.data.datas.dev_list);
};

const akuvoxUnlockDevice = (token: string, mac: string) =>
  client().post('opendoor/remote', { mac, relay: 0 }, { params: { token } });

async function enter(run: Run, { access_token, refresh_token }: Tokens) {
  // The kept token has served its turn, whatever comes now.
  if (run.isRestore) await run.keep(refresh_token);
  const devices = await run.wait(getAkuvoxDevices(access_token));
  run.dispatch(setAkuvoxAccessToken(access_token, refresh_token));
  run.dispatch(
    setAkuvoxLocks(
      devices.map(({ mac, relay }) => ({ uuid: mac, name: relay?.[0]?.door_name ?? '' })),
    ),
  );
  if (!run.isRestore) await run.keep(refresh_token);
}

export const akuvox: Vendor = {
  name: 'Akuvox',
  logo,
  isOffered: ({ building }) => Boolean(building.akuvoxAvailable),
  isInstalled: () => Boolean(config.AKUVOX_API_URL),
  marker: ({ keyless }) => keyless.akuvox.accessToken,
  doors: ({ keyless }) => keyless.akuvoxLocks.map(({ uuid, name }) => ({ id: uuid, name })),
  button: 'OPEN LOCK',

  keptAs: 'akuvox',
  asks: true,
  async login(run) {
    const [email, password] = await run.ask({ fields: EMAIL_AND_PASSWORD });
    await enter(run, await run.wait(akuvoxLogin(email, password)));
  },
  async restore(run, refreshToken) {
    await enter(run, await run.wait(getAkuvoxAccessWithRefreshToken(refreshToken)));
  },
  tellsFailedRestore: true,
  logout: ({ dispatch }) => dispatch(disconnectAkuvox()),

  async open(run, mac) {
    const { accessToken } = run.situation().keyless.akuvox;
    const { status } = await run.wait(akuvoxUnlockDevice(accessToken ?? '', String(mac)));
    if (status === 200) return 'Lock opened successfully.';
  },
};
