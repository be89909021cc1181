import { listOf } from '@/core/api/lists';
import { config } from '@/core/config';
import { getBrivoModule } from '@/platform/doorModules/brivo';
import logo from '@/Resources/Img/brivo-logo.jpg';
import type { AccessPoint } from '../../records';
import {
  disconnectBrivo,
  setBrivoInvitation,
  setBrivoLocks,
  setBrivoPassId,
} from '../../state/keylessAccess';
import { requestBluetoothPermissions } from '../../unlock/bluetooth';
import { GivenUp } from '../loginWindow';
import { toRefusal } from '../toRefusal';
import { Refusal, type Run, type Vendor } from '../vendor';
import { getBrivoClientCredentials, getBrivoInvitation } from './api';

const FORM = {
  description:
    'Please provide your Email and Pass Code. You can find the Pass Code in the Brivo Mobile Pass email that was sent to you!',
  fields: [{ placeholder: 'E-mail (Case Sensitive)' }, { placeholder: 'Pass Code' }],
};
const INVITATION = {
  title: 'Active Invitation Detected!',
  description:
    'We’ve detected an active Mobile Pass used on another device! Do you want to revoke it and generate a new one for use on this device?',
  approval: 'Approve',
};

/** The module's answer, as JSON. The pass and its tokens are handed back as they come. */
type Pass = {
  pass: Record<string, unknown>;
  brivoOnairPassCredentials: { tokens: unknown };
  sites: { accessPoints: AccessPoint[] }[];
};

/** Tells whether the building has credentials of its own: then the server gives the pass codes. */
async function setUp(run: Run) {
  const own = await run.wait(getBrivoClientCredentials(run.situation().buildingId));
  const clientId = own?.clientId ?? config.BRIVO_SDK_CLIENT_ID;
  const clientSecret = own?.clientSecret ?? config.BRIVO_SDK_CLIENT_SECRET;
  if (!clientId || !clientSecret) {
    if (run.isRestore) throw new GivenUp();
    throw new Refusal('Brivo is not available in this version of the app.');
  }
  run.dispatch(setBrivoInvitation(Boolean(own)));
  const settings = JSON.stringify({ clientId, clientSecret, useSDKStorage: true });
  await run.wait(getBrivoModule()!.init(settings)).catch((cause) => {
    throw new Refusal('Something went wrong while initializing brivo', { cause });
  });
  return Boolean(own);
}

async function enter(run: Run, answer: Promise<string>, spent?: string) {
  const passing = answer.then((text): Pass => JSON.parse(text));
  // Its former tokens are spent, also when nobody waits for this login any more.
  const keeping = passing.then(({ brivoOnairPassCredentials }) =>
    run.keep(JSON.stringify(brivoOnairPassCredentials.tokens), { spent }),
  );
  keeping.catch(() => {});
  const { pass, sites } = await run.wait(passing);
  const doors = listOf(sites).flatMap(({ accessPoints }) =>
    listOf(accessPoints).map(({ id, name }) => ({ id, name })),
  );
  run.dispatch(setBrivoPassId(pass));
  run.dispatch(setBrivoLocks(doors));
  await keeping;
}

/** A pass opens doors on one device only. */
async function moveHere(run: Run) {
  const { buildingId, user } = run.situation();
  const email = user?.user.email ?? '';
  const isInvited = await run.wait(getBrivoInvitation(buildingId, email));
  if (!isInvited) throw new Refusal('You have no invitation');
  await run.ask(INVITATION);
  const code = await run.wait(getBrivoInvitation(buildingId, email, true));
  if (typeof code === 'boolean') throw new Error('The server gives no code.');
  return [email, String(code)];
}

export const brivo: Vendor = {
  name: 'Brivo',
  logo,
  places: { logo: 3, login: 3, doors: 10 },
  isOffered: ({ building }) => Boolean(building.brivoAvailable),
  isInstalled: () => Boolean(getBrivoModule()),
  marker: ({ keyless }) => keyless.brivo.passId,
  doors: ({ keyless }) => keyless.brivoLocks,
  button: 'OPEN LOCK',

  keptAs: 'brivo',
  asks: true,
  async login(run) {
    const isByInvitation = await setUp(run);
    const [email, passCode] = isByInvitation ? await moveHere(run) : await run.ask(FORM);
    await enter(run, getBrivoModule()!.redeemPass(email, passCode));
  },
  async restore(run, tokens) {
    await setUp(run);
    await enter(run, getBrivoModule()!.refreshPass(tokens), tokens);
  },
  loginFailure: 'Something went wrong while fetching brivo locks',
  logout: ({ dispatch }) => dispatch(disconnectBrivo()),

  async open(run, id) {
    if (!(await run.wait(requestBluetoothPermissions()))) {
      throw new Refusal('Bluetooth Permission not granted');
    }
    const { passId } = run.situation().keyless.brivo;
    await run.wait(getBrivoModule()!.unlockAccessPoint(passId, String(id))).catch(toRefusal);
    return 'Lock opened successfully';
  },
};
