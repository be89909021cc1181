import { ApiService } from '@/core/api/ApiService';
import { config } from '@/core/config';
import { isInDoubt } from '@/core/requests/failures';
import { getRemoteLockModule } from '@/platform/doorModules/remoteLock';
import logo from '@/Resources/Img/remotelock-logo.png';
import {
  disconnectRemoteLock,
  setRemoteLockAccessTokens,
  setRemoteLocks,
} from '../../state/keylessAccess';
import { requestBluetoothPermissions } from '../../unlock/bluetooth';
import { AUTHORIZATION_CODE, Refusal, WAIT, type Run, type Vendor } from '../vendor';

const MAILED =
  'We’ve sent a authorization code. Please check your e-mail inbox and enter the authorization code below.';

/** Has the server send the resident a code by e-mail. After a lost answer it may be there. */
const getRemoteLockAuthCode = () =>
  ApiService.post('/remote-lock/request-otp').catch((cause) => {
    if (isInDoubt(cause)) return;
    throw new Refusal('Something went wrong.', { cause });
  });
/** Who is linked to the vendor already needs no code. */
const getRemoteLockTokens = async (otp: string | null) =>
  (
    await ApiService.post<{ idToken: string; accessRightsToken: string }>('/remote-lock/login', {
      otp,
    })
  ).data;

/** What the locks are opened with. */
async function fetchRights(run: Run) {
  const module = getRemoteLockModule()!;
  await run.wait(module.getAccessRights());
  await run.pause(2000);
  await run.wait(module.fetchPayloadForActiveRight());
}

/** Looks for the locks that are near. */
async function findLocks(run: Run) {
  if (!(await run.wait(requestBluetoothPermissions(!run.isRestore)))) return;
  const module = getRemoteLockModule()!;
  await run.wait(module.scanForDevices());
  await run.pause(4000);
  const found = await run.wait(module.getFoundDevices());
  run.dispatch(setRemoteLocks(found.map(({ serialNumber, name }) => ({ serialNumber, name }))));
  run.tell('success', found.length > 0 ? `Found ${found.length} lock(s)` : 'No locks found');
}

async function scan(run: Run) {
  await fetchRights(run);
  await findLocks(run);
}

async function enter(run: Run, code: string | null) {
  const module = getRemoteLockModule()!;
  const isInitialized = await run.wait(module.isSdkInitialized());
  const { idToken, accessRightsToken } = await run.wait(getRemoteLockTokens(code));
  if (!isInitialized) {
    await run.wait(module.initializeSDK(config.REMOTE_LOCK_SUB_KEY, {}, true));
    await run.pause(3000);
  }
  // The module remembers the last person, and would open their locks.
  await run.wait(
    module.authenticate(idToken, accessRightsToken, config.REMOTE_LOCK_INTEGRATION_ID),
  );
  run.dispatch(setRemoteLockAccessTokens(idToken, accessRightsToken));
  await run.keep('remotelockLoggedIn');
  // Locks that aren't found now are found later, by pulling the list down.
  run.goOn(run.pause(6000).then(() => scan(run)));
}

export const remoteLock: Vendor = {
  name: 'RemoteLock',
  logo,
  places: { logo: 11, login: 5, doors: 5 },
  isOffered: ({ building }) => Boolean(building.remoteLockAvailable),
  isInstalled: () =>
    Boolean(
      getRemoteLockModule() && config.REMOTE_LOCK_SUB_KEY && config.REMOTE_LOCK_INTEGRATION_ID,
    ),
  marker: ({ keyless }) => keyless.remoteLock.accessToken,
  doors: ({ keyless }) =>
    keyless.remoteLocks.map(({ serialNumber, name }) => ({ id: serialNumber, name })),
  button: 'OPEN LOCK',

  keptAs: 'remotelock',
  asks: true,
  async login(run) {
    if (run.situation().user?.remoteLockId) {
      run.show(WAIT);
      return enter(run, null);
    }
    await run.wait(getRemoteLockAuthCode());
    const [code] = await run.ask({ description: MAILED, fields: AUTHORIZATION_CODE });
    run.show(WAIT);
    await enter(run, code);
  },
  async restore(run) {
    // After a new sign-in the module opens nothing for a while, so only a login that has ended gets one.
    const isIn =
      run.situation().keyless.remoteLock.accessToken &&
      (await fetchRights(run).then(
        () => true,
        () => false,
      ));
    if (!isIn) return enter(run, null);
    run.goOn(findLocks(run));
  },
  logout: ({ dispatch }) => dispatch(disconnectRemoteLock()),

  async open(run, serialNumber) {
    if (!(await run.wait(requestBluetoothPermissions()))) return;
    await run.wait(getRemoteLockModule()!.connectAndSendPayload(String(serialNumber)));
    return 'Lock opened successfully.';
  },
  refresh: scan,
};
