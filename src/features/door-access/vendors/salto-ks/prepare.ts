import { differenceInCalendarDays } from 'date-fns/differenceInCalendarDays';
import { config } from '@/core/config';
import { endsWithin } from '@/core/requests/endsWithin';
import { RequestFailure, unlessDone } from '@/core/requests/failures';
import { serverNow } from '@/core/time/clock';
import { timeOf } from '@/core/time/zones';
import { device } from '@/platform/device';
import { getSaltoKsModule } from '@/platform/doorModules/saltoKs';
import {
  disconnectSalto,
  setSaltoDigitalKey,
  setSaltoLocks,
  setSaltoSetup,
} from '../../state/keylessAccess';
import { toRefusal } from '../toRefusal';
import { isTurnedDown, NO_ANSWER, Refusal, textOfFailure, type Run } from '../vendor';
import {
  getSaltoLocks,
  saltoGetDevices,
  saltoGetDigitalKey,
  saltoRegisterUserDevice,
  saltoUpdateDeviceCertificate,
  type SaltoDevice,
} from './api';

export const LOCKS_FAILURE = 'Failed to get Salto locks. Please try again.';
const REGISTRATION_FAILURE = 'Salto initialization failed. Please login again.';

/** A key that ends within so many days is renewed. */
const RENEWAL = 14;
const LIMIT = 60_000;

const tokenIn = (run: Run) => run.situation().keyless.salto.accessToken;

export async function fetchSaltoLocks(run: Run) {
  const locks = await run.wait(getSaltoLocks(tokenIn(run) ?? ''));
  // Meanwhile the phone may have been refused.
  if (tokenIn(run)) run.dispatch(setSaltoLocks(locks));
}

const endsSoon = ({ mkey }: SaltoDevice) =>
  !mkey?.expiry_date || differenceInCalendarDays(timeOf(mkey.expiry_date), serverNow()) <= RENEWAL;

/** The vendor knows each phone and gives it a key of its own. */
async function fetchDigitalKey(run: Run, accessToken: string, publicKey: string) {
  const deviceId = await run.wait(device.uniqueId());
  const devices = await run.wait(saltoGetDevices(accessToken));
  const findIn = (list: SaltoDevice[]) => list.find((one) => one.device_uid === deviceId);
  const known = findIn(devices);
  if (known && endsSoon(known)) {
    // After a lost answer it may have been renewed, and the key is asked for in any case.
    const renewing = saltoUpdateDeviceCertificate(accessToken, known.id, publicKey);
    await run.wait(renewing.catch(unlessDone(async () => true)));
  }
  const register = () =>
    saltoRegisterUserDevice(accessToken, publicKey, { deviceId, deviceName: device.name }).catch(
      unlessDone(async () => findIn(await saltoGetDevices(accessToken)) ?? null),
    );
  const { id } = known ?? (await run.wait(register()));
  run.dispatch(setSaltoDigitalKey(await run.wait(saltoGetDigitalKey(accessToken, id))));
}

async function fetchKey(run: Run, accessToken: string) {
  const { user } = run.situation();
  const installation = `${user?.id ?? user?.customerId ?? ''}-${await run.wait(device.uniqueId())}`;
  const publicKey = await run
    .wait(getSaltoKsModule()!.getPublicKey(installation, config.SALTO_SDK_API_KEY))
    .catch(toRefusal);
  run.dispatch(setSaltoSetup(publicKey));
  try {
    await fetchDigitalKey(run, accessToken, publicKey);
  } catch (cause) {
    // Whoever only got no answer stays signed in: the key is asked for again at the door.
    if (cause instanceof RequestFailure && !isTurnedDown(cause)) {
      throw new Refusal(textOfFailure(cause, NO_ANSWER), { cause });
    }
    run.dispatch(disconnectSalto());
    throw new Refusal(REGISTRATION_FAILURE, { cause });
  }
}

/** Each of the two is asked for as long as it is missing. */
async function prepareNow(run: Run) {
  const { salto, saltoLocks } = run.situation().keyless;
  if (!salto.accessToken) return;
  const locks = saltoLocks.length > 0 ? Promise.resolve() : fetchSaltoLocks(run);
  locks.catch(() => {});
  if (!salto.digitalKey) await fetchKey(run, salto.accessToken);
  await locks.catch((cause) => {
    throw new Refusal(LOCKS_FAILURE, { cause });
  });
}

let last: Promise<unknown> = Promise.resolve();

/**
 * Gets the key and the locks for whoever is signed in. One after the other: two at the same moment
 * would register the phone twice.
 */
export function prepare(run: Run) {
  const preparation = last.then(() => prepareNow(run));
  last = endsWithin(LIMIT, preparation).catch(() => {});
  return preparation;
}
