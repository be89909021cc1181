import { listOf } from '@/core/api/lists';
import { config } from '@/core/config';
import logo from '@/Resources/Img/Akuvox.png';
import { disconnectAkuvox, setAkuvoxAccessToken, setAkuvoxLocks } from '../state/keylessAccess';
import { cloud, DOORS_LIMIT } from './cloud';
import { renewal, type Tokens } from './renewal';
import { EMAIL_AND_PASSWORD, toDoors, type Run, type Vendor } from './vendor';

type Answer = { datas: { access_token: string; refresh_token: string } };
type Device = { mac: string; relay?: { door_name: string }[] | null };

const client = cloud(() => config.AKUVOX_API_URL);

const tokensIn = ({ data: { datas } }: { data: Answer }): Tokens => ({
  accessToken: datas.access_token,
  refreshToken: datas.refresh_token,
});

const akuvoxLogin = async (user: string, pwd: string) => {
  const body = { user, pwd, response_type: 'passwd', client_id: config.AKUVOX_CLIENT_ID };
  return tokensIn(await client().post<Answer>('oauth/login', body));
};

/** The vendor wants the secret in the address. */
const getAkuvoxAccessWithRefreshToken = async (refreshToken: string) => {
  const params = {
    grant_type: 1,
    client_id: config.AKUVOX_CLIENT_ID,
    client_secret: config.AKUVOX_CLIENT_SECRET,
    refresh_token: refreshToken,
  };
  return tokensIn(await client().get<Answer>('oauth/token', { params, doesSomething: true }));
};

const loadDoors = async (_: Run, token: string) => {
  const answer = await client().get<{ datas: { dev_list?: Device[] } }>('userinfo', {
    params: { token },
  });
  return setAkuvoxLocks(
    listOf(answer.data.datas.dev_list).map(({ mac, relay }) => ({
      uuid: mac,
      name: relay?.[0]?.door_name ?? '',
    })),
  );
};

const akuvoxUnlockDevice = (token: string, mac: string) =>
  client().post('opendoor/remote', { mac, relay: 0 }, { params: { token }, timeout: DOORS_LIMIT });

const tokens = renewal({
  name: 'Akuvox',
  keptAs: 'akuvox',
  held: (run) => run.situation().keyless.akuvox,
  renew: getAkuvoxAccessWithRefreshToken,
  hold: setAkuvoxAccessToken,
});

export const akuvox: Vendor = {
  name: 'Akuvox',
  logo,
  places: { logo: 8, login: 1, doors: 7 },
  isOffered: ({ building }) => Boolean(building.akuvoxAvailable),
  isInstalled: () => Boolean(config.AKUVOX_API_URL),
  marker: ({ keyless }) => keyless.akuvox.accessToken,
  doors: ({ keyless }) => toDoors(keyless.akuvoxLocks),
  button: 'OPEN LOCK',

  keptAs: 'akuvox',
  asks: true,
  async login(run) {
    const [email, password] = await run.ask({ fields: EMAIL_AND_PASSWORD });
    await tokens.enter(run, await run.wait(akuvoxLogin(email, password)), loadDoors);
  },
  restore: tokens.restore(loadDoors),
  logout: ({ dispatch }) => dispatch(disconnectAkuvox()),

  async open(run, mac) {
    const { status } = await tokens.ask(run, (accessToken) =>
      run.wait(akuvoxUnlockDevice(accessToken, String(mac))),
    );
    if (status === 200) return 'Lock opened successfully.';
  },
};
