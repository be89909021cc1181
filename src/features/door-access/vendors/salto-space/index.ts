import { ApiService } from '@/core/api/ApiService';
import { config } from '@/core/config';
import { RequestFailure } from '@/core/requests/failures';
import { followUp } from '@/core/requests/followUp';
import { isTeam } from '@/core/session/roles';
import { getDormakabaModule } from '@/platform/doorModules/dormakaba';
import { getSaltoSpaceModule } from '@/platform/doorModules/saltoSpace';
import logo from '@/Resources/Img/SaltoSpace.png';
import { disconnectSaltoSpace, setSaltoSpaceAccessToken } from '../../state/keylessAccess';
import { isTurnedDown, type Run, type Vendor } from '../vendor';

/** The key comes from the platform's own server. */
export const saltoSpaceLoginUser = () =>
  ApiService.get<{ BinaryData?: string } | null>('salto-space/key-binary');

/** Otherwise the phone's wallet shows its own passes at the lock. */
const quietenWallet = () =>
  followUp('The wallet', async () => {
    if (!config.ENABLE_PASS_PRESENT_SUPPRESSION) return;
    await getDormakabaModule()?.requestPassPresentationSuppression();
  });

async function askForKey() {
  const key = (await saltoSpaceLoginUser()).data?.BinaryData;
  if (!key) throw new RequestFailure('refused', { status: 404 });
  return key;
}

async function fetchKey(run: Run) {
  const key = await run.wait(askForKey()).catch((failure) => {
    // One that was taken back would go on opening.
    if (isTurnedDown(failure)) run.dispatch(disconnectSaltoSpace());
    throw failure;
  });
  run.dispatch(setSaltoSpaceAccessToken(key));
  void run.keep(key).catch(() => {});
  void quietenWallet();
}

export const saltoSpace: Vendor = {
  name: 'SaltoSpace',
  logo,
  places: { logo: 9, login: 10, doors: 8 },
  isOffered: ({ building }) =>
    Boolean(building.saltoSpaceAvailable) || config.VISITORS_APP_SALTO_SPACE,
  isInstalled: () => Boolean(getSaltoSpaceModule()),
  marker: ({ keyless }) => keyless.saltoSpace.accessToken,
  doors: ({ keyless }) =>
    keyless.saltoSpace.accessToken ? [{ id: 'saltospace', name: 'Salto Space Key' }] : [],
  button: 'OPEN LOCK',

  keptAs: 'salto',
  staysKept: (_, { user }) => isTeam(user?.user?.role),
  login: fetchKey,
  restore: fetchKey,
  logout: ({ dispatch }) => dispatch(disconnectSaltoSpace()),

  phoneKey: {
    async unlock(run) {
      const key = run.situation().keyless.saltoSpace.accessToken ?? '';
      await run.wait(Promise.resolve(getSaltoSpaceModule()?.unlock(key)));
    },
  },
};
