import { ApiService } from '@/core/api/ApiService';
import { listOf } from '@/core/api/lists';
import { endsWithin } from '@/core/requests/endsWithin';
import { isInDoubt, textOf } from '@/core/requests/failures';
import { doorPhone } from '@/platform/doorModules/doorModule';
import { getLatchModule } from '@/platform/doorModules/latch';
import logo from '@/Resources/Img/latch-logo.jpg';
import { disconnectLatch, setLatchAccessTokens, setLatchLocks } from '../../state/keylessAccess';
import { requestBluetoothPermissions } from '../../unlock/bluetooth';
import { renewal, type Tokens } from '../renewal';
import {
  AUTHORIZATION_CODE,
  isTurnedDown,
  Refusal,
  toDoors,
  type Run,
  type Vendor,
} from '../vendor';

/** It ends before anybody reads that the door is slow and may still open. */
const SHORT_LOOK = 5000;

const MAILED =
  'We’ve sent a verification code to the email you have on file with the management team. Please check your inbox and enter the verification code below.';

type Answer = { access_token: string; refresh_token: string };
const tokensIn = ({ data }: { data: Answer }): Tokens => ({
  accessToken: data.access_token,
  refreshToken: data.refresh_token,
});

/** Has the server send the resident a code by e-mail. After a lost answer it may be there. */
const getLatchAuthCode = () =>
  ApiService.post('/latch/user-auth').catch((cause) => {
    if (isInDoubt(cause)) return;
    const isUnknown = textOf(cause) === 'UNAUTHORIZED';
    throw new Refusal(isUnknown ? 'Latch is unauthorized' : 'Something went wrong.', { cause });
  });
const getLatchLogin = async (verificationCode: string) =>
  tokensIn(await ApiService.get<Answer>('/latch/token', { params: { verificationCode } }));
const getLatchAccessWithRefreshToken = async (refreshToken: string) =>
  tokensIn(await ApiService.post<Answer>('/latch/refresh-token', { refreshToken }));

const tokens = renewal({
  name: 'Latch',
  keptAs: 'latch',
  held: (run) => run.situation().keyless.latch,
  renew: getLatchAccessWithRefreshToken,
  hold: setLatchAccessTokens,
});
const listLocks = async (token: string) => listOf(await getLatchModule()!.locks(token));
const loadDoors = async (_: Run, token: string) => setLatchLocks(await listLocks(token));

export const latch: Vendor = {
  name: 'Latch',
  logo,
  places: { logo: 2, login: 6, doors: 2 },
  isOffered: ({ building }) => Boolean(building.latchAvailable) && doorPhone() === 'ios',
  isInstalled: () => Boolean(getLatchModule()),
  marker: ({ keyless }) => keyless.latch.accessToken,
  doors: ({ keyless }) => toDoors(keyless.latchLocks),
  button: 'OPEN LOCK',

  keptAs: 'latch',
  asks: true,
  async login(run) {
    await run.wait(getLatchAuthCode());
    const [code] = await run.ask({ description: MAILED, fields: AUTHORIZATION_CODE });
    await tokens.enter(run, await run.wait(getLatchLogin(code)), loadDoors);
  },
  /** The module doesn't tell when a token has expired, so each start of the app takes a new one. */
  async restore(run) {
    const token = await tokens.renewed(run, null);
    run.dispatch(await run.wait(loadDoors(run, token)));
  },
  logout: ({ dispatch }) => dispatch(disconnectLatch()),

  async open(run, id) {
    if (!(await run.wait(requestBluetoothPermissions()))) return;
    const { accessToken } = run.situation().keyless.latch;
    const unlock = (token: string) =>
      run.wait(getLatchModule()!.unlockWithToken(token, String(id)));
    try {
      await unlock(accessToken ?? '');
    } catch (failure) {
      // The module gives no reason. A token that has expired doesn't list the locks either.
      const looking = listLocks(accessToken ?? '').then(
        () => false,
        () => true,
      );
      // Without reception nobody knows, and whoever stands too far away reads that.
      const isExpired = await run.wait(endsWithin(SHORT_LOOK, looking).catch(() => false));
      if (!isExpired) throw failure;
      const newToken = await tokens.renewed(run, accessToken).catch((cause) => {
        throw isTurnedDown(cause) ? cause : failure;
      });
      await unlock(newToken);
    }
    return 'Lock opened successfully.';
  },
  openFailure: 'Lock connection failed. Please move closer to the device.',
};
