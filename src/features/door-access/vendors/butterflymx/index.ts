import { config } from '@/core/config';
import logo from '@/Resources/Img/butterfly-logo.png';
import type { IntercomUser } from '../../records';
import {
  disconnectButterflymx,
  setButterflymxAccesses,
  setButterflymxAccessDoors,
  setButterflymxAccessToken,
  setButterflymxAccessUser,
  setButterflymxCalls,
  setButterflymxKeychains,
} from '../../state/keylessAccess';
import { renewal } from '../renewal';
import { signInPage } from '../signInPage';
import type { Run, Vendor } from '../vendor';
import {
  getButterflyMXAccesses,
  getButterflyMXAccessDoors,
  getButterflyMXAccessOpenDoor,
  getButterflyMXAccessRefreshToken,
  getButterflyMXAccessToken,
  getButterflyMXCalls,
  getButterflyMXKeychains,
  getButterflyMXUri,
  getButterflyMXUser,
} from './api';

/** The doors, and beside them what may be missing for the moment. */
async function loadEverything(run: Run) {
  const load = async <Answer>(
    ask: (accessToken: string) => Promise<Answer>,
    keep: (answer: Answer) => unknown,
  ) => {
    const answer = await tokens.ask(run, (accessToken) => run.wait(ask(accessToken)));
    run.dispatch(keep(answer));
  };
  await load(getButterflyMXAccessDoors, setButterflymxAccessDoors);
  run.goOn(load(getButterflyMXUser, setButterflymxAccessUser));
  run.goOn(load(getButterflyMXKeychains, setButterflymxKeychains));
  run.goOn(load(getButterflyMXCalls, setButterflymxCalls));
  run.goOn(load(getButterflyMXAccesses, setButterflymxAccesses));
}

export const tokens = renewal({
  name: 'ButterflyMX',
  keptAs: 'bmx',
  held: (run) => run.situation().keyless.butterflymx,
  renew: getButterflyMXAccessRefreshToken,
  hold: setButterflymxAccessToken,
});

const unitIn = (user: IntercomUser | null) =>
  user?.included?.find(({ type }) => type === 'units')?.id;

/** Doors open for somebody's home. Its record may have been missing when the rest was loaded. */
async function findUnit(run: Run, accessToken: string) {
  const known = unitIn(run.situation().keyless.butterflymxUser);
  if (known) return known;
  const user = await run.wait(getButterflyMXUser(accessToken));
  run.dispatch(setButterflymxAccessUser(user));
  return unitIn(user);
}

async function openWith(run: Run, accessToken: string, doorId: string) {
  const door = run.situation().keyless.butterflymxDoors.find(({ id }) => id === doorId);
  const unitId = await findUnit(run, accessToken);
  if (!door || !unitId) throw new Error('Nobody knows for which home this door opens.');
  await run.wait(getButterflyMXAccessOpenDoor(accessToken, { doorId, type: door.type, unitId }));
}

export const butterflymx: Vendor = {
  name: 'ButterflyMX',
  logo,
  places: { logo: 1, login: 2, doors: 1 },
  isOffered: ({ building }) => Boolean(building.butterflyAvailable),
  isInstalled: () => Boolean(config.BUTTERFLYMX_OATH_API_URL && config.BUTTERFLYMX_API_URL),
  marker: ({ keyless }) => keyless.butterflymx.accessToken,
  doors: ({ keyless }) =>
    keyless.butterflymxDoors.map(({ id, attributes }) => ({ id, name: attributes.name })),
  button: 'OPEN DOOR',

  keptAs: 'bmx',
  async login(run) {
    const page = {
      name: 'Login to ButterflyMX',
      link: getButterflyMXUri(),
      redirect: config.BUTTERFLYMX_REDIRECT_URI,
    };
    const { accessToken, refreshToken } = await signInPage(run, page, getButterflyMXAccessToken);
    run.dispatch(setButterflymxAccessToken(accessToken));
    await run.keep(refreshToken, { accessToken });
    await loadEverything(run);
  },
  restore: loadEverything,
  logout: ({ dispatch }) => dispatch(disconnectButterflymx()),

  async open(run, id) {
    await tokens.ask(run, (accessToken) => openWith(run, accessToken, String(id)));
    return 'Door opened successfully.';
  },
  refresh: loadEverything,
};
