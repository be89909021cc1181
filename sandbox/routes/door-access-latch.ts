/*
 * Follows Latch from a mailed code to an open lock. The app asks for a code, trades it for tokens
 * and gives the access token to the module, which lists and opens the locks of its owner. The
 * routes and the module share one store of tokens, so what the routes issue is known to the
 * module.
 */
import { Hono } from 'hono';
import type { DemoAccount } from '../data/accounts.ts';
import { locks } from '../data/door-access-locks.ts';
import { MailedCodes, oauthTokens, VendorTokens } from '../doors.ts';
import { bodyOf, personWithRole, refuse } from '../server.ts';
import type { World } from '../world.ts';

/** Latch: the platform's server sends the codes and passes the tokens on; the phone opens the locks. */
export function latch(world: World) {
  const api = new Hono();
  const tokens = new VendorTokens();
  const codes = new MailedCodes(world, 'Your code for Latch:');

  api.post('/latch/user-auth', (c) => {
    codes.send(personWithRole(world, c, 'Client'));
    return c.json({});
  });
  api.get('/latch/token', (c) => {
    const person = personWithRole(world, c, 'Client');
    // The result is not used: only an error thrown here keeps tokens from being issued.
    codes.check(person, c.req.query('verificationCode'));
    return c.json(oauthTokens(tokens.issue(person)));
  });
  api.post('/latch/refresh-token', async (c) => {
    personWithRole(world, c, 'Client');
    return c.json(oauthTokens(tokens.renew((await bodyOf(c)).refreshToken)));
  });

  const locksOf = ({ email }: DemoAccount) =>
    locks().filter(({ vendor, emails }) => vendor === 'Latch' && emails.includes(email));

  const LatchNativeModule = {
    locks: (_phone: string, token: string) =>
      locksOf(tokens.personOf(token)).map(({ id, name }) => ({ uuid: id, name })),
    async unlockWithToken(_phone: string, token: string, id: string) {
      const person = tokens.personOf(token);
      const lock = locksOf(person).find((one) => one.id === id);
      if (!lock) throw refuse(403, 'This is not your lock.');
      // The lock is looked up before the wait, so a foreign one is refused at once. If the wait
      // fails, no opening is recorded.
      await world.doors.meetLock();
      world.doors.open(person, 'Latch', lock.name);
    },
  };
  return { api, modules: { LatchNativeModule } };
}
