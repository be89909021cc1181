import { ApiService } from '@/core/api/ApiService';
import { textOf } from '@/core/requests/failures';
import { doorPhone } from '@/platform/doorModules/doorModule';
import { getLatchModule } from '@/platform/doorModules/latch';
import logo from '@/Resources/Img/latch-logo.jpg';
import { disconnectLatch, setLatchAccessTokens, setLatchLocks } from '../../state/keylessAccess';
import { requestBluetoothPermissions } from '../../unlock/bluetooth';
import { Refusal, type Run, type Vendor } from '../vendor';

const MAILED =
  'We’ve sent a verification code to the email you have on file with the management team. Please check your inbox and enter the verification code below.';

type Tokens = { access_token: string; refresh_token: string };

/** Has the server send the resident a code by e-mail. */
const getLatchAuthCode = () =>
  ApiService.post('/latch/user-auth').catch((cause) => {
    const isUnknown = textOf(cause) === 'UNAUTHORIZED';
    throw new Refusal(isUnknown ? 'Latch is unauthorized' : 'Something went wrong.', { cause });
  });
const getLatchLogin = (verificationCode: string) =>
  ApiService.get<Tokens>('/latch/token', { params: { verificationCode } });
const getLatchAccessWithRefreshToken = (refreshToken: string) =>
  ApiService.post<Tokens>('/latch/refresh-token', { refreshToken });

async function enter(run: Run, { access_token, refresh_token }: Tokens) {
  // The kept token has served its turn, whatever comes now.
  if (run.isRestore) await run.keep(refresh_token);
  const locks = await run.wait(getLatchModule()!.locks(access_token));
  run.dispatch(setLatchAccessTokens(access_token, refresh_token));
  run.dispatch(setLatchLocks(locks));
  if (!run.isRestore) await run.keep(refresh_token);
}

export const latch: Vendor = {
  name: 'Latch',
  logo,
  isOffered: ({ building }) => Boolean(building.latchAvailable) && doorPhone() === 'ios',
  isInstalled: () => Boolean(getLatchModule()),
  marker: ({ keyless }) => keyless.latch.accessToken,
  doors: ({ keyless }) => keyless.latchLocks.map(({ uuid, name }) => ({ id: uuid, name })),
  button: 'OPEN LOCK',

  keptAs: 'latch',
  asks: true,
  async login(run) {
    await run.wait(getLatchAuthCode());
    const [code] = await run.ask({
      description: MAILED,
      fields: [{ placeholder: 'Authorization Code', isSecret: true }],
    });
    await enter(run, (await run.wait(getLatchLogin(code))).data);
  },
  async restore(run, refreshToken) {
    await enter(run, (await run.wait(getLatchAccessWithRefreshToken(refreshToken))).data);
  },
  logout: ({ dispatch }) => dispatch(disconnectLatch()),

  async open(run, id) {
    if (!(await run.wait(requestBluetoothPermissions()))) return;
    const { accessToken } = run.situation().keyless.latch;
    await run.wait(getLatchModule()!.unlockWithToken(accessToken ?? '', String(id)));
    return 'Lock opened successfully.';
  },
  openFailure: 'Lock connection failed. Please move closer to the device.',
};
