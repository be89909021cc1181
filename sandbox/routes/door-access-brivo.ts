/*
 * Plays both sides of Brivo: the routes that hand out credentials and codes, and the module that a
 * phone calls with them. A code made by the api waits in `codes` until redeemPass trades it for a
 * pass. The id of the pass is its access token, and unlockAccessPoint finds the person by it in
 * `passes`.
 */
import { randomInt } from 'node:crypto';
import { Hono } from 'hono';
import type { DemoAccount } from '../data/accounts.ts';
import { BRIVO_BUILDINGS, locks } from '../data/door-access-locks.ts';
import { VendorTokens, vendorAccount } from '../doors.ts';
import { buildingOf, personWithRole, refuse } from '../server.ts';
import type { World } from '../world.ts';

/** Brivo: a pass opens doors on one phone. Its code is the password, or comes from the server. */
export function brivo(world: World) {
  const api = new Hono();
  const tokens = new VendorTokens();
  const codes = new Map<string, DemoAccount>();
  const passes = new Map<string, DemoAccount>();

  api.get('/brivo/building/:id/client', (c) => {
    const id = buildingOf(personWithRole(world, c, 'Client'), c.req.param('id'));
    if (!BRIVO_BUILDINGS.includes(id)) throw refuse(404, 'There are no credentials.');
    return c.json({ clientId: `building-${id}`, clientSecret: 'demo' });
  });
  api.get('/brivo/code', (c) => {
    const person = personWithRole(world, c, 'Client');
    if (c.req.query('residentEmail') !== person.email) throw refuse(403, 'This is not you.');
    // Without `revoke` the answer is a conflict, so the app has to ask again with it to get a
    // code.
    if (!c.req.query('revoke')) throw refuse(409, 'Mobile credential already exists!');
    // The upper bound of randomInt is exclusive, so the code has six digits, from 100000 to
    // 999999.
    const code = String(randomInt(100_000, 1_000_000));
    codes.set(code, person);
    return c.json({ code });
  });

  const locksOf = ({ email }: DemoAccount) =>
    locks().filter(({ vendor, emails }) => vendor === 'Brivo' && emails.includes(email));
  // Issues new tokens unless the caller brings a pair, as refreshPass does. Earlier access tokens
  // stay in `passes`.
  const passFor = (person: DemoAccount, { accessToken, refreshToken } = tokens.issue(person)) => {
    passes.set(accessToken, person);
    return JSON.stringify({
      pass: { id: accessToken },
      brivoOnairPassCredentials: { tokens: { accessToken, refreshToken } },
      sites: [{ accessPoints: locksOf(person).map(({ id, name }) => ({ id: Number(id), name })) }],
    });
  };

  const BrivoSDKModule = {
    init() {},
    redeemPass(_phone: string, email: string, code: string) {
      const invited = codes.get(code);
      // A code that was not made for this email is tried as the password of the account. An
      // invitation is deleted only once it has matched, and then works no more.
      if (invited?.email !== email) return passFor(vendorAccount(world, email, code));
      codes.delete(code);
      return passFor(invited);
    },
    refreshPass(_phone: string, kept: string) {
      // `kept` has to hold refreshToken at its top level; in the text from passFor it is nested
      // deeper.
      const renewed = tokens.renew(JSON.parse(kept)?.refreshToken);
      return passFor(tokens.personOf(renewed.accessToken), renewed);
    },
    async unlockAccessPoint(_phone: string, pass: { id: string }, id: string) {
      const person = passes.get(pass?.id);
      const lock = person && locksOf(person).find((one) => one.id === id);
      if (!lock) throw refuse(403, 'This pass does not open the door.');
      await world.doors.meetLock();
      world.doors.open(person, 'Brivo', lock.name);
    },
  };
  return { api, modules: { BrivoSDKModule } };
}
