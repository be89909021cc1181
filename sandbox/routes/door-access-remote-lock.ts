/*
 * Links a person to RemoteLock by a mailed code and lets a phone open the locks it has found.
 * Login issues tokens, and the module keeps a Memory per phone that later calls build on. The
 * phone has to authenticate, then fetch its payload and scan, in either order, before it can
 * connect to a lock.
 */
import { Hono } from 'hono';
import type { DemoAccount } from '../data/accounts.ts';
import { locks, type DemoLock } from '../data/door-access-locks.ts';
import { MailedCodes, VendorTokens } from '../doors.ts';
import { bodyOf, personWithRole, refuse } from '../server.ts';
import type { World } from '../world.ts';

/** What the module knows on a phone. It stays there when its person signs out of the app. */
type Memory = { person?: DemoAccount; hasPayload?: boolean; found?: DemoLock[] };

/** RemoteLock: who has proved a code once is linked, and needs none any more. */
export function remoteLock(world: World) {
  const api = new Hono();
  const tokens = new VendorTokens();
  const codes = new MailedCodes(world, 'Your code for RemoteLock:');
  const memories = new Map<string, Memory>();

  api.post('/remote-lock/request-otp', (c) => {
    codes.send(personWithRole(world, c, 'Client'));
    return c.json({});
  });
  api.post('/remote-lock/login', async (c) => {
    const person = personWithRole(world, c, 'Client');
    const { otp } = await bodyOf(c);
    // Only null means that the app has no code, and then an earlier link is required. An absent
    // otp is undefined, so it goes to the check as a code.
    if (otp !== null) codes.check(person, otp);
    else if (!person.record.remoteLockId) throw refuse(403, 'A code is needed.');
    // An existing link is kept. A person with id 12 becomes `rl-12`, and the next login may send
    // null.
    person.record.remoteLockId ??= `rl-${person.id}`;
    const { accessToken, refreshToken } = tokens.issue(person);
    // The module's authenticate finds the person by accessRightsToken and ignores idToken.
    return c.json({ idToken: refreshToken, accessRightsToken: accessToken });
  });

  // Refuses a phone without a person, so callers can rely on having one. The result is a copy:
  // changes have to go through learn.
  const knownOn = (phone: string) => {
    const memory = memories.get(phone);
    if (!memory?.person) throw refuse(403, 'Nobody is authenticated.');
    return { ...memory, person: memory.person };
  };
  // Replaces only the fields in `news` and keeps the rest. With an empty object it creates the
  // memory, or leaves its content as it was.
  const learn = (phone: string, news: Memory) =>
    void memories.set(phone, { ...memories.get(phone), ...news });

  const AllegionNativeModule = {
    isSdkInitialized: (phone: string) => memories.has(phone),
    initializeSDK: (phone: string) => learn(phone, {}),
    // The payload is reset with each sign-in, so it has to be fetched again before connecting.
    authenticate: (phone: string, _idToken: string, accessToken: string) =>
      learn(phone, { person: tokens.personOf(accessToken), hasPayload: false }),
    // Serves only as a check that somebody is authenticated; it returns nothing.
    getAccessRights: (phone: string) => void knownOn(phone),
    fetchPayloadForActiveRight: (phone: string) => learn(phone, { hasPayload: true }),
    scanForDevices(phone: string) {
      const { email } = knownOn(phone).person;
      // With no lock near, the scan stores an empty list over earlier finds, so connecting
      // afterwards gives a 404.
      const isNear = world.doors.phoneMeets !== 'no lock near';
      const found = locks().filter(
        ({ vendor, emails }) => isNear && vendor === 'RemoteLock' && emails.includes(email),
      );
      learn(phone, { found });
    },
    getFoundDevices: (phone: string) =>
      (knownOn(phone).found ?? []).map(({ id, name }) => ({ serialNumber: id, name })),
    async connectAndSendPayload(phone: string, serialNumber: string) {
      const { person, hasPayload, found } = knownOn(phone);
      const lock = found?.find(({ id }) => id === serialNumber);
      if (!lock || !hasPayload) throw refuse(404, 'Lock not found');
      // The door opens only after this wait succeeds; an error from it leaves no opening.
      await world.doors.meetLock();
      world.doors.open(person, 'RemoteLock', lock.name);
    },
  };
  return { api, modules: { AllegionNativeModule } };
}
