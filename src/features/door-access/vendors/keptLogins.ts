import { askAgain } from '@/core/requests/askAgain';
import { followUp } from '@/core/requests/followUp';
import { sendInTurn } from '@/core/requests/sendInTurn';
import { DeviceStorageKeys, inOrder } from '@/core/session/sessionKeys';
import { onSessionEnd, watchSession } from '@/core/store';
import { secrets } from '@/platform/secrets';
import {
  getKeylessAuthSessions,
  getRefreshTokenByProvider,
  logoutKeylessRefreshToken,
  saveKeylessRefreshToken,
  type KeylessProviderKey as Provider,
} from '../api';
import { isTurnedDown } from './vendor';

/*
 * What signs people in again at a vendor. Most of these tokens serve once: whoever loses the newest one
 * has lost the login. So it lies on the device until the server has it, where the person's other phones
 * find it, too. The access token that came with it stays on the device. As long as the vendor takes that
 * one, no start of the app has to spend the other.
 */
const accessTo = (provider: Provider) => `access to ${provider}` as const;
type Tokens = Partial<Record<Provider | ReturnType<typeof accessTo>, string>>;
type Person = number | null | undefined;

/** Stands on the device for a login that its vendor no longer takes, until somebody signs in or out. */
export const ENDED = '';

/** The newest ones, as far as this run of the app knows. */
const newest = new Map<Provider, string>();
/** One look for all vendors that come at the same moment. */
let looking: ReturnType<typeof look> | null = null;
onSessionEnd(() => {
  newest.clear();
  looking = null;
});

/** One thing after the other: a late save would bring back a login that was left. */
const tellServer = (provider: Provider, tell: () => Promise<unknown>) =>
  sendInTurn(`login of ${provider}`, tell);

export const newestToken = (provider: Provider) => newest.get(provider);
export const holdToken = (provider: Provider, token: string) => void newest.set(provider, token);

async function readDevice(person: Person): Promise<Tokens> {
  const held = JSON.parse((await secrets.getItem(DeviceStorageKeys.DOOR_LOGINS)) ?? 'null');
  return held?.person === person ? held.tokens : {};
}

/** What is undefined the device forgets. */
const remember = (person: Person, changed: Tokens) =>
  inOrder(async () => {
    const tokens = { ...(await readDevice(person)), ...changed };
    await secrets.setItem(DeviceStorageKeys.DOOR_LOGINS, JSON.stringify({ person, tokens }));
  }).catch(() => {});

const find = (person: Person) => inOrder(() => readDevice(person)).catch((): Tokens => ({}));
const look = (person: Person) => Promise.all([getKeylessAuthSessions(), find(person)]);

export const findAccessToken = async (person: Person, provider: Provider) =>
  (await find(person))[accessTo(provider)];

export async function findToken(person: Person, provider: Provider) {
  const known = newest.get(provider);
  if (known) return known;
  looking ??= look(person).finally(() => {
    looking = null;
  });
  const [sessions, onDevice] = await looking;
  // After an end, the person may have signed in on another phone.
  return onDevice[provider] || getRefreshTokenByProvider(sessions, provider) || onDevice[provider];
}

/** Ends when the token is safe on the device. The server gets it as soon as it answers. */
export async function keepToken(
  person: Person,
  provider: Provider,
  token: string,
  accessToken?: string,
) {
  newest.set(provider, token);
  const isNewest = () => newest.get(provider) === token;
  const save = () =>
    tellServer(provider, async () => isNewest() && saveKeylessRefreshToken(provider, token));
  const remembering = remember(person, {
    [provider]: token,
    [accessTo(provider)]: accessToken,
  });
  void followUp(`The login of ${provider} is not kept`, async () => {
    await save().catch((failure) => {
      if (isTurnedDown(failure)) throw failure;
      return askAgain(save, isNewest);
    });
    if (isNewest()) await remember(person, { [provider]: undefined });
  });
  await remembering;
}

export async function forgetToken(person: Person, provider: Provider, hasEnded: boolean) {
  const isSameSession = watchSession();
  const token = newest.get(provider);
  // Whatever is still being renewed or saved isn't kept any more.
  newest.delete(provider);
  try {
    await tellServer(provider, () => logoutKeylessRefreshToken(provider));
    const left = { [provider]: hasEnded ? ENDED : undefined, [accessTo(provider)]: undefined };
    if (isSameSession()) await remember(person, left);
  } catch (failure) {
    // Meanwhile there may be a new login, or the next person.
    if (token && isSameSession() && !newest.has(provider)) newest.set(provider, token);
    throw failure;
  }
}

/** What another phone needs to save a login that it has just renewed. */
const MOMENT = 3000;

/** Another of the person's phones may have renewed the login that they share. */
export async function findNewerToken(provider: Provider, refused: string) {
  for (const pause of [0, MOMENT]) {
    await new Promise((resolve) => setTimeout(resolve, pause));
    const token = getRefreshTokenByProvider(await getKeylessAuthSessions(), provider);
    if (token && token !== refused) return token;
  }
  return null;
}
