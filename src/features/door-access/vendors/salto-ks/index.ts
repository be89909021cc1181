import { lazyComponent } from '@/components/lazyComponent';
import { config } from '@/core/config';
import { getSaltoKsModule } from '@/platform/doorModules/saltoKs';
import { createPkcePair } from '@/platform/pkce';
import logo from '@/Resources/Img/salto-logo.png';
import {
  disconnectSalto,
  setSaltoAccessToken,
  setShowSaltoKSLogoutWebView,
} from '../../state/keylessAccess';
import { requestBluetoothPermissions } from '../../unlock/bluetooth';
import { signInPage } from '../signInPage';
import { toRefusal } from '../toRefusal';
import type { Vendor } from '../vendor';
import { getSaltoKSAuthUrl, getSaltoKSToken } from './api';
import { fetchSaltoLocks, LOCKS_FAILURE, prepare } from './prepare';

export const saltoKs: Vendor = {
  name: 'SaltoKS',
  logo,
  places: { logo: 7, login: 9, doors: 9 },
  isOffered: ({ building }) => Boolean(building.saltoKSAvailable),
  isInstalled: () => Boolean(getSaltoKsModule() && config.SALTO_OAUTH_URL && config.SALTO_API_URL),
  marker: ({ keyless }) => keyless.salto.accessToken,
  doors: ({ keyless }) =>
    keyless.saltoLocks.map(({ id, customer_reference }) => ({ id, name: customer_reference })),
  button: 'OPEN',

  async login(run) {
    const { codeVerifier, codeChallenge } = await run.wait(createPkcePair());
    const page = {
      name: 'Login to Salto KS',
      link: getSaltoKSAuthUrl(codeChallenge),
      redirect: config.SALTO_REDIRECT_URI,
      retryText: 'Login failed. Please try again.',
    };
    const token = await signInPage(run, page, (code) => getSaltoKSToken(code, codeVerifier));
    run.dispatch(setSaltoAccessToken(token));
    await prepare(run);
  },
  resume: prepare,
  logout({ dispatch }) {
    dispatch(disconnectSalto());
    dispatch(setShowSaltoKSLogoutWebView(true));
  },

  /** The key opens whichever lock is near. */
  async open(run) {
    if (!(await run.wait(requestBluetoothPermissions()))) return;
    const keyIn = () => run.situation().keyless.salto.digitalKey;
    if (!keyIn()) await prepare(run);
    const digitalKey = keyIn();
    if (!digitalKey) throw new Error('The key has not come yet.');
    await run.wait(getSaltoKsModule()!.openLock(digitalKey)).catch(toRefusal);
    return 'Lock is open';
  },
  refresh: fetchSaltoLocks,
  refreshFailure: LOCKS_FAILURE,
  Companion: lazyComponent(
    () => import('./SaltoKSLogoutWebView').then((module) => module.SaltoKSLogoutWebView),
    { isPart: true },
  ),
};
